/*
 * Reads the level, card, step and talents of a slot from the records, with 0 standing for most
 * missing entries, and judges whether a slot may step up. The verdict changes nothing: it checks
 * the step, then the level, then the items, and stops at the first obstacle.
 */
import { getSkgPosUpStepCost1, getSkgPosUpStepCost2 } from "@/advance/formulas/gradeFormulas";
import { numberGroupsOf, numbersOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import { allowed, type CountOf, lacking, NO_SUCH_THING, refused, type Verdict } from "@/advance/shared/rules/Verdict";
import type { UpgradeTemp } from "@/core/config/rows";
import { ShikigamiRecords, SkgmType, type SlotRecord } from "../protocol";
import { cardRow, levelCapOf } from "../rules";

/** The slots, with their levels, steps and talents. */
export class SlotState extends ShikigamiRecords {
  getShikigamiByType(slot: number): SlotRecord | undefined {
    return this.upgradeInfo[slot];
  }

  /** 0 for a slot that is not activated. */
  getGradeByType(slot: number): number {
    return this.upgradeInfo[slot]?.grade ?? 0;
  }

  getGpByType(slot: number): number {
    return this.upgradeInfo[slot]?.gp ?? 0;
  }

  getUseSubType(slot: number): number {
    return this.upgradeInfo[slot]?.s ?? 0;
  }

  /** Counted from 0. */
  getShikigmiStep(slot: number): number {
    return this.stepInfo[slot] ?? 0;
  }

  getMaxGradeByPosStep(step: number, slot: number): number {
    // At step 2 the step allows 60 levels; a slot whose row ends at 50 is capped at 50, and can
    // then step up from level 50.
    return Math.min(levelCapOf(step), rowOf(SkgmType.Slot, slot)?.maxgrade ?? 0);
  }

  /** A slot steps up at the highest level of its step, for two kinds of item. */
  stepVerdict(slot: number, countOf: CountOf): Verdict {
    const row = rowOf(SkgmType.Step, slot);
    if (!row) return NO_SUCH_THING;
    const step = this.getShikigmiStep(slot);
    const cap = this.getMaxGradeByPosStep(step, slot);
    // Comes before the level check, so a slot at its last step is refused for that reason whatever
    // its level.
    if (step >= row.maxgrade) return refused("store111");
    if (this.getGradeByType(slot) < cap) return refused("shikigami_step_level", cap);
    const counts = [getSkgPosUpStepCost1(step, row, cap), getSkgPosUpStepCost2(step, row, cap)];
    // Pairs by position: the first group of the cost column takes the first count, the second
    // group the second. A further group would get a count of 0.
    const cost = numberGroupsOf(row.cost).map(([tid = 0], index) => ({ tid, count: counts[index] ?? 0 }));
    const short = cost.find(({ tid, count }) => countOf(tid) < count);
    // Reports only the first item that falls short, and by the difference: 30 needed and 12 held
    // gives 18.
    return short ? lacking({ tid: short.tid, count: short.count - countOf(short.tid) }) : allowed(...cost);
  }

  getTalentGrade(slot: number): number {
    return this.skgmSkillInfo[slot] ?? 0;
  }

  getTalentStep(talentSon: number): number {
    return this.awakeTalent.talents[talentSon] ?? 0;
  }

  /** The talents of the card in use. */
  getShikigamiTalent(slot: number): UpgradeTemp[] {
    return numbersOf(cardRow(this.getUseSubType(slot))?.p8).flatMap((talent) => rowOf(SkgmType.Talent, talent) ?? []);
  }
}
