/*
 * Tests `giftWait` with a table of cases in hours, which are turned into seconds for the call.
 */
import { expect, it } from "vitest";
import { type GiftWindow, giftWait } from "./giftWait";

const HOUR = 3600;
const at = (from: number, to: number, claimed = false): GiftWindow => ({ from: from * HOUR, to: to * HOUR, claimed });
const meals = [at(12, 14), at(18, 20)];

// In the claimed last window at 19, the next gift is tomorrow's first: 24 + 12 - 19 = 17 hours. In
// the claimed first window at 13, it is today's second: 18 - 13 = 5.
it.each<[string, GiftWindow[][], number, number | undefined]>([
  ["before the first window", [meals], 10, 2],
  ["in an unclaimed window", [meals], 13, 0],
  ["in a claimed window", [[at(12, 14, true), at(18, 20)]], 13, 5],
  ["in the claimed last window", [[at(12, 14), at(18, 20, true)]], 19, 17],
  ["after the last window", [meals], 21, 15],
  ["the shorter of two activities", [meals, [at(11, 12)]], 10, 1],
  ["a gift to take in either", [[at(9, 11)], meals], 10, 0],
  ["an activity without tiers beside another", [[], meals], 10, 2],
  ["no tiers at all", [[]], 10, undefined],
])("counts down to the next gift: %s", (_, activities, hour, hours) => {
  expect(giftWait(activities, hour * HOUR)).toBe(hours === undefined ? undefined : hours * HOUR);
});
