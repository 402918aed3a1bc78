/*
 * Checks when a camp's next floor can be swept and which floor is shown, on a camp of 3 floors
 * with guard powers for two.
 */
import { expect, it } from "vitest";
import { TemplateManager } from "@/core/config/TemplateManager";
import { canSweepFloor, floorShown } from "./rules";

const camp = { tid: 1, type: 1, mapid: 1, name: "", sp2: 3, sp3: 5, attrid: 100 };

it("sweeps a floor by power or by VIP grade, and none after the last", () => {
  TemplateManager.setup({ attrtemp: { 100: { attrcap: 500 }, 101: { attrcap: 800 } } }, {});
  const sweeper = { svip: 0, power: 1000, rate: 800 };
  // At 800 per mille a power of 1000 counts as 800, just enough for the 800 of floor 2; 999 counts
  // as 799.2 and fails.
  expect([0, 1, 2].map((cleared) => canSweepFloor(camp, cleared, sweeper))).toEqual([true, true, false]);
  expect(canSweepFloor(camp, 1, { ...sweeper, power: 999 })).toBe(false);
  expect(canSweepFloor(camp, 0, { ...sweeper, rate: 0 })).toBe(false);
  expect([2, 3].map((cleared) => canSweepFloor(camp, cleared, { svip: 5, power: 0, rate: 0 }))).toEqual([true, false]);
  expect([0, 2, 3].map((cleared) => floorShown(camp, cleared))).toEqual([1, 3, 3]);
});
