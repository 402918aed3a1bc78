import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { getRate } from "./rules/curves";
import { rowOf } from "./rules/upgradeRows";

/** By how many percent the next star raises the rate of the card that a goods stands for; 0 at the top. */
export function getNextCapAddRateById(tid: number): number {
  const { masttype = 0, sontype = 0, p7 } = TemplateManager.getGoodsTempsById(tid) ?? {};
  const star = App.tool.getUpStarGrade(masttype, sontype);
  if (!p7 || star >= (rowOf(masttype, sontype)?.maxgrade ?? 0)) return 0;
  return Math.round(100 * (getRate(masttype, star + 1) - getRate(masttype, star)));
}
