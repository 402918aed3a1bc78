/*
 * Works out grades, progress and attributes of the royal soul on top of what TalentState already
 * counts. A skill's row names its parts, the records hold the grades of both, and royalAttrs joins
 * them into one list that serves the power of a single skill as well as allAttrs.
 */
import { powerOf } from "@/advance/shared/rules/cardAttrs";
import { numbersOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { skgmFormulas } from "../formulas";
import { SkgmType } from "../protocol";
import { slotOf } from "../rules";
import { grownAttrs, totalPower } from "./grownAttrs";
import { TalentState } from "./TalentState";

const partsOf = (skill: number): number[] => numbersOf(rowOf(SkgmType.RoyalSkill, skill)?.p5);

/** The royal soul: a slot has royal skills, and each of those eight parts. */
export class RoyalSoulState extends TalentState {
  getRoyalTempBySontype(slot: number): UpgradeTemp[] {
    return rowsOf(SkgmType.RoyalSkill).filter((skill) => slotOf(skill) === slot);
  }

  /** 0 for a skill that is not activated. */
  getRoyalGradeBySontype(skill: number): number {
    return this.royalSoulInfo.skills[skill] ?? 0;
  }

  /** How many of its parts are ahead of the skill. It may step up once all are. */
  getRSProBySontype(skill: number): number {
    const grade = this.getRoyalGradeBySontype(skill);
    // Only a strictly higher grade counts: for a skill at 3 with parts at 4, 4, 3 and 5 the result
    // is 3.
    return partsOf(skill).filter((part) => this.getRSPGBySontype(part) > grade).length;
  }

  getRSPGBySontype(part: number): number {
    return this.royalSoulInfo.parts[part] ?? 0;
  }

  getRoyalSoulPartCap(part: number): number {
    return powerOf(this.royalPartAttrs(part));
  }

  getRoyalSkillAndPartCap(skill: number): number {
    // Includes the parts, so adding getRoyalSoulPartCap to this would count them twice.
    return totalPower(this.royalAttrs(skill));
  }

  override allAttrs(): MaybeAttrs[] {
    // Keeps what the parent classes contribute; without the super call their attributes would
    // vanish from the total.
    return [...super.allAttrs(), ...rowsOf(SkgmType.RoyalSkill).flatMap(({ sonType }) => this.royalAttrs(sonType))];
  }

  private royalAttrs(skill: number): MaybeAttrs[] {
    const row = rowOf(SkgmType.RoyalSkill, skill);
    const fixed = grownAttrs(row?.attrid2, 1);
    const graded = grownAttrs(row?.attrid, this.getRoyalGradeBySontype(skill));
    // The fixed attributes, taken at grade 1 whatever the skill's grade, count only together with
    // the graded ones. The parts count either way.
    return [...(fixed && graded ? [fixed, graded] : []), ...partsOf(skill).map((part) => this.royalPartAttrs(part))];
  }

  private royalPartAttrs(part: number): MaybeAttrs {
    const base = rowOf(SkgmType.RoyalPart, part)?.attrid;
    return grownAttrs(base, this.getRSPGBySontype(part), skgmFormulas.getSkgmRSPartAttr);
  }
}
