import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { singleton } from "@/core/utils/singleton";
import { isListed } from "../purchase/isListed";
import { ActivityType } from "./ActivityType";
import { ALL_TESTS, describeCondition, isReached } from "./activityConditions";
import { hasTrait } from "./activityTraits";
import { FeatureActivities } from "./FeatureActivities";
import type { FunnyBagVo } from "./FunnyBagVo";
import { FunnyVo } from "./FunnyVo";
import { type ActivityDefinition, type ActivityMarks, type ActivityProgress, FunnyRequest } from "./protocol";
import { EXTRA_TESTS, isClaimedOut, SHOW_TESTS, setsHeld, tierStatus } from "./rules";
import { claimableFirst, inTableOrder, soldOutLast } from "./tierOrders";

/** The time-limited activities. The server decides every tier's state, except for the tiers that collect goods. */
export class FunnyManager extends FeatureActivities {
  /** The exchange activities that the player has looked at, by id. */
  exchangeDic: Record<number, true> = {};
  /** By activity type, the server second at which the tiers' online seconds were counted. */
  readonly dcbannerOnlineTime: Record<number, number> = {};
  private clickFlags = new Set<number>();
  private mutedTiers = new Set<number>();

  readonly bagListSortFunc = claimableFirst;
  readonly bagListSortFunc1 = claimableFirst;
  readonly bagListSortFunc3 = claimableFirst;
  readonly bagListSortFunc4 = claimableFirst;
  readonly bagListSortFunc5 = soldOutLast;
  readonly defaultSort = inTableOrder;
  readonly rateSort = (a: number, b: number): number => a - b;

  static get instance(): FunnyManager {
    return singleton(FunnyManager);
  }

  // What the server sends

  /** Pauses after each activity, as a login brings them all. */
  *define(definitions: readonly ActivityDefinition[]): Generator<void> {
    for (const activity of this.allList) activity.isExist = false;
    for (const definition of definitions) {
      const known = this.getFunnyVoById(definition.id);
      if (known) known.define(definition);
      else this.allList.push(new FunnyVo().define(definition));
      yield;
    }
  }

  update(progress: ActivityProgress): void {
    const activity = this.getFunnyVoById(progress.id);
    if (!activity) return;
    activity.update(progress);
    if (progress.onlineSeconds !== undefined) this.dcbannerOnlineTime[activity.type] = App.clock.serverSecond;
    if (this.isCollection(activity.type)) recount(activity);
  }

  /** Those of an event that has begun anew are gone. */
  setMarks({ flags, exchanges, muted }: ActivityMarks): void {
    this.mutedTiers = new Set(muted);
    this.clickFlags = new Set(flags);
    this.exchangeDic = Object.fromEntries(exchanges.map((id) => [id, true]));
  }

  // Activities and tiers

  checkHasGetOver(activity: FunnyVo): boolean {
    return activity.bagList.every(isClaimedOut);
  }

  checkCanGet(activity: FunnyVo): boolean {
    return activity.hasReceiveBag;
  }

  /** It is about paying, or has nothing for a player who may not pay. */
  isRelationRecharge({ type, bagList }: FunnyVo): boolean {
    return hasTrait(type, "recharge") || (hasTrait(type, "forSale") && !bagList.some((tier) => isListed(tier)));
  }

  isCollection(type: number): boolean {
    return hasTrait(type, "collection");
  }

  getGoodsListByBagData(tier: FunnyBagVo): GoodsInfo[] {
    return tier.rewardGoodsList;
  }

  /** Follows the bag with the tiers that collect goods, and announces that once. */
  __goodsUpdateHandler(): void {
    const collections = this.allList.filter(({ type }) => this.isCollection(type));
    for (const activity of collections) recount(activity);
    if (collections.some((activity) => !this.checkHasGetOver(activity))) {
      DispatcherManager.dispatch(GEvent.FUNNY_USER_UPDATE);
    }
  }

  // Conditions

  checkReachCond(kind: number, threshold: number | string, extra?: number): boolean {
    return isReached(ALL_TESTS, kind, threshold, extra);
  }

  checkReachCondWithP8(kind: number, threshold: number | string, extra?: number): boolean {
    return isReached(EXTRA_TESTS, kind, threshold, extra);
  }

  isShowBagDataItem(tier: FunnyBagVo): boolean {
    const condition = tier.getConditionInfo();
    return !condition || isReached(SHOW_TESTS, condition.p1, condition.p2);
  }

  readonly getFunnyOpenDesc = describeCondition;

  /** The rows of a login pop: each announces an activity type until `p4`, and until `p5` while that type runs. */
  getLoginPopBags(activity: FunnyVo): FunnyBagVo[] {
    const elapsed = App.clock.serverSecond - activity.startTime;
    return activity.bagList.filter((tier) => {
      const condition = tier.getConditionInfo();
      if (!condition) return false;
      return elapsed < condition.p4 || (elapsed <= condition.p5 && !!this.getExistFunnyVoByType(condition.value));
    });
  }

  checkLoginPopFunnyAct(activity: FunnyVo): boolean {
    return this.getLoginPopBags(activity).length > 0;
  }

  // Online time

  get onlineTime(): number {
    return this.onlineStampOf(ActivityType.OnlineBag);
  }

  get dcOnlineTime(): number {
    return this.onlineStampOf(ActivityType.ThemeOnlinePack);
  }

  /** The seconds that an online-time tier still asks for; 0 once it is reached. */
  getOnlineRemaining(tier: FunnyBagVo): number {
    const counted = tier.p1 + App.clock.serverSecond - this.onlineStampOf(tier.funnyType);
    return Math.max(0, (tier.getConditionInfo()?.value ?? 0) - counted);
  }

  private onlineStampOf(type: number): number {
    return this.dcbannerOnlineTime[type] ?? App.clock.serverSecond;
  }

  // First-visit marks. The server keeps them until the event that they are about begins anew, and others for good

  checkHasClick(flag: number): boolean {
    return this.clickFlags.has(flag);
  }

  setClickFlag(flag: number): void {
    if (this.checkHasClick(flag)) return;
    this.clickFlags.add(flag);
    App.socket.sendArgs(FunnyRequest.clickFlag, flag);
    DispatcherManager.dispatch(GEvent.CLICKFLAG);
  }

  readonly addCkickFlag = (flag: number) => this.setClickFlag(flag);
  readonly dispathOneClickFlag = (flag: number) => this.setClickFlag(flag);

  isExchangeMuted(tierId: number): boolean {
    return this.mutedTiers.has(tierId);
  }

  muteExchange(tierId: number, muted: boolean): void {
    if (muted) this.mutedTiers.add(tierId);
    else this.mutedTiers.delete(tierId);
    App.socket.sendArgs(FunnyRequest.muteExchange, tierId, muted);
    DispatcherManager.dispatch(GEvent.EXCHANGE_ONCE_RED_POINT);
  }

  markExchangeSeen(activityId: number): void {
    if (this.exchangeDic[activityId]) return;
    this.exchangeDic[activityId] = true;
    App.socket.sendArgs(FunnyRequest.exchangeSeen, activityId);
    DispatcherManager.dispatch(GEvent.EXCHANGE_ONCE_RED_POINT);
  }
}

function recount(activity: FunnyVo): void {
  for (const tier of activity.bagList) {
    const goods = isClaimedOut(tier) ? [] : tier.getConditionGoods();
    tier.haveFinish = setsHeld(goods, (tid) => App.goods.getCountByTId(tid));
    tier.status = tierStatus(tier, tier.haveFinish > 0 && activity.isExist);
  }
}
