/*
 * Checks that a single walk, where one is needed, ends within reach.
 */
import { expect, it } from "vitest";
import { MapUtils, type Walker } from "./MapUtils";

it.each([
  [{ x: 100, y: 0 }, false],
  [{ x: 101, y: 0 }, true],
  [{ x: -300, y: 777 }, true],
])("needs at most one walk to reach a foe at %o", (foe, walks) => {
  const unit: Walker = { x: 0, y: 0, data: { atkdis: 100 }, paths: undefined };
  // For the foe at 101 the path ends at x 16, 85 away.
  expect(MapUtils.gotoAtkTar(unit, foe)).toBe(walks);
  expect(MapUtils.calcAttackDis({ ...unit, ...unit.paths?.at(-1) }, foe)).toBe(true);
});
