import { Registry } from "@/core/features/Registry";

/** What those who have hurt a boss roll for. */
export interface RollTerms {
  /** The preview key of the prize. */
  prize(): string | undefined;
  /** The percentages of the boss's life at which they roll, the highest first. Without them, once it has fallen. */
  marks?(): readonly number[];
}

/** By scene type. */
export const luckyRolls = new Registry<number, RollTerms>("lucky rolls");

/** The value for a step from 0; beyond the list, its last. */
export const markAt = (marks: readonly number[], step: number): number | undefined =>
  marks[Math.min(marks.length - 1, Math.max(0, step))];
