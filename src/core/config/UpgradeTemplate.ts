import type { UpgradeTemp } from "./rows";
import { TemplateManager } from "./TemplateManager";

/** The ids of one item's rows differ only in their last four digits, the grade. */
export const GRADES_PER_ITEM = 10_000;

const rowOf = (tid: number) => TemplateManager.getRow("upgradetemp", tid);

/** What the id of an upgrade row tells. */
export class UpgradeTemplate {
  static getQualityByTid(tid: number): number {
    return rowOf(tid)?.qua || 1;
  }

  static getMasterTypeByTid(tid: number): number {
    return rowOf(tid)?.masType ?? 0;
  }

  static getSubTypeByTid(tid: number): number {
    return rowOf(tid)?.sonType ?? 0;
  }

  static getGradeByTid(tid: number): number {
    return Math.trunc(tid % GRADES_PER_ITEM);
  }

  static smallToLargeBySort(a: Pick<UpgradeTemp, "sort">, b: Pick<UpgradeTemp, "sort">): number {
    return (a.sort ?? 0) < (b.sort ?? 0) ? -1 : 1;
  }
}
