/*
 * Checks that a companion is drawn at the scale asked for, or 1, times 0.6 for the large kinds:
 * kind 5 at scale 2 gives 1.2.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it, vi } from "vitest";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { FigureBattleView } from "./FigureBattleView";
import { miniCompanion } from "./MiniSkgmBattleItem";

await startTestApp();

it.each([
  [1, undefined, 1],
  [6, undefined, 0.6],
  [5, 2, 1.2],
])("draws a companion of kind %d with the scale %s at %d", (p1, scale, drawn) => {
  // Without a row `setData` would return before it sets the scale.
  vi.spyOn(UpgradeTempCate, "getTempByParams").mockReturnValue({ tid: 1, masType: 1, sonType: 1, maxgrade: 1, p1 });
  const companion = miniCompanion();
  companion.setData({ mtype: 1, stype: 1, scale });
  expect(companion.children.find((child) => child instanceof FigureBattleView)?.scale).toBe(drawn);
});
