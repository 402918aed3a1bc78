import { type Cancel, ticker } from "../time/ticker";

const FIRST_WAIT_MS = 2000;
const LONGEST_WAIT_MS = 30_000;

/** Calls back when a load that has failed so many times in a row is worth another try. */
export function retryLater(failures: number, retry: () => void): Cancel {
  return ticker.after(Math.min(FIRST_WAIT_MS * 2 ** (failures - 1), LONGEST_WAIT_MS), retry);
}
