/*
 * Turns the flat upgrade table into a nested index and answers lookups by id, by master type, by
 * son type and by grade. `read` builds the index row by row, taking the grade from the row's id
 * and the other two keys from its columns, and puts table and index in place together at its end.
 * The static lookups all go through the one shared instance, so they find nothing until a table
 * has been read. Appearance cards are first decoded to a master and a son type, then looked up in
 * the same index.
 */
import { Slot } from "@/core/features/Slot";
import { readAvatarCard } from "@/core/goods/avatarCodes";
import { singleton } from "@/core/utils/singleton";
import { atOnce } from "@/engine/time/inSlices";
import { rowByRow } from "./rowByRow";
import type { GoodsTemp, UpgradeTemp } from "./rows";
import type { Table } from "./Tables";
import { UpgradeTemplate } from "./UpgradeTemplate";

export type RowsByGrade = Record<number, UpgradeTemp>;
export type RowsBySonType = Record<number, RowsByGrade>;

/** The player's star grade of a growth item. */
export const starGradeSlot = new Slot<(masType: number, sonType: number) => number>("star grade of a growth item");

const LAST_INDEXED_AVATAR_CODE = 210009;

/** The index of the upgrade table: master type (the growth system), son type (its item), grade. */
export class UpgradeTempCate {
  private table: Table<"upgradetemp"> = {};
  private index: Record<number, RowsBySonType> = {};

  static get instance(): UpgradeTempCate {
    return singleton(UpgradeTempCate);
  }

  /**
   * Runs `read` to its end without pausing. An undefined table counts as an empty one, so it
   * clears the former rows.
   */
  setup(table: Table<"upgradetemp"> | undefined): void {
    atOnce(this.read(table));
  }

  /** The former index holds until the new one is whole. */
  *read(table: Table<"upgradetemp"> = {}): Generator<void> {
    const index: Record<number, RowsBySonType> = {};
    yield* rowByRow(Object.entries(table), ([id, row]) => {
      const grades = gradesOf(index, row);
      // Id 10002 gives grade 2, and so does 30002: the two clash when their master and son types
      // are equal as well.
      const grade = UpgradeTemplate.getGradeByTid(Number(id));
      const taken = grades[grade];
      if (taken) throw new Error(`UpgradeTempCate存在相同key, tid:${id}, ${taken.tid}`);
      grades[grade] = row;
    });
    // No pause lies between these two assignments, so the table and the index that callers see
    // belong to the same read. A duplicate throws before them and leaves both as they were.
    this.table = table;
    this.index = index;
  }

  static getGradeTempByTId(tid: number): UpgradeTemp | undefined {
    return UpgradeTempCate.instance.table[tid];
  }

  static getSubTempByMasType(masType: number): RowsBySonType | undefined {
    return UpgradeTempCate.instance.index[masType];
  }

  static getGradeTempByMasTypeAndSubType(masType: number, sonType: number): RowsByGrade | undefined {
    return UpgradeTempCate.getSubTempByMasType(masType)?.[sonType];
  }

  static getTempByParams(masType: number, sonType: number, grade: number): UpgradeTemp | undefined {
    return UpgradeTempCate.getGradeTempByMasTypeAndSubType(masType, sonType)?.[grade];
  }

  /**
   * The same lookups for callers that hold the instance. They name the class instead of using
   * `this`, so they also work when passed around as bare functions.
   */
  readonly getGradeTempByTId = UpgradeTempCate.getGradeTempByTId;
  readonly getSubTempByMasType = UpgradeTempCate.getSubTempByMasType;
  readonly getGradeTempByMasTypeAndSubType = UpgradeTempCate.getGradeTempByMasTypeAndSubType;
  readonly getTempByParams = UpgradeTempCate.getTempByParams;

  /** The first row of the growth item that an appearance card stands for. */
  static getUpgTempByGoodsTemp(template: GoodsTemp | undefined): UpgradeTemp | undefined {
    const card = readAvatarCard(template);
    // Codes above the limit have no row here, even if their types would match one: 210003 goes on
    // to the lookup, 210021 ends here.
    if (!card || card.code > LAST_INDEXED_AVATAR_CODE) return undefined;
    return UpgradeTempCate.getTempByParams(card.masType, card.sonType, 1);
  }

  /** The player's star grade of the growth item that an appearance card stands for. */
  static getUpgLevelByGoodsTemp(template: GoodsTemp | undefined): number | undefined {
    const card = readAvatarCard(template);
    return card && starGradeSlot.get()?.(template?.masttype ?? 0, card.sonType);
  }
}

/**
 * Creates the levels that are still missing and returns the record inside the index itself, not a
 * copy, so what the caller writes into it lands in the index.
 */
function gradesOf(index: Record<number, RowsBySonType>, { masType, sonType }: UpgradeTemp): RowsByGrade {
  const items = index[masType] ?? {};
  const grades = items[sonType] ?? {};
  index[masType] = items;
  items[sonType] = grades;
  return grades;
}
