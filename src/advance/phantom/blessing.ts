import { PreviewTempCate } from "@/core/config/PreviewTempCate";
import { TemplateManager } from "@/core/config/TemplateManager";
import { parseGoodsList } from "@/core/goods/goodsList";
import { ComConst } from "@/core/utils/ComConst";
import { sequence } from "@/core/utils/lists";
import { TaskType } from "@/guide/task/protocol";
import { taskRows } from "@/guide/task/rules";
import { PhantomType } from "./protocol";

export const STEPS_PER_PAGE = 10;

/** Where the steps of a page stand, from the first one. */
export const STEP_PLACES = [
  [270, 305],
  [148, 295],
  [43, 279],
  [30, 181],
  [148, 163],
  [266, 202],
  [381, 161],
  [334, 66],
  [200, 64],
  [55, 66],
] as const;

export interface BlessStep {
  /** The score at which it is passed. */
  threshold: number;
  /** A goods text. */
  reward: string;
}

/** A step counts from 0. Its threshold is the third field of its preview key. */
export function blessStep(index: number): BlessStep | undefined {
  const [key] = PreviewTempCate.getKeysByMasTypeAndSubType(PhantomType.blessStep, index + 1) ?? [];
  const reward = key && TemplateManager.getPreviewByKey(key);
  return key && reward ? { reward, threshold: Number(key.split(ComConst.SPL5)[2]) || 0 } : undefined;
}

export function blessStepCount(): number {
  let count = 0;
  while (blessStep(count)) count++;
  return count;
}

/** Whether the blessing still brings these goods to whoever has passed so many steps. Its tasks come again each day. */
export function isBlessingGift(tid: number, passed: number): boolean {
  const steps = sequence(Math.max(0, blessStepCount() - passed), passed);
  const rewards = [...steps.map(blessStep), ...taskRows(TaskType.PhantomBless)].map((source) => source?.reward);
  return rewards.some((reward) => parseGoodsList(reward).some((gift) => gift.tid === tid));
}

/** The first step that a score does not pass. */
export function blessIndexAt(score: number): number {
  let index = 0;
  for (let step = blessStep(0); step && score >= step.threshold; step = blessStep(index)) index++;
  return index;
}
