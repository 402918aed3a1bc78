/*
 * Extends the shared announcement of a new grade with a line that compares the devouring bonus
 * before and after it.
 */
import type { CardManager } from "@/advance/shared/CardManager";
import { BaseAdvanceSkillTip, type Steps } from "@/advance/shared/views/popups/BaseAdvanceSkillTip";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { devourRate } from "../FaceMaskTrack";

const FULL = 100;

/** Announces a new grade of the masks, which multiplies what they have devoured. */
export class FaceMaskAdvanceTips extends BaseAdvanceSkillTip {
  override preData(cards: CardManager, track: UpgradeTemp, gradeBefore: number, steps: Steps): void {
    // The base prepares the tip first, then the description is set to the masks' own text.
    super.preData(cards, track, gradeBefore, steps);
    const { before, after } = steps;
    // A rate of 1.25 reads as 125 - 100 = 25. Rounding matters, since 1.15 * 100 falls just under
    // 115 in floating point.
    this.parts.descLab.richText = Language.getString("facemask_6", bonusOf(before), bonusOf(after));
  }
}

/** In percent. */
const bonusOf = (grade: number): number => Math.round(devourRate(grade) * FULL) - FULL;
