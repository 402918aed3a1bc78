/*
 * Checks that progress is capped at the goal, and that missing fields mean 0 done of 1.
 */
import { expect, it } from "vitest";
import { challengeProgress } from "./rules";

it.each([
  { task: { p1: 3, p2: 10 }, done: 3, rest: 7 },
  { task: { p1: 12, p2: 10 }, done: 10, rest: 0 },
  { task: { p1: 1 }, done: 1, rest: 0 },
  { task: {}, done: 0, rest: 1 },
])("leaves $rest steps to the boss of $task", ({ task, done, rest }) => {
  expect(challengeProgress(task)).toMatchObject({ done, rest });
});
