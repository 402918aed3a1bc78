/*
 * One page serves the daily, weekly and monthly packs; the constructor arguments make the
 * difference. initData sets the banner and the countdown once, then showPacks rebuilds the list at
 * the start and on each event.
 */
import { App } from "@/core/App";
import { isGPackCanShowByTemp } from "@/core/conditions/giftPackConditions";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { GATE_EVENTS } from "@/core/switches/switchTests";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { countToRenewal } from "@/shop/goods/views/countToRenewal";
import { roundShopSkin } from "./RoundShopView.skin";

/** The gift packs that are renewed with each day, week or month. */
export class RoundShopView extends BaseUI<PartsOf<typeof roundShopSkin>> {
  /**
   * @param banner The id of the banner at its head.
   * @param secondsLeft Tells when the packs are renewed.
   */
  constructor(
    id: string,
    private readonly mastype: number,
    private readonly banner: number,
    private readonly secondsLeft: () => number,
  ) {
    super(id, roundShopSkin);
  }

  protected override initData(): void {
    this.parts.bannerImg.type = this.banner;
    countToRenewal(this.parts.timeTxt, this.secondsLeft);
    // The gate events are needed besides the purchases, since a pack's conditions can change
    // without anything being bought.
    this.refreshOn([GEvent.GOODPACKAGE_UPDATE, ...GATE_EVENTS], this.showPacks);
    this.showPacks();
  }

  private showPacks(): void {
    const packs = IndulgenceGiftCate.instance.getMasTypeTempByMas(this.mastype);
    // filter makes a new array, so the sort in place leaves the table's own list alone. Sold-out
    // packs go last: true against false gives 1. Equal states give 0, and then the lower sontype
    // comes first.
    this.parts.packList.items = packs
      .filter((pack) => !pack.p4 && isGPackCanShowByTemp(pack, false))
      .sort((a, b) => Number(isSoldOut(a)) - Number(isSoldOut(b)) || a.sontype - b.sontype);
  }
}

/**
 * It stands below the class that uses it, which works because showPacks first runs after the
 * module has loaded.
 */
const isSoldOut = ({ mastype, tid }: GiftPackTemp) => App.directBuy.getGoodPackageRemainCount(mastype, tid) === 0;
