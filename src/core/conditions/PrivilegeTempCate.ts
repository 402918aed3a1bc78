import { atOnce } from "@/engine/time/inSlices";
import { rowByRow } from "../config/rowByRow";
import type { PrivilegeTemp } from "../config/rows";
import type { Table } from "../config/Tables";
import { appendTo, sumOf } from "../utils/lists";
import { singleton } from "../utils/singleton";
import { checkReachByCondType } from "./addCondition";
import { type ConditionTest, isReachByNumber, isRowReached } from "./rules";

/**
 * The privilege rows by family, in the order of their ids (`App.privilegetemp`). The sums are those of the client's
 * player unless they are given another `test`.
 */
export class PrivilegeTempCate {
  private table: Table<"privilegetemp"> = {};
  private byMasterType = new Map<number, PrivilegeTemp[]>();

  static get instance(): PrivilegeTempCate {
    return singleton(PrivilegeTempCate);
  }

  setup(table: Table<"privilegetemp"> | undefined): void {
    atOnce(this.read(table));
  }

  /** The former index holds until the new one is whole. */
  *read(table: Table<"privilegetemp"> = {}): Generator<void> {
    const byMasterType = new Map<number, PrivilegeTemp[]>();
    yield* rowByRow(Object.values(table), (row) => appendTo(byMasterType, row.masterType, row));
    this.table = table;
    this.byMasterType = byMasterType;
  }

  getTempById(id: number): PrivilegeTemp | undefined {
    return this.table[id];
  }

  getMasTypeTempByMas(masterType: number): readonly PrivilegeTemp[] | undefined {
    return this.byMasterType.get(masterType);
  }

  getTempByMasAndSonType(masterType: number, sonType: number): PrivilegeTemp[] {
    return this.getMasTypeTempByMas(masterType)?.filter((row) => row.sonType === sonType) ?? [];
  }

  getAllSontype(masterType: number): number[] | undefined {
    const rows = this.getMasTypeTempByMas(masterType);
    return rows && [...new Set(rows.map((row) => row.sonType))];
  }

  getTotalReward(masterType: number, sonType: number, test: ConditionTest = checkReachByCondType): number {
    return sumRewards(this.getTempByMasAndSonType(masterType, sonType), (row) => isRowReached(row, test));
  }

  getTotalRewardByMas(masterType: number, test: ConditionTest = checkReachByCondType): number {
    return sumRewards(this.getMasTypeTempByMas(masterType) ?? [], (row) => isRowReached(row, test));
  }

  getTotalRewardByMasAndSubAndVal(masterType: number, sonType: number, progress: number): number {
    return sumRewards(this.getTempByMasAndSonType(masterType, sonType), (row) => isReachByNumber(row, progress));
  }
}

function sumRewards(rows: readonly PrivilegeTemp[], counts: (row: PrivilegeTemp) => boolean): number {
  return sumOf(rows.filter(counts), (row) => row.reward ?? 0);
}
