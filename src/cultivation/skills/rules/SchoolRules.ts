import { firstOf } from "@/advance/shared/rules/cardAttrs";
import { costOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { AT_THE_TOP, allowed, NO_SUCH_THING, priced, refused, type Verdict } from "@/advance/shared/rules/Verdict";
import { InlaySlot, type LearnedSkill } from "@/battle/skills/protocol";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import { ConditionType } from "@/core/conditions/ConditionType";
import type { UpgradeTemp } from "@/core/config/rows";
import { StaticData } from "@/core/config/StaticData";
import { Currency } from "@/core/goods/currencies";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { BOOKS, type School, SkillSwitch } from "../protocol";
import { shentongCost, skillCurves, studyRow } from "./curves";
import type { SkillOwner } from "./SkillOwner";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** By slot, the player's level and the SVIP grade of which either opens it. */
    SKILL_SLOT_LEVELS: readonly number[];
    SKILL_SLOT_SVIPS: readonly number[];
  }
}

/** The skills of one school: the xian books, or the shentong. They have a grade, stars and a level of study. */
export class SchoolRules {
  constructor(
    readonly school: School,
    private readonly owner: SkillOwner,
  ) {}

  get learned(): LearnedSkill[] {
    const { records } = this.owner.state;
    return this.school === BOOKS ? records.learned : records.shentong;
  }

  get slots(): number[] {
    const { records } = this.owner.state;
    return this.school === BOOKS ? records.slots : records.shentongSlots;
  }

  levelsOf(sonType: number): Required<LearnedSkill> {
    const levels = this.learned.find((skill) => skill.sonType === sonType);
    return { sonType, grade: 0, star: 0, study: 0, ...levels };
  }

  /** How high the grade can rise before the next star. */
  gradeCap(sonType: number): number {
    return skillCurves.gradeCap(this.school, sonType, this.levelsOf(sonType).star);
  }

  gradeCost(row: UpgradeTemp, grade = this.levelsOf(row.sonType).grade + 1): GoodsAmount {
    if (this.school !== BOOKS) return shentongCost(row, grade);
    return { tid: Currency.fairyism, count: skillCurves.getSealedBookUpgradeCost(row, grade) };
  }

  starCost(sonType: number): GoodsAmount | undefined {
    const row = rowOf(this.school.star, sonType);
    return row && { tid: costOf(row).tid, count: Math.max(1, 2 * this.levelsOf(sonType).star) };
  }

  grade(sonType: number): Verdict {
    const row = rowOf(this.school.skill, sonType);
    const { grade } = this.levelsOf(sonType);
    if (!row) return NO_SUCH_THING;
    if (grade === 0) return refused("skill105");
    if (grade >= row.maxgrade) return refused("skill082");
    if (grade >= this.gradeCap(sonType)) return refused("skill_star_first");
    return priced(this.gradeCost(row), this.owner.countOf);
  }

  /** The grades that can be paid at once, by son type, with what they cost together. The lowest skill rises first. */
  manyGrades(sonTypes: readonly number[]): { grades: Map<number, number>; verdict: Verdict } {
    const rising = sonTypes.filter((sonType) => this.grade(sonType).ok);
    const [first] = rising.flatMap((sonType) => rowOf(this.school.skill, sonType) ?? []);
    if (!first) return { grades: new Map(), verdict: this.grade(sonTypes[0] ?? 0) };

    const { tid } = this.gradeCost(first);
    const grades = new Map(rising.map((sonType) => [sonType, 0]));
    const reached = (sonType: number) => this.levelsOf(sonType).grade + (grades.get(sonType) ?? 0);
    let left = this.owner.countOf(tid);
    for (;;) {
      const next = rising
        .filter((sonType) => reached(sonType) < this.gradeCap(sonType))
        .sort((a, b) => reached(a) - reached(b))[0];
      const row = next && rowOf(this.school.skill, next);
      const price = row ? this.gradeCost(row, reached(next) + 1).count : Number.POSITIVE_INFINITY;
      if (!next || price > left) break;
      left -= price;
      grades.set(next, (grades.get(next) ?? 0) + 1);
    }
    return { grades, verdict: allowed({ tid, count: this.owner.countOf(tid) - left }) };
  }

  /** The first star learns the skill. */
  star(sonType: number): Verdict {
    const row = rowOf(this.school.star, sonType);
    const cost = this.starCost(sonType);
    const { grade, star } = this.levelsOf(sonType);
    if (!row || !cost) return NO_SUCH_THING;
    if (this.school === BOOKS && !this.owner.isOpen(SkillSwitch.BookStar)) return refused("skill_star_closed");
    if (star >= row.maxgrade) return AT_THE_TOP;
    if (star === 0 && !this.meetsConditions(row)) return refused("appell12");
    if (grade < this.gradeCap(sonType)) return refused("skill_grade_first", this.gradeCap(sonType));
    return priced(cost, this.owner.countOf);
  }

  study(sonType: number): Verdict {
    const { grade, study } = this.levelsOf(sonType);
    const row = studyRow(this.school, sonType, study);
    const next = studyRow(this.school, sonType, study + 1);
    if (!row) return NO_SUCH_THING;
    if (!next || study >= row.maxgrade) return AT_THE_TOP;
    if (grade < Number(next.p1 ?? 0)) return refused("yx_7");
    return priced(costOf(row), this.owner.countOf);
  }

  /** How far all skills have come that are studied by the rows of a kind. */
  leastStudy(kind: number): number {
    const skills = rowsOf(this.school.skill).filter(
      ({ sonType }) => studyRow(this.school, sonType, 1)?.sonType === kind,
    );
    return Math.min(...skills.map(({ sonType }) => this.levelsOf(sonType).study));
  }

  // Slots

  /** The level and the noble grade of which either opens a slot. Those of the shentong are open from the start. */
  termsOf(slot: number): { level: number; svip: number } {
    if (this.school !== BOOKS) return { level: 0, svip: 0 };
    return { level: StaticData.SKILL_SLOT_LEVELS[slot] ?? 0, svip: StaticData.SKILL_SLOT_SVIPS[slot] ?? 0 };
  }

  /** Whether the player has reached a slot. */
  opens(slot: number): boolean {
    const { test } = this.owner;
    const { level, svip } = this.termsOf(slot);
    return test(ConditionType.Level, level) || test(ConditionType.SuperVip, svip);
  }

  isFree(slot: number): boolean {
    return (this.slots[slot] ?? 1) <= InlaySlot.Empty && this.opens(slot);
  }

  /** Where a skill goes as it is learned: into a free slot or, if it is a shentong, in place of a lesser one. */
  slotForNew(sonType: number): number {
    const slot = this.slotFor();
    const beats = this.school !== BOOKS && this.sortOf(sonType) > this.sortOf(this.slots[slot] ?? 0);
    return slot >= 0 && (this.isFree(slot) || beats) ? slot : -1;
  }

  /** Where a skill that is put on goes: the first free slot, or else that of the skill of the lowest order. */
  slotFor(): number {
    const free = this.slots.findIndex((_, slot) => this.isFree(slot));
    if (free >= 0) return free;
    const worn = this.slots.filter((sonType) => sonType > 0);
    const lowest = worn.sort((a, b) => this.sortOf(a) - this.sortOf(b))[0];
    return lowest === undefined ? -1 : this.slots.indexOf(lowest);
  }

  /** The best skills for the slots that are open, and those of the worn ones that stay keep their places. */
  bestSlots(): number[] {
    const open = this.slots.filter((held, slot) => held > 0 || this.isFree(slot)).length;
    const all = this.learned.map(({ sonType }) => sonType).sort((a, b) => this.sortOf(b) - this.sortOf(a));
    const best = all.slice(0, open);
    const coming = best.filter((sonType) => !this.slots.includes(sonType));
    return this.slots.map((held, slot) => {
      if (best.includes(held) || (held <= 0 && !this.isFree(slot))) return held;
      return coming.shift() ?? InlaySlot.Empty;
    });
  }

  /** Whether a spare skill fits a free slot, or beats a worn one. */
  canWearBetter(): boolean {
    return this.bestSlots().some((sonType) => sonType > 0 && !this.slots.includes(sonType));
  }

  // Attributes

  attrs(sonType: number, { grade, star, study } = this.levelsOf(sonType)): MaybeAttrs[] {
    return [
      firstOf(rowOf(this.school.skill, sonType)?.attrid, grade),
      firstOf(rowOf(this.school.star, sonType)?.attrid, star),
      study > 0 ? AttributeUtil.getAttrTempByAttrId(studyRow(this.school, sonType, study)?.attrid, 1) : undefined,
    ];
  }

  allAttrs(): MaybeAttrs[] {
    return this.learned.flatMap(({ sonType }) => this.attrs(sonType));
  }

  /** Whether anything about a skill can be raised now. */
  canRaise(sonType: number): boolean {
    return this.grade(sonType).ok || this.star(sonType).ok || this.study(sonType).ok;
  }

  /** The skills of the list: worn ones first, then the learned by quality and grade, then the others by their order. */
  listed(): UpgradeTemp[] {
    const { state } = this.owner;
    const rankOf = (row: UpgradeTemp) => {
      const { grade } = this.levelsOf(row.sonType);
      const isWorn = this.slots.includes(row.sonType);
      const within = grade > 0 ? [row.qua ?? 0, grade] : [-(row.sort ?? 0), 0];
      return [Number(isWorn), Number(grade > 0), ...within];
    };
    return rowsOf(this.school.skill)
      .filter(({ sonType }) => this.school !== BOOKS || !state.isShenTong(sonType))
      .filter(({ sonType, hide }) => !hide || this.levelsOf(sonType).grade > 0)
      .sort((a, b) => compareRanks(rankOf(a), rankOf(b)));
  }

  private meetsConditions({ sonType, p1 = 0, p2 = 0 }: UpgradeTemp): boolean {
    // What nobody has heard of cannot be learned from an item.
    if (this.school === BOOKS) return !rowOf(this.school.skill, sonType)?.hide;
    const { cards, step } = this.owner.phantom();
    return cards >= Number(p1) && step >= Number(p2);
  }

  private sortOf(sonType: number): number {
    return rowOf(this.school.skill, sonType)?.sort ?? 0;
  }
}

/** The higher rank first, by the first number that differs. */
function compareRanks(a: readonly number[], b: readonly number[]): number {
  const differing = a.findIndex((value, index) => value !== b[index]);
  return differing < 0 ? 0 : (b[differing] ?? 0) - (a[differing] ?? 0);
}
