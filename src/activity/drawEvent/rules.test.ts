/*
 * Checks which round `currentRound` picks from open, claimed and absent tasks.
 */
import { expect, it } from "vitest";
import { currentRound } from "./rules";

const task = (round: number, haveGet: number) => ({
  haveGet,
  totalGet: 1,
  // `roundOf` adds the 1 back, so round 2 is held as `p2` 1.
  getConditionInfo: () => ({ p1: 0, p2: round - 1 }),
});

it("stays in a round until all of it is claimed, and in the last one for good", () => {
  expect(currentRound([task(1, 1), task(1, 0), task(2, 1)])).toBe(1);
  expect(currentRound([task(1, 1), task(2, 0), task(3, 0)])).toBe(2);
  expect(currentRound([task(1, 1), task(2, 1), task(3, 1)])).toBe(3);
  expect(currentRound([])).toBe(1);
});
