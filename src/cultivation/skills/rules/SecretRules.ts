import { firstOf } from "@/advance/shared/rules/cardAttrs";
import { costOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { NO_SUCH_THING, priced, refused, type Verdict } from "@/advance/shared/rules/Verdict";
import { SkillTrack } from "@/battle/skills/protocol";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import type { SkillOwner } from "./SkillOwner";

/** The arts of the heavenly generals. */
const GENERALS_TAB = 142;

/** The secret arts: cards in tabs, each activated and starred with its own item. */
export class SecretRules {
  constructor(private readonly owner: SkillOwner) {}

  star(sonType: number): Verdict {
    const row = rowOf(SkillTrack.Secret, sonType);
    if (!row || !this.isTaught(row)) return NO_SUCH_THING;
    if (this.owner.state.getMiShuStar(sonType) >= row.maxgrade) return refused("treasure_2_6");
    return priced(costOf(row), this.owner.countOf);
  }

  /** Until it is activated, an art tells of its first star. */
  attrs(sonType: number, star = Math.max(1, this.owner.state.getMiShuStar(sonType))): MaybeAttrs {
    return firstOf(rowOf(SkillTrack.Secret, sonType)?.attrid, star);
  }

  /** What the skill of an art adds to them, which its own words tell. */
  skillAttrs(sonType: number, star = Math.max(1, this.owner.state.getMiShuStar(sonType))): MaybeAttrs {
    return firstOf(rowOf(SkillTrack.Secret, sonType)?.attrid2, star);
  }

  allAttrs(): MaybeAttrs[] {
    return rowsOf(SkillTrack.Secret).flatMap(({ sonType }) => {
      const star = this.owner.state.getMiShuStar(sonType);
      return [this.attrs(sonType, star), this.skillAttrs(sonType, star)];
    });
  }

  hasMiShuItemCnt(): boolean {
    return rowsOf(SkillTrack.Secret).some((row) => this.owner.countOf(costOf(row).tid) > 0);
  }

  tabs(): number[] {
    return [...new Set(rowsOf(SkillTrack.Secret).filter(this.isListed).map(tabOf))].filter((tab) => tab > 0);
  }

  /** The arts of a tab: those that can rise first, then the activated by their stars. */
  artsOf(tab: number): UpgradeTemp[] {
    const rankOf = ({ sonType }: UpgradeTemp) =>
      100 * Number(this.star(sonType).ok) + this.owner.state.getMiShuStar(sonType);
    return rowsOf(SkillTrack.Secret)
      .filter((row) => tabOf(row) === tab && this.isListed(row))
      .sort((a, b) => rankOf(b) - rankOf(a));
  }

  private readonly isListed = (row: UpgradeTemp): boolean =>
    this.isTaught(row) && (!row.hide || this.owner.state.getMiShuStar(row.sonType) > 0 || this.star(row.sonType).ok);

  private isTaught(row: UpgradeTemp): boolean {
    return tabOf(row) !== GENERALS_TAB || this.owner.knowsGenerals();
  }
}

const tabOf = ({ p4 }: UpgradeTemp): number => Number(p4 ?? 0);
