/*
 * Holds the growth of the fairies as plain records and answers questions about it.
 * FairyGrowthMsgProxy hands these same record objects to its mirror calls, each with a push and an
 * event, so the fields are readonly and a record must not be swapped for a new one. Getters read a
 * record directly and fall back to 0 while an entry is missing. Powers are not stored: each call
 * derives the attributes anew and sums them with capOf.
 */
import { capOf } from "@/advance/shared/rules/cardAttrs";
import type { FairyGrowthRecord, MicroCosmRecord, StarOceanRecord } from "./protocol";
import { bigCosmAttrs, only, ruleAttrs, smallCosmAttrs, wareAttrs } from "./rules/levels";

/** What the player raises on the pages of the fairies. Whatever is not held answers 0. */
export class FairyGrowth {
  readonly dragons: FairyGrowthRecord = {};
  readonly tenBodies: FairyGrowthRecord = {};
  readonly fiveRays: FairyGrowthRecord = {};
  readonly godRules: FairyGrowthRecord = {};
  readonly godWares: FairyGrowthRecord = {};
  readonly microCosms: MicroCosmRecord = {};
  /**
   * Starts with its fields at 0, unlike the empty records above, so it can be read without a
   * fallback.
   */
  readonly starOceanInfo: StarOceanRecord = { l_: 0, hl_: 0, c_: 0 };
  /** The player's choice to stop the turning of the microcosms, until the game is closed. */
  notPlaySel = false;

  getGradeBySub(dragon: number): number {
    return this.dragons.grades?.[dragon] ?? 0;
  }

  getDragonExp(dragon: number): number {
    return this.dragons.exps?.[dragon] ?? 0;
  }

  getDragonSkill(skill: number): number {
    return this.dragons.skills?.[skill] ?? 0;
  }

  getTenAvatarBySub(body: number): number {
    return this.tenBodies.grades?.[body] ?? 0;
  }

  getTenAvatarExp(body: number): number {
    return this.tenBodies.exps?.[body] ?? 0;
  }

  getTenAvatarSkill(talent: number): number {
    return this.tenBodies.skills?.[talent] ?? 0;
  }

  getFiveRayGradeBySub(ray: number): number {
    return this.fiveRays.grades?.[ray] ?? 0;
  }

  getGodRuleGradeBySub(rule: number): number {
    return this.godRules.grades?.[rule] ?? 0;
  }

  /**
   * The record is narrowed to this one rule first, so the power leaves the other rules out.
   */
  getGodRuleCap(rule: number): number {
    return capOf(...ruleAttrs(only(this.godRules, rule)));
  }

  getGodWareGradeBySub(ware: number): number {
    return this.godWares.grades?.[ware] ?? 0;
  }

  getGodWareStepBySub(ware: number): number {
    return this.godWares.steps?.[ware] ?? 0;
  }

  getGodWareCap(ware: number): number {
    return capOf(...wareAttrs(only(this.godWares, ware)));
  }

  getMicroCosmGradeBySub(cosm: number): number {
    return this.microCosms.grades?.[cosm] ?? 0;
  }

  getMicroCosmStepBySub(cosm: number): number {
    return this.microCosms.steps?.[cosm] ?? 0;
  }

  getMicroCosmBigStep(): number {
    return this.microCosms.big ?? 0;
  }

  /**
   * Counts the microcosms that stand at the step or above it: steps 3, 2 and 3 give 2 for step 3.
   * One without an entry is not counted, even for step 0.
   */
  getMicroCosmCntByStep(step: number): number {
    return Object.values(this.microCosms.steps ?? {}).filter((reached) => reached >= step).length;
  }

  /** The power of the big microcosm, or of one of the small ones. */
  getMicroCosmCap(big: boolean, cosm = 0): number {
    // The id matters only for a small one; with big set it is ignored.
    return big ? capOf(bigCosmAttrs(this.microCosms)) : capOf(...smallCosmAttrs(only(this.microCosms, cosm)));
  }

  getMicroCosmTotalCap(): number {
    return capOf(bigCosmAttrs(this.microCosms), ...smallCosmAttrs(this.microCosms));
  }

  getMicroCosmTime(): number {
    return this.microCosms.time ?? 0;
  }
}
