import { type CardState, MAIN_TRACK } from "@/advance/shared/rules/CardState";
import { gradeAtExp, gradeCurves } from "@/advance/shared/rules/curves";
import { costOf, numbersOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import {
  AT_THE_TOP,
  allowed,
  type CountOf,
  lacking,
  priced,
  refused,
  type Verdict,
} from "@/advance/shared/rules/Verdict";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { type GoodsAmount, parseGoodsList } from "@/core/goods/goodsList";
import { sumOf } from "@/core/utils/lists";
import { FireType } from "./protocol";

/** What the track waits for: exp, a step up, or nothing any more. */
export type FirePhase = "exp" | "step" | "top";

export function expOf(fuel: readonly GoodsAmount[]): number {
  return sumOf(fuel, ({ tid, count }) => count * expPerItem(tid));
}

function expPerItem(tid: number): number {
  return Number(TemplateManager.getGoodsTempsById(tid)?.p1 ?? 0);
}

/** The rules of the fire's track: it burns several kinds of fuel, and each step caps its grade until the next is bought. */
export class FireTrack {
  constructor(
    private readonly state: CardState,
    private readonly countOf: CountOf,
  ) {}

  get phase(): FirePhase {
    if (this.state.getGrade() < this.gradeLimit) return "exp";
    return this.state.getStep() < (this.stepRow?.maxgrade ?? 0) ? "step" : "top";
  }

  /** The kinds of fuel, from the poorest: the track's `cost`, then the list in its `cost2`. */
  getAllUpCostVec(): number[] {
    const row = this.state.trackRow();
    return row ? [costOf(row).tid, ...numbersOf(row.cost2)] : [];
  }

  /** Burns, kind after kind, what the next grade still takes. Unless told, the richest fuel goes first. */
  feed(tids: readonly number[] = this.getAllUpCostVec().reverse()): Verdict {
    if (this.phase !== "exp") return this.phase === "top" ? AT_THE_TOP : refused("fire_5");
    const kinds = this.getAllUpCostVec();
    const fuel: GoodsAmount[] = [];
    for (const tid of new Set(tids)) {
      const exp = kinds.includes(tid) ? expPerItem(tid) : 0;
      const count = exp && Math.min(this.countOf(tid), Math.ceil((this.missingExp - expOf(fuel)) / exp));
      if (count > 0) fuel.push({ tid, count });
    }
    return fuel.length > 0 ? allowed(...fuel) : lacking();
  }

  reachesNextGrade(): boolean {
    const verdict = this.feed();
    return verdict.ok && expOf(verdict.cost) >= this.missingExp;
  }

  stepCost(): GoodsAmount[] {
    return parseGoodsList(this.stepRow?.cost);
  }

  stepUp(): Verdict {
    if (this.phase !== "step") return this.phase === "top" ? AT_THE_TOP : refused("fire_step_early", this.gradeLimit);
    const cost = this.stepCost();
    return cost.map((goods) => priced(goods, this.countOf)).find(({ ok }) => !ok) ?? allowed(...cost);
  }

  /** The grade that a total of exp gives at this step. Exp beyond the cap is kept for the next one. */
  gradeAt(exp: number): number {
    const row = this.state.trackRow();
    return row ? Math.min(this.gradeLimit, gradeAtExp(row, exp)) : 0;
  }

  /** A fire that has not been lit is working on its first step. */
  private get stepRow(): UpgradeTemp | undefined {
    return rowOf(FireType.step, MAIN_TRACK, Math.max(1, this.state.getStep()));
  }

  private get gradeLimit(): number {
    return Math.min(Number(this.stepRow?.p1 ?? 0), this.state.trackRow()?.maxgrade ?? 0);
  }

  private get missingExp(): number {
    const { state } = this;
    const row = state.trackRow();
    return row ? gradeCurves.needExp(row, state.getGrade() + 1) - state.getGradeExp() : 0;
  }
}
