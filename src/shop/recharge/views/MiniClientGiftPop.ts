/*
 * Presents the goods of one gift with a claim button that gives way to a stamp. initData fetches
 * the template once for its goods and its tid, while updateView asks again through
 * isMiniClientGiftDue on every pack update. A tap only sends the request; the button changes when
 * GOODPACKAGE_UPDATE arrives.
 */
import { GEvent } from "@/core/events/GEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { CENTER, group, type PartsOf, skin } from "@/engine";
import { DirectBuyMsgProxy } from "@/shop/packs/DirectBuyMsgProxy";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { bodyText, insetPanel, primaryButton, RED_DOT, stamp } from "@/widgets/theme";
import { isMiniClientGiftDue, miniClientGift } from "../miniClientGift";

const miniClientGiftSkin = skin("MiniClientGiftPop", () => {
  const goodsGroup = rewardStrip();
  const getBtn = primaryButton("104", { ...CENTER, icon: RED_DOT });
  const getImg = stamp("claim_taken", "jade", CENTER);
  const frameGroup = popGroup(
    "mini_client_gift",
    bodyText("mcg1", { textAlign: "center" }),
    insetPanel(goodsGroup),
    group({ height: 60 }, getBtn, getImg),
  );
  return { root: frameGroup, parts: { frameGroup, goodsGroup, getBtn, getImg } };
});

/** The gift for playing in the mini client. */
export class MiniClientGiftPop extends BasePopFrame<PartsOf<typeof miniClientGiftSkin>> {
  private readonly guard = new TapGuard();

  constructor() {
    super("MiniClientGiftPop", miniClientGiftSkin);
  }

  protected override initData(): void {
    const gift = miniClientGift();
    // The goods and the tap handler both need the template, so without one nothing is filled in or
    // bound.
    if (!gift) return;
    this.parts.goodsGroup.goods = previewGoods(gift.preview);
    this.onTap(this.parts.getBtn, () => {
      if (this.guard.accept()) DirectBuyMsgProxy.buyGoodPackageWithTicket(gift.tid);
    });
    this.refreshOn([GEvent.GOODPACKAGE_UPDATE], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    // Button and stamp share the centre of their group, so exactly one of them shows: the button
    // while the gift is due, otherwise the stamp.
    const isDue = isMiniClientGiftDue();
    this.parts.getBtn.visible = isDue;
    this.parts.getImg.visible = !isDue;
  }
}
