/*
 * Builds the rows of `upgradetemp` for an item that grows by grades, and numbers them by system,
 * item and grade.
 */
import type { UpgradeTemp } from "@/core/config/rows";
import { GRADES_PER_ITEM } from "@/core/config/UpgradeTemplate";

const SON_TYPES_PER_SYSTEM = 1000;

type Track = Pick<UpgradeTemp, "masType" | "sonType" | "maxgrade">;

export function upgradeId(masType: number, sonType: number, grade: number): number {
  // The ids stay unique only while `sonType` is below 1000 and `grade` below `GRADES_PER_ITEM`;
  // beyond that they run into the next item's.
  return (masType * SON_TYPES_PER_SYSTEM + sonType) * GRADES_PER_ITEM + grade;
}

/** The rows of `upgradetemp` for one item, from grade 1 to its top grade. */
export function upgradeTrack(track: Track, columns: (grade: number) => Partial<UpgradeTemp>): UpgradeTemp[] {
  // `columns` is spread last, so what it returns for a grade wins over the track's own fields.
  return Array.from({ length: track.maxgrade }, (_, index) => ({
    ...track,
    tid: upgradeId(track.masType, track.sonType, index + 1),
    ...columns(index + 1),
  }));
}
