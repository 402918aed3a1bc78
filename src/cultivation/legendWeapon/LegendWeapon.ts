/*
 * Reckons what a legend weapon has and may do next, from four records and a function that counts
 * held goods. Its parts interlock: activation opens the rest, experience raises the grade, the
 * step limits the grade, and only a grade at that limit lets the step rise. Methods that return a
 * Verdict judge and price an action, but neither take goods nor change the records. Only rate
 * writes, storing the powers that getTotalCap and getWeaponSoulCardCapByStype read, so after a
 * change these stay behind until it has run.
 */
import { firstOf, powerOf } from "@/advance/shared/rules/cardAttrs";
import { GRADES_PER_STEP } from "@/advance/shared/rules/curves";
import { costOf, numbersOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import {
  AT_THE_TOP,
  allowed,
  asManyAsFit,
  type CountOf,
  lacking,
  NO_SUCH_THING,
  priced,
  refused,
  type Verdict,
} from "@/advance/shared/rules/Verdict";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { sumOf } from "@/core/utils/lists";
import {
  type LegendGradeRecord,
  type LegendMainRecord,
  type LegendSoulRecord,
  type LegendStepRecord,
  LegendTrack,
} from "./protocol";

const DEFAULT_EXP_UNIT = 100;
const DEFAULT_STEP_COST = 5;
const UNAFFORDABLE = 99_999;
const STEPS_PER_LOOK = 2;
const OWNED_SOUL_WEIGHT = 500;

export interface LegendRecords {
  lwMainInfo: LegendMainRecord;
  lwGradeInfo: LegendGradeRecord;
  lwStepInfo: LegendStepRecord;
  weaponSoulInfo: LegendSoulRecord;
}

/**
 * Builds new objects on each call, because rate writes into them and two weapons must not share
 * them. Empty records read as not activated, grade 0 and step 1.
 */
export const emptyLegendRecords = (): LegendRecords => ({
  lwMainInfo: { ic: 0 },
  lwGradeInfo: {},
  lwStepInfo: {},
  weaponSoulInfo: {},
});

/**
 * The weapon, its grade and its step each use row 1 of their track, which is also the 1 in keys
 * such as grd_1 and exp_1.
 */
export const weaponRow = (): UpgradeTemp | undefined => rowOf(LegendTrack.Weapon, 1);
export const weaponGradeRow = (): UpgradeTemp | undefined => rowOf(LegendTrack.Grade, 1);
export const weaponStepRow = (): UpgradeTemp | undefined => rowOf(LegendTrack.Step, 1);
/**
 * Goods that are unknown or have no p1 give 0, which the feeding below skips.
 */
const expOf = (tid: number): number => TemplateManager.getGoodsTempsById(tid)?.p1 ?? 0;

/** A player's legend weapon: its activation, grade, steps and souls, and what each can do next. */
export class LegendWeapon {
  constructor(
    readonly records: LegendRecords,
    private readonly countOf: CountOf,
  ) {}

  getCurGrade(): number {
    return this.records.lwGradeInfo.grd_1 ?? 0;
  }

  getCurStep(): number {
    // Starts at 1, not 0: the grade limit is a multiple of the step, and at 0 the first grade
    // could never be reached.
    return this.records.lwStepInfo.grd_1 ?? 1;
  }

  getCurExp(): number {
    return this.records.lwGradeInfo.exp_1 ?? 0;
  }

  /** Empty until the player has named it. */
  getWeaponName(): string {
    return this.records.lwMainInfo.name ?? "";
  }

  getWeaponActPro(): number {
    // Progress towards activation, apart from the exp_1 of the grade record that getCurExp reads.
    return this.records.lwMainInfo.exp_1 ?? 0;
  }

  getWeaponSoulGrade(soul: number): number {
    return this.records.weaponSoulInfo[`grd_${soul}`] ?? 0;
  }

  getWeaponSoulCardCapByStype(soul: number): number {
    return this.records.weaponSoulInfo[`acgrd_${soul}`] ?? 0;
  }

  isActWeapon(): boolean {
    return (this.records.lwMainInfo.grd_1 ?? 0) > 0;
  }

  getWeaponAvatarIndex(): number {
    return this.records.lwMainInfo.umk ?? 1;
  }

  getTotalCap(): number {
    return sumOf(Object.values(this.records), ({ cap = 0 }) => cap);
  }

  // The grade

  /** The experience, from grade 0, at which a grade begins. Ten grades make a band, which costs twice the last. */
  getNeedExp(grade: number): number {
    if (grade === 0) return 0;
    const unit = Number(weaponGradeRow()?.fp) || DEFAULT_EXP_UNIT;
    const band = bandOf(grade);
    // In units: grade 1 begins at 1 and grade 10 at 10. Grade 11 is in band 1, so (10 + 11 - 10) *
    // 2 - 10 gives 12, and grade 20 gives 30. Subtracting the ten at the end makes the bands join
    // without a jump.
    return unit * ((GRADES_PER_STEP + grade - GRADES_PER_STEP * band) * 2 ** band - GRADES_PER_STEP);
  }

  getGradeAttrRate(grade: number): number {
    const band = bandOf(grade);
    const base = 2 * GRADES_PER_STEP;
    // The same shape with a gentler growth: each grade adds 1 in the first band, 1.5 in the second
    // and 2.25 in the third. Grade 10 gives 10 and grade 11 gives 11.5.
    return (base + grade - GRADES_PER_STEP * band) * 1.5 ** band - base;
  }

  /** The items that it is fed, from the smallest. */
  getAllUpCostVec(): number[] {
    return numbersOf(weaponGradeRow()?.cost);
  }

  /** The grade that the experience amounts to; the step limits it. */
  reachedGrade(): number {
    // At step 3 the grade stops at 30, or at maxgrade if that is lower. Experience beyond it is
    // not lost, but counts once the step has risen.
    const top = Math.min(weaponGradeRow()?.maxgrade ?? 0, GRADES_PER_STEP * this.getCurStep());
    let grade = this.getCurGrade();
    // Climbs from the recorded grade, so one large feeding can bring several grades and the result
    // is never below the present one.
    while (grade < top && this.getCurExp() >= this.getNeedExp(grade + 1)) grade++;
    return grade;
  }

  /** The held items that bring the next grade, the largest first, or as much of it as they can. */
  itemsForNextGrade(): GoodsAmount[] {
    // Experience is a running total, not set back at each grade. With a unit of 100 and 1050
    // gathered at grade 10, grade 11 begins at 1200 and 150 are needed.
    let need = this.getNeedExp(this.getCurGrade() + 1) - this.getCurExp();
    const chosen: GoodsAmount[] = [];
    for (const tid of this.getAllUpCostVec().reverse()) {
      const exp = expOf(tid);
      // Rounded up, so the last item may overshoot. If 250 are needed and two items of 100 are
      // held, both are taken, and the 50 left ask for five items of 10.
      const count = exp > 0 && need > 0 ? Math.min(Math.ceil(need / exp), this.countOf(tid)) : 0;
      if (count === 0) continue;
      chosen.push({ tid, count });
      need -= count * exp;
    }
    return chosen;
  }

  /** Whether the held items cover the next grade. */
  reachesNextGrade(): boolean {
    const held = sumOf(this.getAllUpCostVec(), (tid) => expOf(tid) * this.countOf(tid));
    return this.canGrow().ok && held >= this.getNeedExp(this.getCurGrade() + 1) - this.getCurExp();
  }

  /** Feeds one item, or without one all that the next grade takes. */
  feed(tid?: number): Verdict {
    const open = this.canGrow();
    if (!open.ok) return open;
    if (tid !== undefined) {
      // One item is priced whatever the next grade still needs, but only if the weapon lists it as
      // food.
      return this.getAllUpCostVec().includes(tid) ? priced({ tid, count: 1 }, this.countOf) : NO_SUCH_THING;
    }
    const items = this.itemsForNextGrade();
    const [first] = this.getAllUpCostVec();
    // With nothing to feed, the verdict names the smallest item as the one that is lacking.
    return items.length > 0 || first === undefined ? allowed(...items) : lacking({ tid: first, count: 1 });
  }

  // The step

  /** The same for every step. */
  getBreakNeedCost(_step: number): number {
    const row = weaponStepRow();
    // A missing row gives a price out of reach rather than a free step; a row without a usable fp
    // costs the default.
    return row ? Number(row.fp) || DEFAULT_STEP_COST : UNAFFORDABLE;
  }

  /** Whether the grade waits for the next step. */
  isAtStepEnd(): boolean {
    // At maxgrade there is nothing left to wait for, so this is false even when the limit is met.
    return this.getCurGrade() < (weaponGradeRow()?.maxgrade ?? 0) && this.getCurGrade() >= this.gradeLimit();
  }

  breakThrough(): Verdict {
    const row = weaponStepRow();
    if (!row || !this.isActWeapon()) return NO_SUCH_THING;
    if (!this.isAtStepEnd()) return refused("legendweapon_grade_first", this.gradeLimit());
    // The row's cost supplies only the item; the count comes from getBreakNeedCost.
    return priced({ tid: costOf(row).tid, count: this.getBreakNeedCost(this.getCurStep()) }, this.countOf);
  }

  // Activation, name, look and souls

  activate(): Verdict {
    const row = weaponRow();
    if (!row || this.isActWeapon()) return NO_SUCH_THING;
    const { tid, count } = costOf(row);
    // Activation can be paid in parts: of a cost of 30 with 12 already paid in, 18 remain.
    return asManyAsFit(tid, count - this.getWeaponActPro(), this.countOf);
  }

  /** Its appearances are the goods that stand for them; every second step brings the next. */
  looks(): { tid: number; step: number }[] {
    // The first comes with step 1, the second with step 3 and the third with step 5.
    return numbersOf(weaponRow()?.cost2).map((tid, index) => ({ tid, step: 1 + STEPS_PER_LOOK * index }));
  }

  wear(index: number): Verdict {
    // The index counts from one, so 0 finds no look and is turned down.
    const look = this.looks()[index - 1];
    if (!look || !this.isActWeapon()) return NO_SUCH_THING;
    return this.getCurStep() >= look.step ? allowed() : refused("legendweapon_look_locked", look.step);
  }

  soulCost(row: UpgradeTemp): GoodsAmount {
    // The price rises with every second grade: 1 at grades 0 and 1, 2 at grades 2 and 3, 3 at
    // grade 4.
    return { tid: costOf(row).tid, count: 1 + Math.floor(this.getWeaponSoulGrade(row.sonType) / 2) };
  }

  soul(sonType: number): Verdict {
    const row = rowOf(LegendTrack.Soul, sonType);
    if (!row || !this.isActWeapon()) return NO_SUCH_THING;
    if (this.getWeaponSoulGrade(sonType) >= row.maxgrade) return AT_THE_TOP;
    return priced(this.soulCost(row), this.countOf);
  }

  /** Of every soul, by son type. */
  soulGrades(): Record<number, number> {
    return Object.fromEntries(
      rowsOf(LegendTrack.Soul).map(({ sonType }) => [sonType, this.getWeaponSoulGrade(sonType)]),
    );
  }

  /** The owned souls first, then by their order. */
  readonly labSort = (a: UpgradeTemp, b: UpgradeTemp): number => {
    // Between two owned or two unowned souls the weights cancel out to 0, and the sort field
    // decides.
    const weightOf = ({ sonType }: UpgradeTemp) => (this.getWeaponSoulGrade(sonType) > 0 ? OWNED_SOUL_WEIGHT : 0);
    return weightOf(b) - weightOf(a) || (a.sort ?? 0) - (b.sort ?? 0);
  };

  /** A soul's grade does not raise its god force. */
  getWeaponSoulGodForce(): number {
    const owned = rowsOf(LegendTrack.Soul).filter(({ sonType }) => this.getWeaponSoulGrade(sonType) > 0);
    return sumOf(owned, ({ attrid }) => firstOf(attrid)?.god_force ?? 0);
  }

  // Attributes

  mainAttrs(): MaybeAttrs {
    return this.isActWeapon() ? firstOf(weaponRow()?.attrid) : undefined;
  }

  gradeAttrs(grade = this.getCurGrade()): MaybeAttrs {
    return grade > 0 ? firstOf(weaponGradeRow()?.attrid, this.getGradeAttrRate(grade)) : undefined;
  }

  stepAttrs(step = this.getCurStep()): MaybeAttrs {
    // Step 1 is where every weapon starts, so the factor is one less than the step: 0 at step 1, 2
    // at step 3.
    return firstOf(weaponStepRow()?.attrid, step - 1);
  }

  soulAttrs(soul: number, grade = this.getWeaponSoulGrade(soul)): MaybeAttrs {
    const attrid = rowOf(LegendTrack.Soul, soul)?.attrid;
    const attrs = firstOf(attrid, grade);
    // The grade has scaled every attribute, so god force is put back to its unscaled value, in
    // line with getWeaponSoulGodForce.
    return attrs && { ...attrs, god_force: firstOf(attrid)?.god_force };
  }

  soulsAttrs(): MaybeAttrs[] {
    return rowsOf(LegendTrack.Soul).map(({ sonType }) => this.soulAttrs(sonType));
  }

  attrs(): MaybeAttrs[] {
    // Entries may be undefined, such as the main attributes before activation, so whoever adds
    // them up must allow for that.
    return [this.mainAttrs(), this.gradeAttrs(), this.stepAttrs(), ...this.soulsAttrs()];
  }

  /** Works out the powers that the records tell. */
  rate(): void {
    // These are the very objects handed to the constructor, so their holder sees the new powers as
    // well.
    const { lwMainInfo, lwGradeInfo, lwStepInfo, weaponSoulInfo } = this.records;
    lwMainInfo.cap = powerOf(this.mainAttrs());
    lwGradeInfo.cap = powerOf(this.gradeAttrs());
    lwStepInfo.cap = powerOf(this.stepAttrs());
    weaponSoulInfo.cap = sumOf(this.soulsAttrs(), powerOf);
    for (const { sonType } of rowsOf(LegendTrack.Soul)) {
      // Kept for each soul beside the sum, under the key that getWeaponSoulCardCapByStype reads.
      weaponSoulInfo[`acgrd_${sonType}`] = powerOf(this.soulAttrs(sonType));
    }
  }

  private canGrow(): Verdict {
    if (!this.isActWeapon()) return NO_SUCH_THING;
    if (this.getCurGrade() >= (weaponGradeRow()?.maxgrade ?? 0)) return AT_THE_TOP;
    // The player is sent to the step first; breakThrough sends the other way while the grade is
    // below the limit.
    return this.isAtStepEnd() ? refused("legendweapon_step_first") : allowed();
  }

  private gradeLimit(): number {
    return GRADES_PER_STEP * this.getCurStep();
  }
}

/**
 * Counting from grade - 1 keeps the last grade of a band inside it: 1 to 10 give 0, and 11 to 20
 * give 1.
 */
const bandOf = (grade: number): number => Math.floor((grade - 1) / GRADES_PER_STEP);
