/*
 * Pins down floorProgress on floors of four lines, below, on and above the band's own floor, and
 * timeAgo at the borders between its units.
 */
import { expect, it } from "vitest";
import { positionOf } from "../positions";
import { floorProgress, timeAgo } from "./rules";

it.each([
  { area: 2, floor: 2, layer: positionOf(2, 2, 1), share: 25 },
  { area: 2, floor: 1, layer: positionOf(2, 2, 1), share: 100 },
  { area: 1, floor: 3, layer: positionOf(2, 2, 1), share: 100 },
  { area: 2, floor: 3, layer: positionOf(2, 2, 4), share: 0 },
  { area: 3, floor: 1, layer: positionOf(2, 2, 4), share: 0 },
])("shows $share% of floor $floor of area $area to a band at $layer", ({ area, floor, layer, share }) => {
  expect(floorProgress(area, floor, 4, layer)).toBe(share);
});

it.each([
  [59, [4, 0]],
  [60, [1, 1]],
  [90 * 60, [2, 1]],
  [86_400, [3, 1]],
  [10 * 86_400, [3, 7]],
])("tells of an attack %i seconds ago as %o", (seconds, words) => {
  // Ten days are told as 7, the cap.
  expect(timeAgo(seconds)).toEqual(words);
});
