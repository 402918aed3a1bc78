import { gradeCurves } from "@/advance/shared/rules/curves";
import { costOf, numberGroupsOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import {
  AT_THE_TOP,
  allowed,
  type CountOf,
  lacking,
  NO_SUCH_THING,
  priced,
  refused,
  type Verdict,
} from "@/advance/shared/rules/Verdict";
import { type MaybeAttrs, scaleAttrs } from "@/core/attributes/attributeMath";
import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { sumOf } from "@/core/utils/lists";
import { PERCENT } from "@/core/utils/shares";
import { grownAttrs, totalPower } from "../growth/state/grownAttrs";
import { ZhenFaType, zhenFaKey } from "./protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The power of the placed cards at which each level of resonance begins. */
    GOD_WILL_TACTICAL_RESONANCE: number[];
  }
}
ConfigManager.instance.define("GOD_WILL_TACTICAL_RESONANCE", asNumbers);

/** The upgrades between two breaks. */
export const SMALL_STEPS = 8;
const BONUS_SCALE = 10;

export const resonanceLevels = (): readonly number[] =>
  ConfigManager.instance.getDataByName(ConfigConst.GOD_WILL_TACTICAL_RESONANCE) ?? [];

/** What a step adds to a formation's own attributes, in per cent. */
export const stepBonus = (formation: number, step: number): number =>
  (Number(rowOf(ZhenFaType.Step, formation)?.p2 ?? 0) * step) / BONUS_SCALE;

/** What the level of resonance adds to the ones before; its records are cumulative. */
export const resonanceAttrs = (formation: number, level: number): MaybeAttrs =>
  level > 0
    ? TemplateManager.getAttriTempsById((rowOf(ZhenFaType.Formation, formation)?.attrid ?? 0) + level)
    : undefined;

/** Reads the formations' records. It is pure: the client and the sandbox each tell it the power of a card. */
export class ZhenFaState {
  constructor(
    readonly zhenfaInfo: Record<string, number>,
    private readonly powerOfCard: (card: number) => number,
  ) {}

  formations(): UpgradeTemp[] {
    return rowsOf(ZhenFaType.Formation);
  }

  /** Those that the player raises. The others are complete by nature. */
  raisedFormations(): UpgradeTemp[] {
    return this.formations().filter(({ hide }) => !hide);
  }

  getZhenFaGrade(formation: number): number {
    return this.zhenfaInfo[zhenFaKey.grade(formation)] ?? 0;
  }

  getZhenFaStep(formation: number): number {
    return this.zhenfaInfo[zhenFaKey.step(formation)] ?? 0;
  }

  /** The upgrades since the last break; at eight the next one is due. */
  getSmallStepByStype(formation: number): number {
    return this.getZhenFaGrade(formation) - SMALL_STEPS * this.getZhenFaStep(formation);
  }

  /** 0 for an empty place. */
  getSkgmStypeBySlot(formation: number, place: number): number {
    return this.zhenfaInfo[zhenFaKey.card(formation, place)] ?? 0;
  }

  /** All places, each with the step that opens it. */
  placesOf(formation: number): { place: number; step: number }[] {
    return numberGroupsOf(rowOf(ZhenFaType.Step, formation)?.p5).map(([place = 0, step = 0]) => ({ place, step }));
  }

  /** The open places. */
  getSlotList(formation: number): number[] {
    const reached = this.getZhenFaStep(formation);
    return this.placesOf(formation).flatMap(({ place, step }) => (step <= reached ? place : []));
  }

  getFightList(formation: number): number[] {
    return this.placesOf(formation).flatMap(({ place }) => this.getSkgmStypeBySlot(formation, place) || []);
  }

  /** The power of the cards that stand in a formation. */
  getZhenFaFightCap(formation: number): number {
    return sumOf(this.getFightList(formation), this.powerOfCard);
  }

  resonanceOf(formation: number): number {
    const power = this.getZhenFaFightCap(formation);
    return resonanceLevels().filter((threshold) => power >= threshold).length;
  }

  // What can be done

  gradeCost(formation: number): GoodsAmount | undefined {
    const row = rowOf(ZhenFaType.Grade, formation);
    const next = this.getZhenFaGrade(formation) + 1;
    return row && { tid: costOf(row).tid, count: gradeCurves.calNGodSuitUgCost(row, next) };
  }

  breakCost(formation: number): GoodsAmount | undefined {
    const row = rowOf(ZhenFaType.Step, formation);
    return row && { tid: costOf(row).tid, count: gradeCurves.calZhenfaBreakCost(row, this.getZhenFaStep(formation)) };
  }

  isBreakDue(formation: number): boolean {
    const last = rowOf(ZhenFaType.Step, formation)?.maxgrade ?? 0;
    return this.getSmallStepByStype(formation) >= SMALL_STEPS && this.getZhenFaStep(formation) < last;
  }

  isComplete(formation: number): boolean {
    const top = rowOf(ZhenFaType.Grade, formation)?.maxgrade ?? 0;
    return this.getZhenFaGrade(formation) >= top && !this.isBreakDue(formation);
  }

  gradeVerdict(formation: number, countOf: CountOf): Verdict {
    const cost = this.gradeCost(formation);
    if (!cost) return NO_SUCH_THING;
    if (this.isComplete(formation)) return AT_THE_TOP;
    return this.isBreakDue(formation) ? refused("zhenfa_break_due") : priced(cost, countOf);
  }

  /** A break takes the items of a grade and its own. */
  breakVerdict(formation: number, countOf: CountOf): Verdict {
    const costs = [this.gradeCost(formation), this.breakCost(formation)].flatMap((cost) => cost ?? []);
    if (costs.length < 2) return NO_SUCH_THING;
    if (!this.isBreakDue(formation)) return refused("zhenfa_break_early");
    const short = costs.find(({ tid, count }) => countOf(tid) < count);
    return short ? lacking({ tid: short.tid, count: short.count - countOf(short.tid) }) : allowed(...costs);
  }

  // What it gives

  /** A formation's own attributes at a grade and a step. */
  gradeAttrs(
    formation: number,
    grade = this.getZhenFaGrade(formation),
    step = this.getZhenFaStep(formation),
  ): MaybeAttrs {
    const attrs = grownAttrs(rowOf(ZhenFaType.Grade, formation)?.attrid, grade);
    return attrs && scaleAttrs(attrs, 1 + stepBonus(formation, step) / PERCENT);
  }

  attrsOf(formation: number): MaybeAttrs[] {
    return [this.gradeAttrs(formation), resonanceAttrs(formation, this.resonanceOf(formation))];
  }

  getCapByStype(formation: number): number {
    return totalPower(this.attrsOf(formation));
  }
}
