import { App } from "@/core/App";
import { isGPackCanShowByTemp } from "@/core/conditions/giftPackConditions";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { currencyField } from "@/core/goods/currencies";
import { canOrder } from "@/core/player/charging";
import { offersMayCall } from "@/core/redpoint/offersMayCall";
import { singleton } from "@/core/utils/singleton";
import { getDayPushPackTemp, getNeedShowTemp, getOpenPushPackList, getPushPackList } from "../push/pushPacks";
import { getZeroTemp } from "../zero/zeroPacks";
import { DirectBuyMsgProxy } from "./DirectBuyMsgProxy";
import { type BuyInfo, boughtKey, entryKey, type PackEntry, type PackStates, PushPackOp } from "./protocol";
import {
  ClaimStatus,
  campPack,
  mayStartTimer,
  PackStage,
  PackType,
  priceInGoods,
  priceInYuan,
  purchasesLeft,
} from "./rules";

const packs = IndulgenceGiftCate.instance;

/** Orders packs by a rank, and within a rank by id. */
const orderBy = (rank: (pack: GiftPackTemp) => number) => (a: GiftPackTemp, b: GiftPackTemp) =>
  rank(a) - rank(b) || a.tid - b.tid;

/** What the player has bought, claimed and been shown of the gift packs. */
export class DirectBuyManager {
  readonly buyInfo: BuyInfo = {};
  readonly gPackageInfo: PackStates = {};
  /** The add rates of the camps, as in `CampRates`. */
  etp = 0;
  ptp = 0;
  btp = 0;
  gle = 0;
  ispushPackOpen = false;
  /** The upgrade gift last found running, by growth line. */
  readonly upgradeGiftDir: Record<number, number> = {};
  /** False for a pack whose timer the server has been asked to start. */
  readonly reqTimeDict: Record<number, boolean> = {};

  /** Sold-out packs last. */
  readonly packSort = orderBy((pack) => Number(this.isSoldOut(pack)));
  readonly fiaryRoadGiftSort = this.packSort;
  /** Packs to claim, packs on offer, packs still locked, and last those that are done. */
  readonly fiaryRoadGiftSort2 = orderBy((pack) => this.getPackStage(pack));
  readonly turnupRewardSort = this.fiaryRoadGiftSort2;

  readonly getCampDBTemp = campPack;
  readonly getPushPackList = getPushPackList;
  readonly getOpenPushPackList = getOpenPushPackList;
  readonly getDayPushPackTemp = getDayPushPackTemp;
  readonly getNeedShowTemp = getNeedShowTemp;
  readonly getZeroTemp = getZeroTemp;
  /** For the layers below the shop, which cannot import its proxy. */
  readonly buy = DirectBuyMsgProxy.buyGoodPackageWithTicket;

  static get instance(): DirectBuyManager {
    return singleton(DirectBuyManager);
  }

  /** Whether the player has ever paid. */
  get isFirstCharge(): boolean {
    return (this.buyInfo.orders ?? 0) > 0;
  }

  getGpackageInfoByMasType(mastype: number): PackEntry | undefined {
    return this.gPackageInfo[entryKey(mastype)];
  }

  /** Whether the pack is bought. */
  getGoodPackageStatus(mastype: number, tid: number): boolean {
    return this.getGpackageInfoByMasType(mastype)?.[boughtKey(mastype)]?.includes(tid) ?? false;
  }

  getGoodPackageGetStatus(mastype: number, tid: number): ClaimStatus {
    if (this.getGpackageInfoByMasType(mastype)?.unclaimed?.includes(tid)) return ClaimStatus.Claimable;
    return this.getGoodPackageStatus(mastype, tid) ? ClaimStatus.Claimed : ClaimStatus.NotBought;
  }

  getGoodPackageRemainCount(mastype: number, tid: number): number {
    const pack = packs.getTempById(tid);
    return pack ? purchasesLeft(pack, this.getGpackageInfoByMasType(mastype)?.counts?.[tid] ?? 0) : 0;
  }

  /** In server seconds; 0 for a pack without a started timer. */
  getGoodPackageEndTime(mastype: number, tid: number): number {
    return this.getGpackageInfoByMasType(mastype)?.bgt?.[tid] ?? 0;
  }

  getGoodPackagePopup(mastype: number, tid: number): boolean {
    return this.getGpackageInfoByMasType(mastype)?.popped?.includes(tid) ?? false;
  }

  getPackStage(pack: GiftPackTemp): PackStage {
    if (this.getGoodPackageGetStatus(pack.mastype, pack.tid) === ClaimStatus.Claimable) return PackStage.Claimable;
    if (this.isSoldOut(pack)) return PackStage.Done;
    const isNext = !pack.after || this.getGoodPackageStatus(pack.mastype, pack.after);
    return isNext && isGPackCanShowByTemp(pack, false) ? PackStage.Offered : PackStage.Locked;
  }

  /**
   * Whether the pack is there for the taking, which deserves a red dot. One for a currency is not: that the player could
   * pay for it says nothing about whether he wants to.
   */
  isPackDue(pack: GiftPackTemp): boolean {
    const isForCurrency = currencyField(priceInGoods(pack)?.tid ?? 0) !== undefined;
    return this.getPackStage(pack) === PackStage.Claimable || (!isForCurrency && this.canTakePack(pack));
  }

  /** For packs that call on their own screens, for as long as the player has the currency for them. */
  callsBuyer(pack: GiftPackTemp): boolean {
    return offersMayCall() ? this.canTakePack(pack) : this.isPackDue(pack);
  }

  /** Whether the player could have the pack at once without paying money. */
  canTakePack(pack: GiftPackTemp): boolean {
    const stage = this.getPackStage(pack);
    if (stage !== PackStage.Offered) return stage === PackStage.Claimable;
    const price = priceInGoods(pack);
    return price ? App.goods.checkCostEnough(price.tid, price.count) : priceInYuan(pack) === 0;
  }

  /** Whether lists show the pack. Where paying is not allowed, one for money is left out unless it has been bought. */
  isListed(pack: GiftPackTemp): boolean {
    const stage = this.getPackStage(pack);
    return stage === PackStage.Claimable || stage === PackStage.Done || canOrder(priceInYuan(pack));
  }

  /** The camp packs of a line that the player owns, by pack id. */
  getPackageStatus(sontype: number): Record<number, boolean> {
    const owned = packs.getTempByMasAndsontype(PackType.Camp, sontype).filter((pack) => this.isClaimed(pack));
    return Object.fromEntries(owned.map(({ tid }) => [tid, true]));
  }

  /** Whether nothing is left to buy or claim in a line of target packs, or nothing may be shown of it. */
  checkModelTargetIsOver(sontype: number): boolean {
    return packs
      .getTempByMasAndsontype(PackType.Target, sontype)
      .every((pack) => this.getPackStage(pack) === PackStage.Done || !this.isListed(pack));
  }

  /** Has the timer of a timed pack started, if it may. Call it before offering the pack. */
  checkPackTime(tid: number): void {
    const pack = packs.getTempById(tid);
    if (!pack?.duration || !isGPackCanShowByTemp(pack, false)) return;
    if (!mayStartTimer(pack, this.getGoodPackageEndTime(pack.mastype, tid), App.clock.serverSecond)) return;
    this.reqTimeDict[tid] = false;
    DirectBuyMsgProxy.pushPackSend(PushPackOp.StartTimer, tid);
  }

  /** The timed pack of a growth line that is running, or 0. */
  curUpgradeGiftId(line: number, mastype: number = PackType.UpgradeGift): number {
    const running = packs
      .getTempByMasAndsontype(mastype, line)
      .findLast(({ tid }) => this.getGoodPackageEndTime(mastype, tid) > App.clock.serverSecond);
    this.upgradeGiftDir[line] = running?.tid ?? 0;
    return running?.tid ?? 0;
  }

  private isSoldOut({ mastype, tid }: GiftPackTemp): boolean {
    return this.getGoodPackageRemainCount(mastype, tid) === 0;
  }

  private isClaimed({ mastype, tid }: GiftPackTemp): boolean {
    return this.getGoodPackageGetStatus(mastype, tid) === ClaimStatus.Claimed;
  }
}
