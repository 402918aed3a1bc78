/*
 * Answers questions about the player's charging from two nested records, which this class itself
 * only reads. The getters build the record keys from step, index and day, and turn a gap at any
 * level into 0. The packs of the steps come from the configuration instead.
 */
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { groupBy } from "@/core/utils/lists";
import { singleton } from "@/core/utils/singleton";

const STEP_PACKS = 58;

interface ChargeInfo {
  /** The sum charged. */
  m?: number;
  /** The step reached. */
  c?: number;
  [state: `k_${string}`]: number | undefined;
}

interface DayRecord {
  ic?: number;
}

interface IndexRecord {
  s?: number;
  [day: `d_${number}`]: DayRecord | undefined;
}

interface StepRecord {
  /** The level reached in the step. */
  ns?: number;
  [index: `sgs_${number}`]: IndexRecord | undefined;
}

/** What the player has charged step by step, and day after day. A record that has not come reads as 0. */
export class ChargeManager {
  readonly chargeInfo: ChargeInfo = {};
  /**
   * The keys nest: `getActBySld(2, 1, 3)` reads `g_2`, then `sgs_1`, then `d_3`, and returns its
   * `ic`.
   */
  readonly continueChargeInfo: Record<`g_${number}`, StepRecord | undefined> = {};
  lastClickCpt = 0;
  private packsByStep: Record<number, GiftPackTemp[]> | undefined;

  static get instance(): ChargeManager {
    return singleton(ChargeManager);
  }

  getChargeSum(): number {
    return this.chargeInfo.m ?? 0;
  }

  getChargeStep(): number {
    return this.chargeInfo.c ?? 0;
  }

  getChargeState(key: number | string): number {
    return this.chargeInfo[`k_${key}`] ?? 0;
  }

  getDataByStep(step: number): GiftPackTemp[] | undefined {
    // Grouped by `sontype` at the first call and then kept, so later changes to the configuration
    // do not show here. A step without packs gives undefined, not an empty list.
    this.packsByStep ??= groupBy(IndulgenceGiftCate.instance.getMasTypeTempByMas(STEP_PACKS), ({ sontype }) => sontype);
    return this.packsByStep[step];
  }

  getLevelByStep(step: number): number {
    return this.continueChargeInfo[`g_${step}`]?.ns ?? 0;
  }

  getCurrStateByStep(step: number, index: number): number {
    return this.recordOf(step, index)?.s ?? 0;
  }

  getActBySld(step: number, index: number, day: number): number {
    return this.recordOf(step, index)?.[`d_${day}`]?.ic ?? 0;
  }

  /**
   * Undefined when either the step or the index has no record; both callers turn that into 0.
   */
  private recordOf(step: number, index: number): IndexRecord | undefined {
    return this.continueChargeInfo[`g_${step}`]?.[`sgs_${index}`];
  }
}
