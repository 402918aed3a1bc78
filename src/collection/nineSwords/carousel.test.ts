/*
 * Pins the step times: eight steps without a start take 1400 ms, and a start at the goal gives
 * none.
 */
import { expect, it } from "vitest";
import { stepTimes } from "./carousel";

it("travels slowly at both ends, and from a given sword on at an even pace", () => {
  expect(stepTimes(undefined, 0)).toEqual([]);
  expect(stepTimes(undefined, 8)).toEqual([250, 200, 150, 100, 100, 150, 200, 250]);
  expect(stepTimes(2, 3)).toEqual([300]);
  expect(stepTimes(0, 3)).toEqual([300, 200, 200]);
  expect(stepTimes(3, 3)).toEqual([]);
});
