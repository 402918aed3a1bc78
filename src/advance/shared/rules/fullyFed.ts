import type { UpgradeTemp } from "@/core/config/rows";
import { fromTables, TemplateManager } from "@/core/config/TemplateManager";
import { numberGroupsOf } from "./upgradeRows";

/** By goods id, the rows that take it. */
const takers = fromTables(() => {
  const byGoods = new Map<number, UpgradeTemp[]>();
  for (const row of TemplateManager.getRows("upgradetemp")) {
    for (const tid of new Set([row.cost, row.cost2].flatMap((cost) => numberGroupsOf(cost).flat()))) {
      const rows = byGoods.get(tid);
      if (rows) rows.push(row);
      else byGoods.set(tid, [row]);
    }
  }
  return byGoods;
});

export const takersOf = (tid: number): readonly UpgradeTemp[] => takers().get(tid) ?? [];

/** Whether all that takes a goods is at its top. */
export function isFullyFed(tid: number, starOf: (row: UpgradeTemp) => number): boolean {
  const rows = takersOf(tid);
  return rows.length > 0 && rows.every((row) => starOf(row) >= row.maxgrade);
}
