import type { FunnyVo } from "@/activity/model/FunnyVo";
import { App } from "@/core/App";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import type { GiftPackTemp } from "@/core/config/rows";
import { isopen } from "@/core/switches/switchTests";
import { inPercent } from "@/core/utils/shares";
import { singleton } from "@/core/utils/singleton";
import { priceInYuan } from "@/shop/packs/rules";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import { filledHeight } from "@/widgets/track/filledHeight";
import type { FLGPassVo, PassRecords } from "./protocol";
import {
  activationOf,
  claimedCount,
  isTierClaimed,
  PASS_HALL_SWITCH,
  PASS_PRIVILEGE,
  PassType,
  passRule,
  targetOf,
  tierCount,
  tiersOf,
} from "./rules";

/** The passes (`App.flg`): tracks of goals that pay everybody, and pay more to those who have bought the pass. */
export class FLGManager {
  readonly flgData: PassRecords = {};

  static get instance(): FLGManager {
    return singleton(FLGManager);
  }

  getDataByType(type: number): FLGPassVo | undefined {
    return this.flgData[type];
  }

  getCurStep(type: number): number {
    return this.getDataByType(type)?.step ?? 0;
  }

  /** The player's standing in what the pass measures. */
  getCurValue(type: number): number {
    return this.getDataByType(type)?.value ?? 0;
  }

  isActive(type: number): boolean {
    return this.getDataByType(type)?.active ?? false;
  }

  /** Whether the player has yet to buy the pass, and may: what costs money is offered only where paying is allowed. */
  isForSale(type: number): boolean {
    return !this.isActive(type) && (priceInYuan(this.getUpLvIndulTempByType(type)) === 0 || isChargingOpen());
  }

  /** Of the tracks for the realm, the one that runs. */
  getCurTurnUpType(): number {
    return PassType.TurnUp;
  }

  getIndulTempByType(type: number, step = this.getCurStep(type)): GiftPackTemp[] {
    return tiersOf(type, step);
  }

  getUpLvIndulTempByType(type: number): GiftPackTemp | undefined {
    return activationOf(type, this.getCurStep(type));
  }

  /** How many tiers give their better rewards as soon as the pass is bought. */
  getRewardIndexAfterUpLv(type: number): number {
    const value = this.getCurValue(type);
    return this.getIndulTempByType(type).filter((tier) => value >= targetOf(tier)).length;
  }

  getSmallStatus(tier: GiftPackTemp, type: number): boolean {
    return isTierClaimed(this.getDataByType(type)?.gos ?? [], tier);
  }

  getBigStatus(tier: GiftPackTemp, type: number): boolean {
    return isTierClaimed(this.getDataByType(type)?.gss ?? [], tier);
  }

  /** Whether the pass runs and is open to the player, who may have claimed all that it has. */
  isRunning(type: number): boolean {
    const rule = passRule(type);
    const { wta = 0, nwtet = Number.POSITIVE_INFINITY } = this.getDataByType(type) ?? {};
    if (!rule || !wta || App.clock.serverSecond >= nwtet) return false;
    return (
      [PASS_HALL_SWITCH, rule.switchId].every((switchId) => isopen(switchId, false)) &&
      PrivilegeHelp.isReachByMasTypeAndSonType(PASS_PRIVILEGE, type)
    );
  }

  /** Whether the pass has a tab in the hall, and its other entrances are shown. */
  checkTogDisplay(type: number): boolean {
    return this.isRunning(type) && (passRule(type)?.stays || !this.checkIsComplate(type, true));
  }

  /**
   * Whether the free track is fully claimed, and the paid one too if asked for both. The steps before the present one are
   * over: what the player has not bought there can't be claimed any more.
   */
  checkIsComplate(type: number, both = false): boolean {
    const tiers = this.getIndulTempByType(type);
    const isDone = (claims: readonly number[]) => tiers.every((tier) => isTierClaimed(claims, tier));
    return tiers.length > 0 && this.tracks(type, both).every(isDone);
  }

  /** How much is claimed, in percent. */
  getProgress(type: number, both = true): number {
    const tracks = this.tracks(type, both);
    const total = tierCount(type, this.getCurStep(type)) * tracks.length;
    return inPercent(claimedCount(tracks.flat()), total);
  }

  /** How much of the track's bar is filled. */
  progressHeight(type: number, height: number): number {
    const tiers = this.getIndulTempByType(type);
    const [last] = this.getCurStep(type) > 1 ? this.getIndulTempByType(type, this.getCurStep(type) - 1) : [];
    const [first] = tiers;
    const before = first && last ? (targetOf(last) + targetOf(first)) / 2 : 0;
    return filledHeight(tiers.map(targetOf), this.getCurValue(type), height, before);
  }

  /** The same for the pass of an activity. */
  progressHeight2({ bagList, actData }: FunnyVo, height: number): number {
    const goals = bagList.map((tier) => tier.getConditionInfo()?.p4 ?? 0);
    return filledHeight(goals, actData.p2, height);
  }

  private tracks(type: number, both: boolean): number[][] {
    const { gos = [], gss = [] } = this.getDataByType(type) ?? {};
    return both ? [gos, gss] : [gos];
  }
}
