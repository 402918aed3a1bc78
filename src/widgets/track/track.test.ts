import { expect, test } from "vitest";
import { filledHeight } from "./filledHeight";

test.each([
  [[10, 20, 30], 0, 0, 0],
  [[10, 20, 30], 10, 0, 50],
  [[10, 20, 30], 15, 0, 100],
  [[10, 20, 30], 20, 0, 150],
  [[10, 20, 30], 30, 0, 300],
  [[10, 20, 40], 35, 0, 225],
  // A later step begins half-way between its first goal and that of the step before.
  [[40, 50, 60], 30, 25, 16.67],
  [[10, 10, 20], 10, 0, 150],
  [[], 5, 0, 0],
])("with the goals %j the bar stands at %d as the nodes do", (goals, value, before, filled) => {
  expect(filledHeight(goals, value, 300, before)).toBeCloseTo(filled, 1);
});
