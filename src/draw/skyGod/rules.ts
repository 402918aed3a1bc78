import type { ConditionTest } from "@/core/conditions/rules";
import { TemplateManager } from "@/core/config/TemplateManager";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { PER_MILLE_IN_PERCENT } from "@/core/utils/shares";
import { type DrawCost, parseCosts } from "@/draw/shared/prices";
import type { DrawPool } from "@/draw/shared/prizes";

/** One of the great prizes that the player may choose from. */
export interface SkyGodChoice extends GoodsAmount {
  id: number;
  condition: Condition | undefined;
}

interface Condition {
  type: number;
  value: number;
}

/** The configuration values of a step: entries joined by "|", fields by ",". */
function rowsOf(name: string, step: number): string[][] {
  const text = TemplateManager.getConfigText(`skygod_${name}_${step}`);
  return text ? text.split("|").map((entry) => entry.split(",")) : [];
}

export const skyGodChoices = (step: number): SkyGodChoice[] =>
  rowsOf("lottery", step).map((row) => {
    const [tid = 0, count = 0, type = 0, value = 0, id = 0] = row.map(Number);
    return { tid, count, id, condition: type ? { type, value } : undefined };
  });

export const isOffered = ({ condition }: SkyGodChoice, reached: ConditionTest): boolean =>
  !condition || reached(condition.type, condition.value);

export const skyGodPools = (step: number): DrawPool[] =>
  rowsOf("pre", step).map(([qua, preId = "", perMille]) => ({
    qua: Number(qua),
    preId,
    prob: Number(perMille) / PER_MILLE_IN_PERCENT,
  }));

/** Some prizes are only for those who have come far enough. */
export function isWinnable(step: number, reached: ConditionTest): (prize: GoodsAmount) => boolean {
  const rows = rowsOf("cond", step).map((row) => row.map(Number));
  return (prize) => {
    const [, , type = 0, value = 0] = rows.find(([tid, count]) => tid === prize.tid && count === prize.count) ?? [];
    return type === 0 || reached(type, value);
  };
}

/** What the goods of a pool are for this player. */
export const winnableGoods = (pool: DrawPool, step: number, reached: ConditionTest): GoodsAmount[] =>
  previewGoods(pool.preId).filter(isWinnable(step, reached));

/** The activity names its prices, whatever the luck table says. */
export const skyGodCost = (costs: string | undefined, draws: number): DrawCost | undefined => parseCosts(costs)[draws];
