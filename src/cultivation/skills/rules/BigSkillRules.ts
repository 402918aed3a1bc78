/*
 * Works out what the big skills can do next and what they give. All figures come from the owner's
 * record of exp, stars, pills and slots, joined with the config rows; nothing is changed here.
 * Actions such as `feed`, `star`, `takePills` and `place` return a verdict with a price or a
 * reason for refusal, and carrying it out is left to the caller. Feeding builds on `progress`,
 * which is undefined at the top grade, so the methods around it test for that first.
 */
import { firstOf, pillAttrs } from "@/advance/shared/rules/cardAttrs";
import { EXP_PER_ITEM, gradeAtExp, gradeCurves, type TrackCurve } from "@/advance/shared/rules/curves";
import { costOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import {
  AT_THE_TOP,
  allowed,
  asManyAsFit,
  NO_SUCH_THING,
  priced,
  refused,
  type Verdict,
} from "@/advance/shared/rules/Verdict";
import { InlaySlot, SkillTrack } from "@/battle/skills/protocol";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { isRowReached } from "@/core/conditions/rules";
import type { PrivilegeTemp, UpgradeTemp } from "@/core/config/rows";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { sum } from "@/core/utils/lists";
import { clamp } from "@/engine/math";
import { BIG_SLOT_PRIVILEGE, FIRST_BIG_SKILL } from "../protocol";
import type { SkillOwner } from "./SkillOwner";

export const PILLS_PER_STAR = 10;
/** The grade is 1 before any exp. */
const fromGradeOne: TrackCurve = {
  ...gradeCurves,
  // Shifts the curve by one to match: grade 3 here begins at the exp that the plain curve asks for
  // grade 2.
  needExp: (track, grade) => gradeCurves.needExp(track, grade - 1),
};

export const bigGradeRow = (): UpgradeTemp | undefined => rowOf(SkillTrack.BigGrade, FIRST_BIG_SKILL);
export const bigSkillRow = (sonType: number): UpgradeTemp | undefined => rowOf(SkillTrack.BigStar, sonType);
export const bigPillRow = (): UpgradeTemp | undefined => rowOf(SkillTrack.BigPill, 1);

/**
 * The slot is the index into the privilege rows, counted from 0, so their order decides which row
 * opens which slot.
 */
export function bigSlotCondition(slot: number): PrivilegeTemp | undefined {
  return PrivilegeTempCate.instance.getTempByMasAndSonType(BIG_SLOT_PRIVILEGE, 1)[slot];
}

/** The big skills: a grade that all share, the stars of each, their pills and their fight slots. */
export class BigSkillRules {
  constructor(private readonly owner: SkillOwner) {}

  /**
   * Looked up at every use, so a record that the state replaces is picked up without further work.
   */
  private get record() {
    return this.owner.state.records.big;
  }

  getBigSkillCurrGp(): number {
    return this.record.exp;
  }

  /** It begins at 1. */
  getBigSkillCurrGrade(): number {
    const track = bigGradeRow();
    // The curve counts from 0 and the shown grade from 1: exp that reaches curve grade 4 gives
    // grade 5, but never more than `maxgrade`. Without a row the grade is 1.
    return track ? Math.min(track.maxgrade, gradeAtExp(track, this.record.exp) + 1) : 1;
  }

  /** What the grade has been fed, and what it takes in all; nothing at the top. */
  progress(): { exp: number; span: number } | undefined {
    const track = bigGradeRow();
    const grade = this.getBigSkillCurrGrade();
    if (!track || grade >= track.maxgrade) return undefined;
    // The total exp at which the present grade began. If that is 100, the next grade begins at 250
    // and the exp is 130, the result is 30 of 150.
    const from = gradeCurves.needExp(track, grade - 1);
    return { exp: this.record.exp - from, span: gradeCurves.needExp(track, grade) - from };
  }

  /** What one feeding takes: no more than the next grade still needs. */
  foodCost(): GoodsAmount | undefined {
    const track = bigGradeRow();
    if (!track) return undefined;
    // At the top `foodToNextGrade` is 0, and so is the count.
    const count = Math.min(this.foodToNextGrade(), gradeCurves.addStageCost(track, this.getBigSkillCurrGrade()));
    return { tid: costOf(track).tid, count };
  }

  /** One feeding, or all that the next grade still takes. */
  feed(oneKey: boolean): Verdict {
    const portion = this.foodCost();
    if (!portion) return NO_SUCH_THING;
    // Comes before the clamp, so that a top grade is refused and not priced at 0 items.
    if (!this.progress()) return AT_THE_TOP;
    const { tid, count } = portion;
    // With a portion of 5 and 20 needed, holding 7 feeds 7 and holding 50 feeds 20. Holding 2
    // still asks for 5, so the price exceeds what is held.
    const all = clamp(this.owner.countOf(tid), count, this.foodToNextGrade());
    return priced({ tid, count: oneKey ? all : count }, this.owner.countOf);
  }

  reachesNextGrade(): boolean {
    const track = bigGradeRow();
    // The top has to be ruled out first: there 0 items are needed, and any stock would seem
    // enough.
    if (!track || !this.progress()) return false;
    return this.owner.countOf(costOf(track).tid) >= this.foodToNextGrade();
  }

  private foodToNextGrade(): number {
    const { span, exp } = this.progress() ?? { span: 0, exp: 0 };
    // Rounds up, as a part of an item cannot be fed: if an item gave 10 exp, a gap of 25 would
    // take 3.
    return Math.ceil((span - exp) / EXP_PER_ITEM);
  }

  star(sonType: number): Verdict {
    const row = bigSkillRow(sonType);
    if (!row) return NO_SUCH_THING;
    // The price that follows is the row's own and does not grow with the stars.
    if (this.owner.state.getBigSkillCurrStar(sonType) >= row.maxgrade) return refused("skill100");
    return priced(costOf(row), this.owner.countOf);
  }

  getStarSwalllow(): number {
    return this.record.pills;
  }

  getMaxPill(): number {
    // The stars of all big skills count together: 2 on one and 3 on another allow 10 * 5 = 50
    // pills.
    return PILLS_PER_STAR * sum(Object.values(this.record.stars).map((star) => star ?? 0));
  }

  takePills(): Verdict {
    const row = bigPillRow();
    // With 50 allowed and 42 taken, there is room for 8 more. At 0 or below the pills are refused,
    // however many are held.
    const room = this.getMaxPill() - this.record.pills;
    if (!row) return NO_SUCH_THING;
    return room > 0 ? asManyAsFit(costOf(row).tid, room, this.owner.countOf) : refused("pinion32");
  }

  /** By slot, the big skill in it, or an `InlaySlot`. */
  getUseBigSkills(): number[] {
    // A slot whose condition is not met reads as locked, whatever the record holds for it.
    return this.record.slots.map((held, slot) =>
      isRowReached(bigSlotCondition(slot), this.owner.test) ? held : InlaySlot.Locked,
    );
  }

  place(slot: number, sonType: number): Verdict {
    // A slot outside the list counts as locked. One that is already filled is not refused, so a
    // skill may be placed over another.
    if ((this.getUseBigSkills()[slot] ?? InlaySlot.Locked) === InlaySlot.Locked) return refused("skill_slot_locked");
    return this.owner.state.getBigSkillCurrStar(sonType) > 0 ? allowed() : refused("skill_choose_big");
  }

  /** The activated first, by their stars, then the others by their order. */
  datasSort(): UpgradeTemp[] {
    const starOf = ({ sonType }: UpgradeTemp) => this.owner.state.getBigSkillCurrStar(sonType);
    return rowsOf(SkillTrack.BigStar).sort((a, b) => starOf(b) - starOf(a) || a.sonType - b.sonType);
  }

  gradeAttrs(): MaybeAttrs {
    const track = bigGradeRow();
    // `fromGradeOne` must go along, because the grade passed here counts from 1 while the plain
    // curve counts from 0.
    return track && gradeCurves.calcAttr(track, this.getBigSkillCurrGrade(), this.record.exp, fromGradeOne);
  }

  /**
   * Another star than the present one can be passed, to learn what the skill gives there.
   */
  starAttrs(sonType: number, star = this.owner.state.getBigSkillCurrStar(sonType)): MaybeAttrs {
    return firstOf(bigSkillRow(sonType)?.attrid, star);
  }

  attrs(): MaybeAttrs[] {
    // Covers every big skill of the config, not just the activated ones.
    const stars = rowsOf(SkillTrack.BigStar).map(({ sonType }) => this.starAttrs(sonType));
    return [this.gradeAttrs(), ...stars, this.pillAttrs()];
  }

  pillAttrs(): MaybeAttrs {
    // Undefined until the first pill is taken, so whoever adds up `attrs` has to accept gaps.
    return this.record.pills > 0 ? pillAttrs(bigPillRow(), this.record.pills) : undefined;
  }
}
