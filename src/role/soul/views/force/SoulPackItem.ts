/*
 * Shows a soul's gift pack as a round button and decides at the tap what it does. The same
 * hasEarned test drives the red point and the tap, so a marked pack is one that can be taken.
 */
import { App } from "@/core/App";
import type { GiftPackTemp } from "@/core/config/rows";
import { previewGoods } from "@/core/goods/goodsList";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { group, type PartsOf, skin } from "@/engine";
import { DirectBuyMsgProxy } from "@/shop/packs/DirectBuyMsgProxy";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { roundButton } from "@/widgets/theme";
import { soulArt } from "../../soulArt";

const packItemSkin = skin("SoulPackItem", () => {
  const packBtn = roundButton(soulArt("pack"));
  return { root: group(packBtn), parts: { packBtn } };
});

/** A gift pack of a soul. A tap takes one that its force has earned, and shows what is in any other. */
export class SoulPackItem extends BaseItemRenderer<GiftPackTemp, PartsOf<typeof packItemSkin>> {
  constructor() {
    super(packItemSkin);
  }

  /**
   * The pack is read at the tap and not when the handler is set, because a renderer can be given
   * other data later.
   */
  protected override initEvent(): void {
    this.onTap(this.parts.packBtn, () => this.data && takeOrPreview(this.data));
  }

  protected override dataChanged(pack: GiftPackTemp): void {
    const { packBtn } = this.parts;
    packBtn.label = Language.getString("soul_pack", pack.p1 ?? 0);
    showRedPoint(packBtn, App.soul.force.hasEarned(pack));
  }
}

/**
 * Asks hasEarned again instead of keeping the answer from the last drawing, since the force may
 * have grown in between.
 */
function takeOrPreview(pack: GiftPackTemp): void {
  if (App.soul.force.hasEarned(pack)) {
    DirectBuyMsgProxy.buyGoodPackageWithTicket(pack.tid);
    return;
  }
  // The alert takes its goods with an id, where the preview has a tid.
  const goods = previewGoods(pack.preview).map(({ tid, count }) => ({ id: tid, count }));
  Alert.showFn(Language.getString("soul_pack_waits", pack.p1 ?? 0), { goods, buttons: Alert.YES });
}
