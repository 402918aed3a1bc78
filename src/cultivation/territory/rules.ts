/** The territory as both sides reckon it. */
import { numbersOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { SkillTemp, UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { ComConst } from "@/core/utils/ComConst";
import { TERRITORY, TERRITORY_TRACK } from "./protocol";

export const territoryRow = (): UpgradeTemp | undefined => rowOf(TERRITORY_TRACK, TERRITORY);

/** The part of a column that belongs to a step; a row may have fewer parts than steps. */
const partOf = (column: UpgradeTemp["p5"], step: number): number[] =>
  numbersOf(column === undefined ? undefined : String(column).split(ComConst.SPL2)[step]);

/** The tasks that lead from a step to the next. */
export const tasksOf = (row: UpgradeTemp | undefined, step: number): number[] =>
  row && step < row.maxgrade ? partOf(row.p5, step) : [];

/** What the next step costs; nothing at the last. */
export function riseCost(row: UpgradeTemp | undefined, step: number): GoodsAmount | undefined {
  const [tid, count = 1] = row && step < row.maxgrade ? partOf(row.cost, step) : [];
  return tid ? { tid, count } : undefined;
}

export const territoryAttrs = (step: number): MaybeAttrs =>
  step > 0 ? AttributeUtil.getAttrByTemp(territoryRow(), step) : undefined;

/** What the land does for its master, who has none of it before the first step. */
export const territorySkill = (step: number): SkillTemp | undefined =>
  TemplateManager.getSkillTempById((territoryRow()?.skillid ?? 0) + Math.max(1, step));

export const modelOf = ({ modulstr = "" }: UpgradeTemp, step: number): string => `${modulstr}${step}`;
