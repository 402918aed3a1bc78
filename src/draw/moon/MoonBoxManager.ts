import { App } from "@/core/App";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { type GoodsAmount, mergeGoods } from "@/core/goods/goodsList";
import { singleton } from "@/core/utils/singleton";
import { type AwardCount, awardKey, PlatformAward } from "@/platform/bridge/protocol";
import { claimsLeft } from "@/platform/bridge/rules";
import { rewardsOf, targetOf } from "@/shop/passes/rules";
import { type MoonBoxRecord, MoonPack, type MoonWheelRecord, type ScheduleStart, type TrackReward } from "./protocol";
import { type PackStage, timeTreasureStage, trackGoals, upgradeStage, wheelPrizes } from "./rules";

/** The moon box (`App.mb`): the player's suit and grand prize, the wheel, the packs and the track. */
export class MoonBoxManager {
  readonly moonBox: MoonBoxRecord = {};
  readonly timeWheelInfo: MoonWheelRecord = {};
  readonly platInfo: Record<string, AwardCount> = {};

  static get instance(): MoonBoxManager {
    return singleton(MoonBoxManager);
  }

  get timeTreasureInfo(): ScheduleStart {
    return this.moonBox.timeTreasure ?? {};
  }

  get moonUpgradeInfo(): ScheduleStart {
    return this.moonBox.moonUpgrade ?? {};
  }

  /** The son type of the packs on sale. */
  get moonBoxPack(): number {
    return this.moonBox.packs ?? 0;
  }

  get moonBoxPackOpen(): boolean {
    return this.moonBoxPack > 0;
  }

  /** The son type of the track's goals. */
  get moonBoxVip(): number {
    return this.moonBox.track?.type ?? 0;
  }

  get moonBoxVipOpen(): boolean {
    return this.moonBoxVip > 0;
  }

  /** 0 while none is chosen. */
  getSuitType(): number {
    return this.moonBox.suit ?? 0;
  }

  /** The chosen grand prize of the suit, or 0. */
  getCurUpIndex(): number {
    return this.moonBox.grand?.[this.getSuitType()] ?? 0;
  }

  /** Whether the gift for those who await the moon box is still there. */
  isGiftDue(): boolean {
    return claimsLeft(this.platInfo[awardKey(PlatformAward.MoonBox)]) > 0;
  }

  isActiveVip(): boolean {
    return this.moonBox.track?.vip ?? false;
  }

  getTaskProById(tid: number): number {
    const { type1 = 0 } = IndulgenceGiftCate.instance.getTempById(tid) ?? {};
    return PrivilegeHelp.getCondProValue(type1);
  }

  getTaskStautsByTemp({ tid }: GiftPackTemp, reward: TrackReward): boolean {
    return this.moonBox.track?.taken[reward]?.includes(tid) ?? false;
  }

  isGoalReached(goal: GiftPackTemp): boolean {
    return this.getTaskProById(goal.tid) >= targetOf(goal);
  }

  getAllVipReward(): GoodsAmount[] {
    return mergeGoods(trackGoals(this.moonBoxVip).flatMap((goal) => rewardsOf(goal).best));
  }

  getCanVipReward(): GoodsAmount[] {
    const reached = trackGoals(this.moonBoxVip).filter((goal) => this.isGoalReached(goal));
    return mergeGoods(reached.flatMap((goal) => rewardsOf(goal).best));
  }

  getMbWheelIndexStatus(suit: number, index: number): boolean {
    return this.timeWheelInfo[suit]?.includes(index) ?? false;
  }

  /** Whether every prize of the suit's wheel has been won. */
  checkMoonWheelEnd(): boolean {
    const suit = this.getSuitType();
    const prizes = wheelPrizes(suit);
    return prizes.length > 0 && prizes.every((_, index) => this.getMbWheelIndexStatus(suit, index));
  }

  calTimeTreasureEndTime(): PackStage {
    return timeTreasureStage(this.timeTreasureInfo.fac ?? 0, App.clock.serverSecond);
  }

  calMoonUpgradeTimeInfo(): PackStage {
    return upgradeStage(this.moonUpgradeInfo.fac ?? 0, App.clock.serverSecond);
  }

  /** The packs of the present stage of a schedule. */
  stagePacks(mastype: number): GiftPackTemp[] {
    const { c } = mastype === MoonPack.Upgrade ? this.calMoonUpgradeTimeInfo() : this.calTimeTreasureEndTime();
    return IndulgenceGiftCate.instance.getTempByMasAndsontype(mastype, c);
  }
}
