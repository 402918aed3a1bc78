import { countHeld } from "@/advance/shared/cardTabs";
import { powerOf } from "@/advance/shared/rules/cardAttrs";
import { App } from "@/core/App";
import { singleton } from "@/core/utils/singleton";
import { ClaimState } from "@/widgets/kit/claimState";
import type { DrawnTreasure } from "./draw/protocol";
import type { GodwareRecord } from "./godware/protocol";
import { Seat } from "./palace";
import type { PoolRecord } from "./pool/protocol";
import { dueStages, paidStages, poolStages, stepState } from "./pool/rules";
import { PyxState } from "./pyx/PyxState";
import { SeatPhase, type SeatRecord } from "./seats/protocol";
import type { WarInfo, WarMapInfo } from "./war/protocol";
import { warModel } from "./war/warModel";

const COMPARED: Record<Seat, () => number> = {
  [Seat.Emperor]: () => App.player.totalCap,
  [Seat.War]: () => App.ride.getAllCap() + App.blade.getAllCap() + App.tailsman.getAllCap(),
  [Seat.Mine]: () => App.pinion.getAllCap(),
  [Seat.GuildWar]: () => App.artifact.getAllCap(),
  [Seat.GuildBoss]: () => App.child.getChildAllCap(),
  [Seat.Team]: () =>
    App.phd.getStarTotalCap() + App.phd.getTotalTalentCap() + App.phd.getTotalSuitCap() + App.phd.getGradeTotalCap(),
};

/** The sky palace (`App.lx`): what the server says of its seats, pool, godware, pyx and war. */
export class LingXiaoManager {
  readonly seats: Partial<Record<number, SeatRecord>> = {};
  readonly yaoChiVo: PoolRecord = { water: 0, score: 0, wsb: 0, ssb: 0 };
  /** What has been drawn from the treasury lately, the newest first. */
  treasures: readonly DrawnTreasure[] = [];
  readonly godware: Partial<Record<number, GodwareRecord>> = {};
  readonly pyxState = new PyxState(countHeld);
  readonly pyx = this.pyxState.record;
  readonly lxwInfo: WarInfo = { state: 0, time: 0, join: false, count: 0, rtime: 0 };
  readonly lxwMapInfo: WarMapInfo = {
    camp: 0,
    score_1: 0,
    score_2: 0,
    score: 0,
    stage: 0,
    ckc: 0,
    cjc: 0,
    skills: [],
    skillcd: {},
    atkSelfDict: {},
  };

  readonly checkLXWarSkill = warModel.checkLXWarSkill;
  readonly getSkillItem = warModel.getSkillItem;
  readonly getLingXiaoWarInduls = warModel.getLingXiaoWarInduls;

  /** The seat for which the player goes from fight to fight, or 0. */
  autoSeat = 0;

  static get instance(): LingXiaoManager {
    return singleton(LingXiaoManager);
  }

  getMasterInfoByType(seat: number): SeatRecord | undefined {
    return this.seats[seat];
  }

  /** Whether the seat's contest is under way. */
  masterOpenedByType(seat: number): boolean {
    return this.seats[seat]?.phase === SeatPhase.Contest;
  }

  masterChallengeByType(seat: number): boolean {
    return this.seats[seat]?.open ?? false;
  }

  /** Whether the next contest is so near that its contenders show in place of the holder. */
  showReadyByType(seat: number): boolean {
    return this.seats[seat]?.phase === SeatPhase.Ready;
  }

  worshipedByType(seat: number): boolean {
    return this.seats[seat]?.worshiped ?? false;
  }

  getCountByType(seat: number): number {
    return this.seats[seat]?.count ?? 0;
  }

  getMaxCountByType(seat: number): number {
    return this.seats[seat]?.max ?? 0;
  }

  /** Whether the player has claimed what the seat gives to everybody. */
  getReadyReward1(seat: number): boolean {
    return this.seats[seat]?.claimed ?? false;
  }

  /** The power that the contenders of a seat compare. */
  getLxCapByStype(seat: number): number {
    return COMPARED[seat as Seat]?.() ?? 0;
  }

  getGlobalWaterNum(): number {
    return this.yaoChiVo.water;
  }

  /** Whether a stage of the pool is reached and unclaimed. */
  getCanGetStep(): boolean {
    return dueStages(this.yaoChiVo).length > 0;
  }

  /** The level at which the next stage with a reward is reached, if there is a further one. */
  getNextScore(): number | undefined {
    const needs = poolStages();
    return paidStages()
      .map((stage) => needs[stage - 1] ?? 0)
      .find((need) => need > this.yaoChiVo.water);
  }

  /** Whether the reward of a step of the player's score was taken. */
  getYaoChiRankStepStatus(step: number): boolean {
    return stepState(this.yaoChiVo, step) === ClaimState.Claimed;
  }

  getLxgodwareGrade(seat: number): number {
    return this.godware[seat]?.grade ?? 0;
  }

  getLxgodwareExp(seat: number): number {
    return this.godware[seat]?.exp ?? 0;
  }

  getLxgodwareSkillGrade(seat: number): number {
    return this.godware[seat]?.skill ?? 0;
  }

  getLxPyxSuitGrade(suit: number): number {
    return this.pyxState.suitGrade(suit);
  }

  getLxPyxPartGrade(part: number): number {
    return this.pyxState.partGrade(part);
  }

  getLxPyxSkilLGrade(skill: number): number {
    return this.pyxState.skillGrade(skill);
  }

  getLxPyxPartCap(part: number): number {
    return powerOf(this.pyxState.partAttrs(part));
  }

  getLxPyxSkillCap(skill: number): number {
    return powerOf(this.pyxState.skillAttrs(skill));
  }
}
