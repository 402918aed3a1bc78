/*
 * Checks scuffleTimes at the edges of the opening hours and across the gaps between the two days.
 */
import { expect, it } from "vitest";
import { scuffleTimes } from "./rules";

/**
 * Seconds since midnight: at(20, 30) gives 73,800.
 */
const at = (hours: number, minutes = 0, seconds = 0) => 3600 * hours + 60 * minutes + seconds;

// Ten seconds before opening the answer is 20, because the grace of 10 is added; closing time
// itself still counts as open, with 0 left.
it.each([
  ["Monday, just before it opens", 1, at(19, 59, 50), false, [false, 20]],
  ["Monday, as it opens", 1, at(20), false, [true, 1800]],
  ["Monday, as it closes", 1, at(20, 30), false, [true, 0]],
  ["Monday, after it", 1, at(20, 30, 1), false, [false, 343_799]],
  ["Friday, decided early", 5, at(20, 10), true, [false, at(3, 50) + 172_800 + at(20)]],
  ["Friday morning, with the last one over", 5, at(10), true, [false, at(10) + 10]],
  ["Wednesday", 3, at(10), false, [false, 208_800]],
  ["Sunday", 7, at(23), false, [false, 75_600]],
])("knows on %s whether the scuffle is open, and for how long", (_name, day, second, isOver, times) => {
  expect(scuffleTimes(day, second, isOver)).toEqual(times);
});
