/*
 * Checks that reseeding replays the sequence and that `int` includes both bounds.
 */
import { expect, test } from "vitest";
import { Random } from "./random";

test("a seed repeats its sequence, and whole numbers reach both ends of their range", () => {
  const random = new Random(7);
  const draw = () => Array.from({ length: 100 }, () => random.int(-1, 2));
  const first = draw();
  random.seed(7);
  expect(draw()).toEqual(first);
  // The fixed seed makes this repeatable, not a matter of luck.
  expect(new Set(first)).toEqual(new Set([-1, 0, 1, 2]));
});
