import { levelAttrs, powerOf } from "@/advance/shared/rules/cardAttrs";
import { costOf, numbersOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import {
  AT_THE_TOP,
  allowed,
  type CountOf,
  NO_SUCH_THING,
  priced,
  refused,
  type Verdict,
} from "@/advance/shared/rules/Verdict";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { type MaybeAttrs, sumAttrs } from "@/core/attributes/attributeMath";
import { SetPart } from "@/core/config/cardTypes";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { GoodsAmount } from "@/core/goods/goodsList";
import type { PyxRecord } from "./protocol";

export const PYX_SWITCH = 482;
export const PyxType = { Suit: 362, Part: SetPart.Pyx, Skill: 364 } as const;

/** What a suit and a part give at a grade, of what their record says. */
export const getLxPyxSuitAttr = (value: number, grade: number): number => (value * grade * (grade + 1)) / 2;
export const getLxPyxPartAttr = (value: number, grade: number): number => value * grade;

/** By how many grades the parts lead their suit. */
const PARTS_AHEAD = 5;
/** The parts' items cost more with each such block of grades. */
const GRADES_PER_BLOCK = 10;

const scaled = (attrid: number | undefined, curve: typeof getLxPyxSuitAttr, grade: number): MaybeAttrs => {
  const record = attrid && grade > 0 ? TemplateManager.getAttriTempsById(attrid + 1) : undefined;
  return record && AttributeUtil.computeAttrByFun(record, curve, grade);
};

/**
 * How far a player has come with the pyxes of the sky palace, and what may be done. A suit rises for nothing once all
 * its parts are ahead of it; its skills unlock with its grade. Client and sandbox judge by it.
 */
export class PyxState {
  constructor(
    private readonly countOf: CountOf,
    readonly record: PyxRecord = { suits: {}, parts: {}, skills: {} },
  ) {}

  readonly suits = (): UpgradeTemp[] => rowsOf(PyxType.Suit);
  readonly suitRow = (suit: number): UpgradeTemp | undefined => rowOf(PyxType.Suit, suit);
  readonly partRow = (part: number): UpgradeTemp | undefined => rowOf(PyxType.Part, part);
  readonly skillRow = (skill: number): UpgradeTemp | undefined => rowOf(PyxType.Skill, skill);

  readonly suitGrade = (suit: number): number => this.record.suits[suit] ?? 0;
  readonly partGrade = (part: number): number => this.record.parts[part] ?? 0;
  readonly skillGrade = (skill: number): number => this.record.skills[skill] ?? 0;

  partsOf(suit: number): number[] {
    return numbersOf(this.suitRow(suit)?.p5);
  }

  skillsOf(suit: number): number[] {
    return numbersOf(this.suitRow(suit)?.p6);
  }

  arePartsFull(suit: number): boolean {
    return this.partsOf(suit).every((part) => this.partGrade(part) >= (this.partRow(part)?.maxgrade ?? 0));
  }

  /** The grade that all parts need for the suit's next one. */
  neededParts(suit: number): number {
    return Math.max(1, this.suitGrade(suit) * PARTS_AHEAD);
  }

  raiseSuit(suit: number): Verdict {
    const row = this.suitRow(suit);
    if (!row) return NO_SUCH_THING;
    if (this.suitGrade(suit) >= row.maxgrade) return AT_THE_TOP;
    const needed = this.neededParts(suit);
    const parts = this.partsOf(suit);
    const areReady = parts.length > 0 && parts.every((part) => this.partGrade(part) >= needed);
    return areReady ? allowed() : refused("lx_pyx_needs_parts", needed);
  }

  partCost(part: UpgradeTemp): GoodsAmount {
    const { tid, count } = costOf(part);
    return { tid, count: count * (1 + Math.floor(this.partGrade(part.sonType) / GRADES_PER_BLOCK)) };
  }

  raisePart(part: number): Verdict {
    const row = this.partRow(part);
    if (!row) return NO_SUCH_THING;
    return this.partGrade(part) >= row.maxgrade ? AT_THE_TOP : priced(this.partCost(row), this.countOf);
  }

  /** The suit that a skill belongs to, and the grade at which that unlocks it. */
  unlockOf(skill: number): [suit: number, grade: number] {
    const owner = this.suits().find(({ sonType }) => this.skillsOf(sonType).includes(skill));
    return [owner?.sonType ?? 0, numbersOf(this.skillRow(skill)?.p5)[0] ?? 0];
  }

  skillCost(skill: UpgradeTemp): GoodsAmount {
    const { tid, count } = costOf(skill);
    return { tid, count: count * (this.skillGrade(skill.sonType) + 1) };
  }

  raiseSkill(skill: number): Verdict {
    const row = this.skillRow(skill);
    if (!row) return NO_SUCH_THING;
    if (this.skillGrade(skill) >= row.maxgrade) return AT_THE_TOP;
    const [suit, grade] = this.unlockOf(skill);
    return this.suitGrade(suit) < grade
      ? refused("lx_pyx_skill_locked", grade)
      : priced(this.skillCost(row), this.countOf);
  }

  suitAttrs(suit: number, grade = this.suitGrade(suit)): MaybeAttrs {
    return scaled(this.suitRow(suit)?.attrid, getLxPyxSuitAttr, grade);
  }

  partAttrs(part: number, grade = this.partGrade(part)): MaybeAttrs {
    return scaled(this.partRow(part)?.attrid, getLxPyxPartAttr, grade);
  }

  skillAttrs(skill: number, grade = this.skillGrade(skill)): MaybeAttrs {
    return levelAttrs(this.skillRow(skill), grade);
  }

  /** What a suit gives with its parts and skills. */
  attrsOf(suit: number): MaybeAttrs[] {
    return [
      this.suitAttrs(suit),
      ...this.partsOf(suit).map((part) => this.partAttrs(part)),
      ...this.skillsOf(suit).map((skill) => this.skillAttrs(skill)),
    ];
  }

  /** What all suits give together. */
  allAttrs(): MaybeAttrs {
    const total = sumAttrs(this.suits().flatMap(({ sonType }) => this.attrsOf(sonType)));
    return { ...total, attrcap: powerOf(total) };
  }
}
