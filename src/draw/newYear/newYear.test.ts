/*
 * Checks the fill of both reward bars at, between and beyond their thresholds.
 */
import { expect, it } from "vitest";
import { drawBar, killBar } from "./rules";

const BOXES = [10, 25, 40];

it("fills the draws' bar in three stretches, and never beyond its end", () => {
  // For 25 draws, 23 + 15 / 30 * 69 = 57.5, rounded down to 57; killBar keeps such halves.
  expect([0, 5, 10, 25, 40, 50, 60].map((draws) => drawBar(draws, BOXES))).toEqual([0, 11, 23, 57, 92, 100, 100]);
  expect([9, 10, 99].map((draws) => drawBar(draws, [10, 10]))).toEqual([20, 100, 100]);
  expect(drawBar(5, [])).toBe(0);
});

it("fills the hunter's bar up to the last tier", () => {
  expect([1, 2, 8, 14, 20].map((kills) => killBar(kills, [2, 8, 14]))).toEqual([7, 15, 57.5, 100, 100]);
  expect([1, 2].map((kills) => killBar(kills, [2]))).toEqual([7, 100]);
});
