import type { Table } from "@/core/config/Tables";
import { singleton } from "@/core/utils/singleton";

export interface SuitTemp {
  tid: number;
  type: number;
  name: string;
  /** The goods that the last stage gives. */
  p1: number;
  /** The attribute records of the stages before it. */
  p3: number;
  p4: number;
  p5: number;
  p6: number;
  /** Above 9: the turn-ups needed. 3: the suit carries the super-VIP line. */
  p8?: number;
  /** The piece for each equipment part, from `item1` to `item10`. */
  [piece: `item${number}`]: number | undefined;
}

declare module "@/core/config/Tables" {
  interface Tables {
    suittemp: SuitTemp;
  }
}

export const SuitType = { Gather: 1, Shikigami: 2 } as const;

/** The index of the suit table. */
export class SuitTempCate {
  private table: Table<"suittemp"> = {};
  private byType: Record<number, Record<number, SuitTemp>> = {};

  static get instance(): SuitTempCate {
    return singleton(SuitTempCate);
  }

  setup(table: Table<"suittemp"> | undefined): void {
    if (!table) return;
    this.table = table;
    this.byType = {};
    for (const row of Object.values(table)) this.byType[row.type] = { ...this.byType[row.type], [row.tid]: row };
  }

  getAllTempByType(type: number): Record<number, SuitTemp> | undefined {
    return this.byType[type];
  }

  getSuitTempByTid(tid: number): SuitTemp | undefined {
    return this.table[tid];
  }
}
