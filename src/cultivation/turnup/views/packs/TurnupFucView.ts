/*
 * Lists the gift packs of the rebirth stages under a banner. The view picks the pack category and
 * the row class changes only the title and the note, both on top of the shared pack list.
 */
import { App } from "@/core/App";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { GiftPackItem } from "@/shop/packs/GiftPackItem";
import { PackListView } from "@/shop/packs/PackListView";
import { pageBanner } from "@/widgets/theme";
import { TurnupPacks } from "../../protocol";

class TurnupFucItem extends GiftPackItem {
  /**
   * `value1` is used as a rebirth grade; a pack without one is titled as grade 0.
   */
  protected override titleOf({ value1 = 0 }: GiftPackTemp): string {
    return Language.getString("turnup087", App.turnup.getZhuanDesc(value1));
  }

  protected override noteOf(): string {
    return "";
  }
}

/** The rewards of all stages of rebirth. */
export class TurnupFucView extends PackListView {
  constructor() {
    super("TurnupFucView", { banner: () => pageBanner("turnup_fuc_jpg"), row: TurnupFucItem });
  }

  protected override packs() {
    return IndulgenceGiftCate.instance.getMasTypeTempByMas(TurnupPacks.Stage);
  }
}
