/*
 * Checks when a part of the Pojun suit shows a dot for stepping up and for casting. Both tables
 * build a StepSuit on an in-memory owner whose pieces, counts and cleared floors come from the
 * row, then compare a pair of answers: the plain check first, the one with the extra flag second.
 * The app is started before a suit is built, because StepSuit takes its recipes, gates and goods
 * rows from TemplateManager.
 */
import { materialsOf } from "@sandbox/content/role/suits/stepSuits";
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it } from "vitest";
import { BagType } from "@/core/goods/BagType";
import { pieceId } from "@/core/goods/goodsKinds";
import { emptyStepSuit } from "../protocol";
import { POJUN_SUIT } from "./families";
import { StepSuit } from "./StepSuit";

await startTestApp();

/** It opens with the second floor of the first campaign. */
const PART = 2066;
const materials = materialsOf(POJUN_SUIT);

interface Holdings {
  worn?: number;
  spare?: number;
  floors?: number;
  held?: Record<number, number>;
}

function suitWith({ worn = 0, spare = 0, floors = 2, held = {} }: Holdings): StepSuit {
  const piece = (step: number, btype: number) => ({ id: btype, tid: pieceId(PART, step), count: 1, btype, time: 0 });
  // Step 0 yields exactly pieceId(PART, 0), which this filter drops, so worn: 0 stands for an
  // empty part and spare: 0 for no spare.
  const pieces = [piece(worn, POJUN_SUIT.bag), piece(spare, BagType.Equipment)].filter(
    ({ tid }) => tid > pieceId(PART, 0),
  );
  const owner = {
    level: () => 200,
    piecesIn: (bag: number) => pieces.filter(({ btype }) => btype === bag),
    // A count in held wins. Otherwise the pieces of both bags are counted, so spare: 1 makes
    // countOf(pieceId(PART, 1)) return 1.
    countOf: (tid: number) => held[tid] ?? pieces.filter((each) => each.tid === tid).length,
    // The same number answers for whichever campaign is asked.
    floorsOf: () => floors,
  };
  return new StepSuit(POJUN_SUIT, owner, emptyStepSuit());
}

it.each([
  { rule: "an empty part needs its first piece", held: { [materials.step]: 99 }, dots: [false, false] },
  { rule: "which is enough", spare: 1, dots: [true, true] },
  { rule: "but not behind the gate", spare: 1, floors: 1, dots: [false, false] },
  { rule: "a worn piece needs the whole price", worn: 2, held: { [materials.step]: 19 }, dots: [false, false] },
  { rule: "and no more", worn: 2, held: { [materials.step]: 20 }, dots: [true, true] },
  { rule: "a better piece counts only where asked", worn: 2, spare: 3, dots: [false, true] },
  { rule: "the top step has none", worn: 10, held: { [materials.step]: 999 }, dots: [false, false] },
])("the dot of a step: $rule", ({ dots, ...holdings }) => {
  const suit = suitWith(holdings);
  expect([suit.canStep(PART), suit.canStep(PART, true)]).toEqual(dots);
});

it.each([
  { rule: "an empty part has none", grade: 0, held: { [materials.firstCast]: 1 }, dots: [false, false] },
  {
    rule: "the first counts only where asked",
    worn: 1,
    grade: 0,
    held: { [materials.firstCast]: 1 },
    dots: [false, true],
  },
  { rule: "and has a price of its own", worn: 1, grade: 0, held: { [materials.cast]: 99 }, dots: [false, false] },
  {
    rule: "a later one takes the shared material",
    worn: 1,
    grade: 1,
    held: { [materials.cast]: 6 },
    dots: [true, true],
  },
  { rule: "the top grade has none", worn: 1, grade: 20, held: { [materials.cast]: 999 }, dots: [false, false] },
])("the dot of a cast: $rule", ({ grade, dots, ...holdings }) => {
  const { cast } = suitWith(holdings);
  const sub = cast.subOf(PART);
  // Grades are keyed by the track's sub, not by the part's son type.
  cast.record.grades[sub] = grade;
  expect([cast.canRaise(sub, false), cast.canRaise(sub, true)]).toEqual(dots);
});
