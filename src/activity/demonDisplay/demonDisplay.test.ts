/*
 * Checks the plain arithmetic behind the screens: the day of an edition, the next step of a monkey
 * and the numbering of defence nodes. The upgrade rows are made by hand, so no table or game state
 * has to be loaded.
 */
import { expect, it } from "vitest";
import type { UpgradeTemp } from "@/core/config/rows";
import { defenceAt, heldNodes } from "./defence/rules";
import { monkeyStep } from "./growth/rules";
import { GrowthOp } from "./protocol";
import { dayOfEdition } from "./rules";

const DAY = 86_400;

it("begins a new day at midnight, not a second later", () => {
  expect([0, DAY - 1, DAY, 2 * DAY].map((now) => dayOfEdition(0, now))).toEqual([1, 1, 2, 3]);
});

const monkey = (maxgrade: number) => ({ maxgrade, cost: "7,5", cost2: "8" }) as UpgradeTemp;

it.each([
  ["a new monkey is activated", 250, undefined, GrowthOp.Activate],
  ["a grade before the star", 250, [99, 1], GrowthOp.Grade],
  ["the star as soon as it is due", 250, [100, 1], GrowthOp.Star],
  ["grades go on after the fifth star", 300, [299, 5], GrowthOp.Grade],
  ["no sixth star", 300, [300, 5], undefined],
] as const)("%s", (_case, maxgrade, state, op) => {
  // The 0, 0 only lets the tuple unpack. Below, a missing state still reaches monkeyStep as
  // undefined, which is what asks for activation.
  const [grade, star] = state ?? [0, 0];
  expect(monkeyStep(monkey(maxgrade), state && { grade, star })?.op).toBe(op);
});

it("asks for the star's own cost alone", () => {
  // The second star costs 20 * 2 food and 30 * 2 points. The 11 food of a grade at 100 is not
  // added.
  expect(monkeyStep(monkey(250), { grade: 100, star: 1 })?.cost.map(({ count }) => count)).toEqual([40, 60]);
});

it("numbers the nodes of the defence by chapter, and reads the number again", () => {
  const held = [0, 1, 6, 7, 18];
  expect(held.map((nodes) => defenceAt(nodes, 18))).toEqual([
    { c: 1, r: 0 },
    { c: 1, r: 1001 },
    { c: 2, r: 1006 },
    { c: 2, r: 2001 },
    { c: 3, r: 3006 },
  ]);
  expect(held.map((nodes) => heldNodes(defenceAt(nodes, 18).r))).toEqual(held);
});
