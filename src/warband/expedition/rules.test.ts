import { expect, it } from "vitest";
import { drawableLayers, pageOf } from "./rules";

it.each([
  // passed, drawn, layers → page, to draw
  [4, 0, 12, 1, 0],
  [5, 0, 12, 1, 5],
  [9, 0, 12, 1, 5],
  [9, 5, 12, 2, 0],
  // The last page has two layers.
  [12, 10, 12, 3, 2],
  [12, 12, 12, 3, 0],
  // In a band that has come less far than the last one.
  [2, 5, 12, 1, 0],
  [5, 7, 12, 2, 0],
])("with %i layers passed and %i drawn of %i, page %i has %i to draw", (ep, el, layers, page, count) => {
  expect([pageOf({ ep, el }, layers).page, drawableLayers({ ep, el }, layers)]).toEqual([page, count]);
});
