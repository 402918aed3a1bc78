/*
 * Holds the lookups by rebirth grade to a table of expected answers: the stage, its text, the
 * grade at which the next stage begins and the god power.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { beforeAll, expect, it } from "vitest";
import { App } from "@/core/App";
import turnup from "./feature";

beforeAll(async () => {
  await startTestApp(turnup);
});

// Grades 27 and 28 sit on either side of the change from ordinary to peak stages. Grade 99 must
// answer just as 72 does.
it.each([
  { grade: 0, stage: 0, text: "0转", next: 1, godPower: 0 },
  { grade: 1, stage: 1, text: "1转", next: 4, godPower: 0 },
  { grade: 27, stage: 9, text: "9转", next: 28, godPower: 6 },
  { grade: 28, stage: 10, text: "神1转", next: 33, godPower: 7 },
  { grade: 72, stage: 18, text: "神9转", next: undefined, godPower: 15 },
  { grade: 99, stage: 18, text: "神9转", next: undefined, godPower: 15 },
])("places rebirth grade $grade in stage $stage", ({ grade, stage, text, next, godPower }) => {
  expect(App.turnup.getZhuanGrade(grade)).toBe(stage);
  expect(App.turnup.getZhuanDesc(grade)).toBe(text);
  expect(App.turnup.getNextZhuanGrade(grade)).toBe(next);
  expect(App.turnup.getCurShenShiGrade(grade)).toBe(godPower);
});
