/*
 * Lists the gift packs filed under ROAD_PACKS in a frame with one tab. The frame creates the view,
 * the view takes its packs from the config, and each pack is drawn by a row that compares the
 * player's step with the one the pack needs.
 */
import { App } from "@/core/App";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { Color } from "@/core/utils/Color";
import { GiftPackItem } from "@/shop/packs/GiftPackItem";
import { PackListView } from "@/shop/packs/PackListView";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { pageBanner } from "@/widgets/theme";
import { ROAD_PACKS } from "../../protocol";

/** A pack for whoever has come so many steps. */
class FairyRoadGiftItem extends GiftPackItem {
  protected override titleOf({ value1 = 0 }: GiftPackTemp): string {
    const { fairyRoadStep: step } = App.fairyroad;
    // Reaching the step exactly is enough: with value1 5, step 4 is red and step 5 is green. A
    // pack without value1 counts as 0, so step 0 already meets it.
    const color = step >= value1 ? Color.s41ff28 : Color.sff2d2d;
    return Language.getString("fairyroad55", Language.getString("fairyroad56", value1), color, step, value1);
  }

  protected override noteOf(): string {
    // The title already carries the condition and the progress, so the note stays empty.
    return "";
  }
}

class FairyRoadGiftView extends PackListView {
  constructor() {
    super("FairyRoadGiftView", { banner: () => pageBanner("fairyroad_gifts_jpg"), row: FairyRoadGiftItem });
  }

  protected override packs() {
    return IndulgenceGiftCate.instance.getMasTypeTempByMas(ROAD_PACKS);
  }
}

/** The gift packs that the steps of the road unlock. */
export class FairyRoadGiftFrame extends TabFrame {
  constructor(id: string) {
    const tab = {
      key: 0,
      name: "giftBtn",
      label: "road_gift",
      title: "road_gifts",
      page: () => new FairyRoadGiftView(),
    };
    super(id, [tab], { background: sceneryName("fairy_road") });
  }
}
