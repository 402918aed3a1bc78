/*
 * Lists the help packs under a banner, ordered by what the player can do with them. The list is
 * filled once on opening and again at each GOODPACKAGE_UPDATE, so a pack changes place as soon as
 * its status does.
 */
import { App } from "@/core/App";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { list, type PartsOf, scroller, skin } from "@/engine";
import { GiftPackItem } from "@/shop/packs/GiftPackItem";
import { ClaimStatus } from "@/shop/packs/rules";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { caption, page, spacing } from "@/widgets/theme";
import { HELP_BANNER, HELP_PACK_TYPE } from "../rules";

export class FucPreViewBuyItem extends GiftPackItem {}

const buySkin = skin("FucPreviewBuyView", () => {
  const bannerImg = bannerView({ alignSelf: "center" });
  const packList = list({ renderer: FucPreViewBuyItem, gap: spacing.sm });
  return {
    root: page(bannerImg, caption("func_help_desc", { textAlign: "center" }), scroller({ flex: 1 }, packList)),
    parts: { bannerImg, packList },
  };
});

/** What waits to be claimed comes first, and what has been claimed last. */
const RANK = { [ClaimStatus.Claimable]: 0, [ClaimStatus.NotBought]: 1, [ClaimStatus.Claimed]: 2 };

/**
 * Looks the status up on every call, so the order reflects the moment of sorting. Each status
 * needs an entry in RANK: a missing one would make the difference NaN, which falls through to the
 * tid.
 */
const rankOf = ({ mastype, tid }: GiftPackTemp): number => RANK[App.directBuy.getGoodPackageGetStatus(mastype, tid)];

/** Packs for money that help with the functions just opened. */
export class FucPreviewBuyView extends BaseUI<PartsOf<typeof buySkin>> {
  constructor() {
    super("FucPreviewBuyView", buySkin);
  }

  protected override initData(): void {
    this.parts.bannerImg.type = HELP_BANNER;
    this.refreshOn([GEvent.GOODPACKAGE_UPDATE], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    // toSorted returns a new array and leaves the configured one as it was. Equal ranks give 0 and
    // fall to the tid: claimed 3, unbought 5 and 2, and claimable 9 come out as 9, 2, 5, 3.
    this.parts.packList.items = IndulgenceGiftCate.instance
      .getMasTypeTempByMas(HELP_PACK_TYPE)
      .toSorted((a, b) => rankOf(a) - rankOf(b) || a.tid - b.tid);
  }
}
