/*
 * Checks the floor rules against powers worked out by hand and against loaded game data: when a
 * sweep is offered, what power a floor asks for, how a bonus adds up over a climb, and what a
 * guard keeps of a boss.
 */
import { prize, whetstones } from "@sandbox/content/guide/daily/prizes";
import { loadGameData } from "@tests/unit/loadGameData";
import { beforeAll, expect, it } from "vitest";
import { type BossTemp, bossAttributes } from "@/battle/room/rules";
import { sequence, sumOf } from "@/core/utils/lists";
import { canKnockOut, floorPower, floorRewards, guardOf, raisedFloorRewards, sweepPanel } from "./rules";

beforeAll(loadGameData);

/**
 * The power starts at 1000 and doubles per floor up to the bend at 30. Beyond it, 1000 * 5 is
 * tripled per floor, so floor 31 asks for 15,000.
 */
const camp = { sp6: "1000,2,3,5" };
const reached = { reached: true };

it.each([
  ["a camp without end, below the bend", { best: 10, next: 11, top: -1 }, reached, { canSweep: false }],
  ["a run that is behind the best one", { best: 12, next: 1, top: 100 }, reached, { canSweep: true }],
  ["the top", { best: 100, next: 1, top: 100 }, reached, { canSweep: true, needed: undefined }],
  ["past the bend", { best: 30, next: 31, top: 100 }, reached, { needed: 15_000 }],
  ["past the bend without end", { best: 30, next: 31, top: -1 }, reached, { needed: 15_000 }],
  ["just before the bend", { best: 29, next: 30, top: 100 }, reached, { needed: undefined }],
  ["no privilege", { best: 25, next: 1, top: 100 }, { reached: false }, { canSweep: false, showsPrivilege: true }],
])("offers a sweep, and names the power that is needed: %s", (_case, floors, privilege, panel) => {
  // Only the fields that a row names are compared, so each row states just what its case is about.
  expect(sweepPanel(camp, floors, privilege)).toMatchObject(panel);
});

it("asks for more with every floor, and lets the strong knock one out", () => {
  expect([1, 2, 31, 32].map((floor) => floorPower(camp, floor))).toEqual([1000, 2000, 15_000, 45_000]);
  // Half of the power counts here: 999 comes to 499.5, just short of 500.
  expect([999, 1000].map((power) => canKnockOut(power, 500, 500))).toEqual([false, true]);
  expect(canKnockOut(1000, 0, 0)).toBe(false);
});

it("raises a climb's yield by the whole bonus, though most floors give only a few pieces", () => {
  const batch = { sp1: prize(whetstones(3)) };
  const climbOf = (rewards: typeof floorRewards) =>
    sumOf(
      sequence(20, 1).flatMap((floor) => rewards(batch, floor)),
      ({ count }) => count,
    );
  // A rate of 100 per mille is a tenth. Whole pieces still shift the ratio a little, hence the
  // loose comparison.
  const raised = climbOf((camp, floor) => raisedFloorRewards(camp, floor, 100));
  expect(raised / climbOf(floorRewards)).toBeCloseTo(1.1, 1);
});

it("lends a floor the looks of a chapter's boss, but not its greatness", () => {
  // Of these two, one looks like a great boss.
  const [great, plain] = [50, 51].map((floor) => bossAttributes({ ...(guardOf(floor) as BossTemp), chapter: 20 }));
  // With the chapter made equal, a life or attack scale left on one guard would show up as a
  // difference.
  expect(great).toEqual(plain);
  expect(guardOf(50)?.godForce).toBeUndefined();
});
