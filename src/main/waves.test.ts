/*
 * Checks the globs of both waves against one glob over all features.
 */
import { expect, it } from "vitest";
import { firstWave } from "./firstWave";
import { importSecondWave } from "./secondWave";

it("starts every feature in one of the two waves", async () => {
  const all = import.meta.glob("../**/feature.ts", { eager: true, import: "default" });
  const started = [...firstWave, ...(await importSecondWave())];

  // The length exposes a feature that both waves start, which the sets below would hide.
  expect(started).toHaveLength(Object.keys(all).length);
  expect(new Set(started)).toEqual(new Set(Object.values(all)));
});
