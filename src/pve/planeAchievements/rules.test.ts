/*
 * Checks trackPage where its result jumps: at the start, within a page, on a fresh page and at the
 * end, where the figure stays on the chosen box.
 */
import { expect, it } from "vitest";
import { trackPage } from "./rules";

it.each([
  ["the start", 0, 25, { page: 0, selected: 0, stands: -1 }],
  ["the middle of a page", 7, 25, { page: 1, selected: 2, stands: 1 }],
  ["a fresh page", 5, 25, { page: 1, selected: 0, stands: -1 }],
  ["the end", 25, 25, { page: 4, selected: 4, stands: 4 }],
  ["the end of a shorter track", 12, 12, { page: 2, selected: 1, stands: 1 }],
])("lays out the track at %s", (_, passed, length, layout) => {
  expect(trackPage(passed, length)).toEqual(layout);
});
