import { powerOf } from "@/advance/shared/rules/cardAttrs";
import { costOf, numbersOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import {
  allowed,
  asManyAsFit,
  type CountOf,
  NO_SUCH_THING,
  refused,
  type Verdict,
} from "@/advance/shared/rules/Verdict";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { SkgmType } from "../../model/protocol";
import { slotOf } from "../../model/rules";
import { skgmFormulas } from "../formulas";
import { grownAttrs, totalPower } from "./grownAttrs";
import { TalentState } from "./TalentState";

const partsOf = (skill: number): number[] => numbersOf(rowOf(SkgmType.RoyalSkill, skill)?.p5);

/** How much of the next grade a part has been fed. */
export interface Feeding {
  fed: number;
  need: number;
}

const TOP_GRADE = refused("shikigami41");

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
    return partsOf(skill).filter((part) => this.getRSPGBySontype(part) > grade).length;
  }

  getRSPGBySontype(part: number): number {
    return this.royalSoulInfo.parts[part] ?? 0;
  }

  royalFeeding(part: number): Feeding {
    const need = skgmFormulas.getSkgmRSPartCost(this.getRSPGBySontype(part));
    return { fed: this.fedParts.royalSoul[part] ?? 0, need };
  }

  /** A part takes whatever is held of its item, as far as its next grade. */
  royalPartVerdict(part: number, countOf: CountOf): Verdict {
    const row = rowOf(SkgmType.RoyalPart, part);
    if (!row) return NO_SUCH_THING;
    if (this.getRSPGBySontype(part) >= row.maxgrade) return TOP_GRADE;
    const { fed, need } = this.royalFeeding(part);
    return asManyAsFit(costOf(row).tid, need - fed, countOf);
  }

  /** A skill steps up for nothing once all its parts are ahead of it. */
  royalSkillVerdict(skill: number): Verdict {
    const row = rowOf(SkgmType.RoyalSkill, skill);
    if (!row) return NO_SUCH_THING;
    if (this.getRoyalGradeBySontype(skill) >= row.maxgrade) return TOP_GRADE;
    return this.getRSProBySontype(skill) < partsOf(skill).length ? refused("shikigami111") : allowed();
  }

  /** Whether neither the skill nor any of its parts can grow further. */
  isRoyalSkillGrown(skill: number): boolean {
    const isSkillGrown = this.getRoyalGradeBySontype(skill) >= (rowOf(SkgmType.RoyalSkill, skill)?.maxgrade ?? 0);
    return isSkillGrown && partsOf(skill).every((part) => this.royalPartVerdict(part, () => 0) === TOP_GRADE);
  }

  getRoyalSoulPartCap(part: number): number {
    return powerOf(this.royalPartAttrs(part));
  }

  getRoyalSkillAndPartCap(skill: number): number {
    return totalPower(this.royalAttrs(skill));
  }

  override allAttrs(): MaybeAttrs[] {
    return [...super.allAttrs(), ...rowsOf(SkgmType.RoyalSkill).flatMap(({ sonType }) => this.royalAttrs(sonType))];
  }

  /** What a skill itself gives at a grade. */
  royalSkillAttrs(skill: number, grade = this.getRoyalGradeBySontype(skill)): MaybeAttrs[] {
    const row = rowOf(SkgmType.RoyalSkill, skill);
    const fixed = grownAttrs(row?.attrid2, 1);
    const graded = grownAttrs(row?.attrid, grade);
    return fixed && graded ? [fixed, graded] : [];
  }

  royalPartAttrs(part: number, grade = this.getRSPGBySontype(part)): MaybeAttrs {
    return grownAttrs(rowOf(SkgmType.RoyalPart, part)?.attrid, grade, skgmFormulas.getSkgmRSPartAttr);
  }

  private royalAttrs(skill: number): MaybeAttrs[] {
    return [...this.royalSkillAttrs(skill), ...partsOf(skill).map((part) => this.royalPartAttrs(part))];
  }
}
