/*
 * Checks how `raceOf` picks a race when several run, with stub races whose numbers the test
 * changes between steps. The steps build on each other: races are only ever added, so each later
 * one must take over from those before.
 */
import { expect, test } from "vitest";
import { mergeRaces, RaceKind } from "./raceTypes";
import { raceOf, rankRaces } from "./rankRaces";

const wings = { [RaceKind.GameOpen]: [8], [RaceKind.Soaring]: [2], [RaceKind.Combined]: [152] };
const blade = { [RaceKind.GameOpen]: [3], [RaceKind.Soaring]: [4] };

test("only the first race that runs is marked, and only on the tracks that count in it", () => {
  const running: Partial<Record<RaceKind, number[]>> = {};
  for (const kind of Object.values(RaceKind)) rankRaces.register(kind, { current: () => running[kind], open() {} });
  const marks = () => [wings, blade, mergeRaces([blade, undefined, wings])].map((types) => raceOf(types)?.kind);

  expect(marks()).toEqual([undefined, undefined, undefined]);
  running[RaceKind.GameOpen] = [8];
  expect(marks()).toEqual([RaceKind.GameOpen, undefined, RaceKind.GameOpen]);
  running[RaceKind.Soaring] = [4];
  expect(marks()).toEqual([undefined, RaceKind.Soaring, RaceKind.Soaring]);
  // Wings count as 152 in this race, not 169, so nothing is marked, though the other two still
  // run.
  running[RaceKind.Combined] = [169];
  expect(marks()).toEqual([undefined, undefined, undefined]);
});
