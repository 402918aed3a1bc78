/*
 * Checks the settling hours around a period's end and the order in which step awards open up.
 */
import { expect, it } from "vitest";
import { DAY_SECONDS } from "@/core/time/units";
import { ClaimState } from "@/widgets/kit/claimState";
import { awardState, isSettlingAt, settledAt } from "./rules";

it("settles in the first and the last hour of a period, and before its end is known", () => {
  const end = 100 * DAY_SECONDS;
  const isSettling = (left: number) => isSettlingAt(end, end - left, 3);
  // A period of 3 days has 259200 seconds, so 255600 left means that its first hour is just over;
  // both limits already count as open.
  expect([3599, 3600, 255_600, 255_601].map(isSettling)).toEqual([true, false, false, true]);
  expect(isSettlingAt(0, end, 3)).toBe(true);
  expect([60, 255_660].map((left) => settledAt(end, end - left, 3) - end)).toEqual([3600, -255_600]);
});

it("pays the awards of passed steps one after the other", () => {
  const { Claimable, Claimed, Unreached } = ClaimState;
  expect([1, 2, 3, 4, 5].map((award) => awardState(award, 4, 2))).toEqual([
    Claimed,
    Claimed,
    Claimable,
    Unreached,
    Unreached,
  ]);
  expect(awardState(3, 2, 2)).toBe(Unreached);
});
