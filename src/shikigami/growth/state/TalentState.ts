import { levelAttrs } from "@/advance/shared/rules/cardAttrs";
import { costOf, numberGroupsOf, numbersOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { AT_THE_TOP, type CountOf, NO_SUCH_THING, priced, refused, type Verdict } from "@/advance/shared/rules/Verdict";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { SkgmType } from "../../model/protocol";
import { skgmFormulas } from "../formulas";
import { CardGrowthState } from "./CardGrowthState";

const ownerOfTalent = (talent: number): UpgradeTemp | undefined =>
  rowsOf(SkgmType.Card).find(({ p8 }) => numbersOf(p8).includes(talent));

/** The talents of the cards, which their stars open; and the talent skill of each slot. */
export class TalentState extends CardGrowthState {
  /** The star from which a card has a talent. */
  talentStar(talent: UpgradeTemp): number {
    return Math.max(0, ...numberGroupsOf(talent.p5).map(([, star = 0]) => star));
  }

  /** Whether its card has the stars for a talent. */
  isTalentOpen(talent: UpgradeTemp): boolean {
    return this.getStarByType(ownerOfTalent(talent.sonType)?.sonType ?? 0) >= this.talentStar(talent);
  }

  talentStepCost(talent: UpgradeTemp): GoodsAmount {
    const { tid, count } = costOf(talent);
    return { tid, count: count * (this.getTalentStep(talent.sonType) + 1) };
  }

  /** Learning a talent, or its next step. */
  talentVerdict(talentSon: number, countOf: CountOf): Verdict {
    const talent = rowOf(SkgmType.Talent, talentSon);
    if (!talent || !ownerOfTalent(talentSon)) return NO_SUCH_THING;
    if (this.getTalentStep(talentSon) >= talent.maxgrade) return AT_THE_TOP;
    if (!this.isTalentOpen(talent)) return refused("skgm_talent_star", this.talentStar(talent));
    return priced(this.talentStepCost(talent), countOf);
  }

  talentSkillCost(slot: number): GoodsAmount | undefined {
    const row = rowOf(SkgmType.TalentSkill, slot);
    const grade = this.getTalentGrade(slot);
    if (!row || grade >= row.maxgrade) return undefined;
    return { tid: costOf(row).tid, count: skgmFormulas.getSkgPatchNum(Number(row.p2), Number(row.p3), grade) };
  }

  /** The slots whose talent skills must come first, each with the grade that it lacks. */
  talentSkillNeeds(slot: number): { slot: number; grade: number }[] {
    const needs = numberGroupsOf(rowOf(SkgmType.TalentSkill, slot)?.p5);
    return needs
      .map(([needed = 0, grade = 0]) => ({ slot: needed, grade }))
      .filter((need) => this.getTalentGrade(need.slot) < need.grade);
  }

  /** A slot may learn before it is activated, and casts once it is. */
  talentSkillVerdict(slot: number, countOf: CountOf): Verdict {
    if (!rowOf(SkgmType.TalentSkill, slot)) return NO_SUCH_THING;
    const cost = this.talentSkillCost(slot);
    if (!cost) return AT_THE_TOP;
    return this.talentSkillNeeds(slot).length > 0 ? refused("skgm_talent_before") : priced(cost, countOf);
  }

  override allAttrs(): MaybeAttrs[] {
    const ofTalents = rowsOf(SkgmType.Talent).map((row) => levelAttrs(row, this.getTalentStep(row.sonType)));
    const ofSkills = rowsOf(SkgmType.TalentSkill).map((row) => levelAttrs(row, this.getTalentGrade(row.sonType)));
    return [...super.allAttrs(), ...ofTalents, ...ofSkills];
  }
}
