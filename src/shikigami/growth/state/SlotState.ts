import { getSkgPosUpStepCost1, getSkgPosUpStepCost2 } from "@/advance/formulas/gradeFormulas";
import { gradeCurves } from "@/advance/shared/rules/curves";
import { costOf, numberGroupsOf, rowOf } from "@/advance/shared/rules/upgradeRows";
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
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { clamp } from "@/engine/math";
import { Companions } from "../../model/Companions";
import { SkgmType, type SlotRecord } from "../../model/protocol";
import { cardRow, levelCapOf, talentsOf } from "../../model/rules";
import { grownAttrs } from "./grownAttrs";

/** What a slot gives at a level. */
export const slotAttrs = (slot: UpgradeTemp | undefined, level: number): MaybeAttrs => grownAttrs(slot?.attrid, level);

/** The slots, with their levels, steps and talents. */
export class SlotState extends Companions {
  getShikigamiByType(slot: number): SlotRecord | undefined {
    return this.upgradeInfo[slot];
  }

  /** 0 for a slot that is not activated. */
  getGradeByType(slot: number): number {
    return this.upgradeInfo[slot]?.grade ?? 0;
  }

  getGpByType(slot: number): number {
    return this.upgradeInfo[slot]?.gp ?? 0;
  }

  getMaxGradeByPosStep(step: number, slot: number): number {
    return Math.min(levelCapOf(step), rowOf(SkgmType.Slot, slot)?.maxgrade ?? 0);
  }

  /** One feeding, or with `untilNext` as much of the next level as is held. */
  levelVerdict(slot: number, countOf: CountOf, untilNext = false): Verdict {
    const row = rowOf(SkgmType.Slot, slot);
    const level = this.getGradeByType(slot);
    if (!row) return NO_SUCH_THING;
    if (level === 0) return refused("shikigami02");
    if (level >= row.maxgrade) return AT_THE_TOP;
    if (this.isAtStepCap(slot)) return refused("shikigami_step_due");
    const { tid, count } = this.feedingCost(row);
    return priced({ tid, count: untilNext ? clamp(countOf(tid), count, this.missingFood(row)) : count }, countOf);
  }

  /** What one feeding takes: no more than the next level still needs. */
  feedingCost(row: UpgradeTemp): GoodsAmount {
    const feeding = gradeCurves.addStageCost_skgm(row, Math.max(0, this.getGradeByType(row.sonType) - 1));
    return { tid: costOf(row).tid, count: Math.min(this.missingFood(row), feeding) };
  }

  private missingFood(row: UpgradeTemp): number {
    const { sonType } = row;
    const end = gradeCurves.needExp(row, this.getGradeByType(sonType));
    return gradeCurves.expExchangeGodSoul(end - this.getGpByType(sonType));
  }

  /** The two kinds of item that the next step takes; nothing at the last one. */
  stepCost(slot: number): GoodsAmount[] | undefined {
    const row = rowOf(SkgmType.Step, slot);
    const step = this.getShikigmiStep(slot);
    if (!row || step >= row.maxgrade) return undefined;
    const cap = this.getMaxGradeByPosStep(step, slot);
    const counts = [getSkgPosUpStepCost1(step, row, cap), getSkgPosUpStepCost2(step, row, cap)];
    return numberGroupsOf(row.cost).map(([tid = 0], index) => ({ tid, count: counts[index] ?? 0 }));
  }

  /** Whether the slot has the highest level of its step. */
  isAtStepCap(slot: number): boolean {
    return this.getGradeByType(slot) >= this.getMaxGradeByPosStep(this.getShikigmiStep(slot), slot);
  }

  /** A slot steps up at the highest level of its step. */
  stepVerdict(slot: number, countOf: CountOf): Verdict {
    if (!rowOf(SkgmType.Step, slot)) return NO_SUCH_THING;
    const cost = this.stepCost(slot);
    if (!cost) return refused("store111");
    const cap = this.getMaxGradeByPosStep(this.getShikigmiStep(slot), slot);
    if (!this.isAtStepCap(slot)) return refused("shikigami_step_level", cap);
    const short = cost.find(({ tid, count }) => countOf(tid) < count);
    return short ? lacking({ tid: short.tid, count: short.count - countOf(short.tid) }) : allowed(...cost);
  }

  getTalentStep(talentSon: number): number {
    return this.awakeTalent.talents[talentSon] ?? 0;
  }

  /** The talents of the card in use. */
  getShikigamiTalent(slot: number): UpgradeTemp[] {
    const card = cardRow(this.getUseSubType(slot));
    return card ? talentsOf(card) : [];
  }
}
