/*
 * Checks the limits of `ZhenFaState` against the loaded tables: when a grade or a break is due,
 * and where resonance begins.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it } from "vitest";
import { resonanceLevels, ZhenFaState } from "./ZhenFaState";

// Has to finish before the next lines, since `resonanceLevels` reads the configuration.
await startTestApp();

/**
 * Ample goods, so that grade and step decide the verdicts.
 */
const plenty = () => 10_000;
const [first = 0] = resonanceLevels();

// Small steps are the grade less 8 per step: 12 − 8 = 4, and 72 − 64 = 8. At the top 80 − 72 is 8
// again, but no break is left.
it.each([
  ["between breaks", { gr_1: 12, st_1: 1 }, { small: 4, grade: true, break: false, complete: false }],
  ["at a break", { gr_1: 16, st_1: 1 }, { small: 8, grade: false, break: true, complete: false }],
  ["at the last break", { gr_1: 72, st_1: 8 }, { small: 8, grade: false, break: true, complete: false }],
  ["at the top", { gr_1: 80, st_1: 9 }, { small: 8, grade: false, break: false, complete: true }],
])("knows what is due %s", (_name, info, due) => {
  const state = new ZhenFaState(info, () => 0);
  expect({
    small: state.getSmallStepByStype(1),
    grade: state.gradeVerdict(1, plenty).ok,
    break: state.breakVerdict(1, plenty).ok,
    complete: state.isComplete(1),
  }).toEqual(due);
});

it("resonates from the very power that a level asks for", () => {
  // One placed card makes the formation's power equal to the stub's number.
  const resonance = (power: number) => new ZhenFaState({ ho_1_1: 7 }, () => power).resonanceOf(1);
  expect([resonance(first - 1), resonance(first)]).toEqual([0, 1]);
});
