import { Registry } from "@/core/features/Registry";

/** By scene type, the percentages of the boss's life at which there is a lucky roll, the highest first. */
export const luckMarks = new Registry<number, () => readonly number[]>("marks of the lucky rolls");

/** The value for a step from 0; beyond the list, its last. */
export const markAt = (marks: readonly number[], step: number): number | undefined =>
  marks[Math.min(marks.length - 1, Math.max(0, step))];
