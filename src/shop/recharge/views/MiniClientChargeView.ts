/*
 * Shows the packs of master type 109 below a banner, on a page that keeps itself up to date. When
 * its data is set up, initData picks the banner, subscribes to pack updates and then fills the
 * list once by hand, since the event covers only later changes. updateView reads the templates
 * afresh on each call, so the page holds no pack state of its own.
 */
import { App } from "@/core/App";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { GEvent } from "@/core/events/GEvent";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { list, type PartsOf, scroller, skin } from "@/engine";
import { GiftPackItem } from "@/shop/packs/GiftPackItem";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { bodyText, caption, page, spacing } from "@/widgets/theme";
import { MINI_CLIENT_BANNER, MiniClientPacks } from "../protocol";

export class MiniClientChargeItem extends GiftPackItem {}

const miniClientSkin = skin("MiniClientChargeView", () => {
  const bannerImg = bannerView({ alignSelf: "center" });
  const packList = list({ renderer: MiniClientChargeItem, gap: spacing.sm });
  return {
    root: page(bannerImg, bodyText("mcg2"), caption("shop36"), scroller({ flex: 1 }, packList)),
    parts: { bannerImg, packList },
  };
});

/** The packs for players of the mini client. */
export class MiniClientChargeView extends BaseUI<PartsOf<typeof miniClientSkin>> {
  constructor() {
    super("MiniClientChargeView", miniClientSkin);
  }

  protected override initData(): void {
    this.parts.bannerImg.type = MINI_CLIENT_BANNER;
    this.refreshOn([GEvent.GOODPACKAGE_UPDATE], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const packs = IndulgenceGiftCate.instance.getMasTypeTempByMas(MiniClientPacks.Sale);
    // toSorted returns a new array, so the one that the lookup gave keeps its order.
    this.parts.packList.items = packs.toSorted(App.directBuy.fiaryRoadGiftSort);
  }
}
