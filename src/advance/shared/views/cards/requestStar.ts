import type { UpgradeTemp } from "@/core/config/rows";
import { ticker } from "@/engine";

/** Longer than an answer takes, but for a lost link. */
const ANSWER_MS = 2000;

let last: { row: UpgradeTemp; star: number; sentAt: number } | undefined;

/**
 * Whether the star after this one has been asked for and is yet to come. A second tap would buy the star after that, and the
 * server would take substitutes for it that the player was never asked about.
 */
export function isStarAwaited(row: UpgradeTemp, star: number): boolean {
  return last?.row === row && last.star === star && ticker.now - last.sentAt < ANSWER_MS;
}

export function requestStar(row: UpgradeTemp, star: number, send: () => void): void {
  if (isStarAwaited(row, star)) return;
  last = { row, star, sentAt: ticker.now };
  send();
}
