import type { CampTemp } from "@/pve/campaign/camps";

/** What the trial and the camp of an event that comes back in editions read in its model. */
export interface EditionEvent {
  /** The number of the present edition, from 1. */
  readonly currCount: number;
  isEnd(): boolean;
  getAllDemonTaskFinCount(taskType: number): number;
  getCurrCampTemp(edition: number): CampTemp | undefined;
  /** The floors of the edition's camp that have been cleared. */
  getCurrChapter(edition: number): number;
}
