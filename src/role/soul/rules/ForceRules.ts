/*
 * Works out what a soul's force has reached and what can be done with it next. The record holds
 * total exp, learned skills and pills taken; the grade is derived from the exp, and it in turn
 * decides skills, pill room, packs and attributes. `feed`, `learn` and `takePills` only judge a
 * step and give its price, without changing the record. Each push replaces the whole force record,
 * so it is read through the owner every time and must not be kept in a field.
 */
import { levelAttrs } from "@/advance/shared/rules/cardAttrs";
import { gradeAtExp, gradeCurves } from "@/advance/shared/rules/curves";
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
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { type MaybeAttrs, sumAttrs } from "@/core/attributes/attributeMath";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { AttributeTemp, GiftPackTemp, UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { PER_MILLE } from "@/core/utils/shares";
import { FORCE_PACK_TYPE, PILL_KINDS, type PillKind, SoulType } from "../protocol";
import { configuredAt, meetsUnlockRow, type SoulOwner } from "./SoulOwner";

/** Of each kind. */
const PILLS_PER_GRADE = 2;

/** The way to the next grade. One item gives one exp. */
export interface ForceProgress {
  /**
   * Gained since the current grade began, not the total that the record holds.
   */
  exp: number;
  /**
   * The exp between the start of this grade and the start of the next.
   */
  span: number;
  /** What one step takes. */
  step: GoodsAmount;
  /** The items that reach the next grade, which are never fewer than a step. */
  toNextGrade: number;
}

/**
 * Kinds count from 1 and the configured list from 0, so kind 3 reads entry 2.
 */
export const pillOf = (kind: PillKind): number => configuredAt("SOUL_FORCE_PILLS", kind - 1);

/** A soul's skills, in the order in which its force opens them. */
export function skillsOf(soul: number): UpgradeTemp[] {
  // `filter` makes a new array, so the sort leaves the list from `rowsOf` untouched.
  return rowsOf(SoulType.skill)
    .filter(({ p2 }) => Number(p2) === soul)
    .sort((a, b) => Number(a.p3) - Number(b.p3));
}

export const packsOf = (soul: number): readonly GiftPackTemp[] =>
  IndulgenceGiftCate.instance.getTempByMasAndsontype(FORCE_PACK_TYPE, soul);

/** The force of each soul, with the skills and the pills that it opens, by soul number. */
export class ForceRules {
  constructor(private readonly owner: SoulOwner) {}

  /**
   * The same unlock row serves the body of this number, which can also count as unlocked by its
   * stars.
   */
  isActivated(soul: number): boolean {
    return meetsUnlockRow(this.owner, soul);
  }

  getGradeExp(soul: number): number {
    return this.owner.record.force.exp[soul] ?? 0;
  }

  /**
   * A soul without a force row has grade 0, just like one that has not been fed enough.
   */
  getSoulPowerGrade(soul: number): number {
    const track = rowOf(SoulType.force, soul);
    return track ? gradeAtExp(track, this.getGradeExp(soul)) : 0;
  }

  getSoulSkillGrade(sonType: number): number {
    return this.owner.record.force.skills[sonType] ?? 0;
  }

  getSoulForcePillNum(soul: number, kind: PillKind): number {
    return this.owner.record.force.pills[soul]?.[kind] ?? 0;
  }

  /**
   * For each kind separately: grade 3 has room for 6 of every kind, and grade 0 for none.
   */
  pillRoom(soul: number): number {
    return this.getSoulPowerGrade(soul) * PILLS_PER_GRADE;
  }

  /** Nothing at the top grade. */
  progress(soul: number): ForceProgress | undefined {
    const track = rowOf(SoulType.force, soul);
    const grade = this.getSoulPowerGrade(soul);
    // The lines below look up `grade + 1`, so the top grade has to leave here.
    if (!track || grade >= track.maxgrade) return undefined;
    const from = gradeCurves.needExp(track, grade);
    const span = gradeCurves.needExp(track, grade + 1) - from;
    // Say grade 2 starts at 100 exp and grade 3 at 250. A total of 180 gives a span of 150 and an
    // exp of 80, with 70 still to go.
    const exp = this.getGradeExp(soul) - from;
    const step = { tid: costOf(track).tid, count: gradeCurves.addStageCost2(track, grade + 1) };
    // With those 70 to go, a step of 20 items leaves 70, but a step of 100 raises it to 100.
    return { exp, span, step, toNextGrade: Math.max(step.count, span - exp) };
  }

  reachesNextGrade(soul: number): boolean {
    const progress = this.progress(soul);
    return progress !== undefined && this.owner.countOf(progress.step.tid) >= progress.toNextGrade;
  }

  /**
   * A pack without `p1` asks for grade 0 and is therefore earned from the start.
   */
  hasEarned({ sontype: soul, p1: grade = 0 }: GiftPackTemp): boolean {
    return this.getSoulPowerGrade(soul) >= grade;
  }

  trackAttrs(soul: number, grade = this.getSoulPowerGrade(soul)): MaybeAttrs {
    const track = rowOf(SoulType.force, soul);
    // Grade 0 gives no attributes, and neither does a row without an `attrid`; `attrs` passes the
    // undefined on to the sum.
    if (!track?.attrid || grade === 0) return undefined;
    return AttributeUtil.getAttrTempByAttrId(track.attrid + 1, gradeCurves.calCpAttr(track, grade) / PER_MILLE);
  }

  attrs(soul: number): AttributeTemp {
    const skills = skillsOf(soul).map((skill) => levelAttrs(skill, this.getSoulSkillGrade(skill.sonType)));
    // The number of pills taken goes in where `trackAttrs` passes its share.
    const pills = PILL_KINDS.map((kind) =>
      AttributeUtil.getAttrTempByAttrId(
        TemplateManager.getGoodsTempsById(pillOf(kind))?.p1,
        this.getSoulForcePillNum(soul, kind),
      ),
    );
    return sumAttrs([this.trackAttrs(soul), ...skills, ...pills]);
  }

  /** One step, or by one key as far towards the next grade as the items go. */
  feed(soul: number, oneKey: boolean): Verdict {
    if (!this.isActivated(soul)) return refused("soul31");
    const progress = this.progress(soul);
    if (!progress) return AT_THE_TOP;
    const { step, toNextGrade } = progress;
    const verdict = priced(step, this.owner.countOf);
    // One key still needs a full step in the bag; if that is lacking, the refusal stands.
    if (!verdict.ok || !oneKey) return verdict;
    // Not rounded to whole steps: with a step of 20 and 70 to go, 50 held items are all spent,
    // while of 90 only 70 are.
    return allowed({ tid: step.tid, count: Math.min(toNextGrade, this.owner.countOf(step.tid)) });
  }

  learn(sonType: number): Verdict {
    const skill = rowOf(SoulType.skill, sonType);
    // A skill is learned once, so any grade above 0 ends it.
    if (!skill || this.getSoulSkillGrade(sonType) > 0) return NO_SUCH_THING;
    return this.getSoulPowerGrade(Number(skill.p2)) >= Number(skill.p3) ? allowed() : refused("revelry09");
  }

  /** As many as are held and have room. */
  takePills(soul: number, kind: PillKind): Verdict {
    // At grade 3 with 4 taken, 2 more fit. At grade 0 there is no room, so the answer is that of a
    // full soul, however many pills are held.
    const room = this.pillRoom(soul) - this.getSoulForcePillNum(soul, kind);
    if (room <= 0) return refused("soul_pills_full");
    return asManyAsFit(pillOf(kind), room, this.owner.countOf);
  }
}
