/*
 * Indexes the privilege rows by id, by family and by son type within a family, and adds up the
 * rewards of those that are reached. `read` builds the indexes in steps and `setup` runs it
 * through in one go. Lookups find nothing before the first load, and the sums work on top of the
 * lookups.
 */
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
  /** Within each family. Whether something is open is asked all the time, and that family is the largest. */
  private bySonType = new Map<number, Map<number, PrivilegeTemp[]>>();

  static get instance(): PrivilegeTempCate {
    return singleton(PrivilegeTempCate);
  }

  /**
   * Without a table, the default in `read` applies and all three indexes end up empty.
   */
  setup(table: Table<"privilegetemp"> | undefined): void {
    atOnce(this.read(table));
  }

  /** The former index holds until the new one is whole. */
  *read(table: Table<"privilegetemp"> = {}): Generator<void> {
    // The maps are built aside because other code may run between the steps and still needs
    // complete answers.
    const byMasterType = new Map<number, PrivilegeTemp[]>();
    const bySonType: typeof this.bySonType = new Map();
    // Integer keys of an object come in ascending order, which is what puts each list in the order
    // of its ids.
    yield* rowByRow(Object.values(table), (row) => {
      appendTo(byMasterType, row.masterType, row);
      const family = bySonType.get(row.masterType) ?? new Map<number, PrivilegeTemp[]>();
      appendTo(family, row.sonType, row);
      bySonType.set(row.masterType, family);
    });
    // No yield may come between these assignments, or a lookup could meet the new table with an
    // old index.
    this.table = table;
    this.byMasterType = byMasterType;
    this.bySonType = bySonType;
  }

  getTempById(id: number): PrivilegeTemp | undefined {
    return this.table[id];
  }

  /**
   * An unknown family gives undefined here, whereas `getTempByMasAndSonType` gives an empty list.
   */
  getMasTypeTempByMas(masterType: number): readonly PrivilegeTemp[] | undefined {
    return this.byMasterType.get(masterType);
  }

  getTempByMasAndSonType(masterType: number, sonType: number): readonly PrivilegeTemp[] {
    return this.bySonType.get(masterType)?.get(sonType) ?? [];
  }

  /**
   * Son types come without duplicates, in the order in which their first rows were read.
   */
  getAllSontype(masterType: number): number[] | undefined {
    const family = this.bySonType.get(masterType);
    return family && [...family.keys()];
  }

  getTotalReward(masterType: number, sonType: number, test: ConditionTest = checkReachByCondType): number {
    return sumRewards(this.getTempByMasAndSonType(masterType, sonType), (row) => isRowReached(row, test));
  }

  getTotalRewardByMas(masterType: number, test: ConditionTest = checkReachByCondType): number {
    return sumRewards(this.getMasTypeTempByMas(masterType) ?? [], (row) => isRowReached(row, test));
  }

  /**
   * Tests each row against the given number, not against the player's own values as the other sums
   * do by default.
   */
  getTotalRewardByMasAndSubAndVal(masterType: number, sonType: number, progress: number): number {
    return sumRewards(this.getTempByMasAndSonType(masterType, sonType), (row) => isReachByNumber(row, progress));
  }
}

/**
 * A row without a reward counts as 0: reached rows with 5, none and 10 give 15.
 */
function sumRewards(rows: readonly PrivilegeTemp[], counts: (row: PrivilegeTemp) => boolean): number {
  return sumOf(rows.filter(counts), (row) => row.reward ?? 0);
}
