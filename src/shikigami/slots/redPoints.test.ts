/*
 * Checks when a slot shows its red dot, with one table row per case: the records, the goods held
 * and the expected answer. The app is started once with the growth and talent features; each case
 * then writes its records to the model and fakes the count of goods.
 */
import { SkgmGoods } from "@sandbox/content/shikigami/supplies";
import { startTestApp } from "@tests/unit/startTestApp";
import { afterEach, expect, it, vi } from "vitest";
import { gradeCurves } from "@/advance/shared/rules/curves";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import growth from "../growth/feature";
import { type ShikigamiRecords, SkgmType } from "../model/protocol";
import talents from "../talents/feature";
import { slotChecks } from "./redPoints";

// Awaited before the rows below are read, as they come from the content that the app loads.
await startTestApp(growth, talents);
const SLOT = 1;
const FOX = 1;
const LION = 7;
const slotRow = rowOf(SkgmType.Slot, SLOT);
if (!slotRow) throw new Error("The content has no slots");
/**
 * Taken from the curve itself, so that the two long-level cases sit exactly at the limit and one
 * below it.
 */
const wholeLevel = gradeCurves.dottedStock(slotRow, 20);

/**
 * The fox is owned and fielded; `at(20, 1)` gives grade 20, step 1 and the `gp` that `needExp`
 * answers for 19.
 */
const at = (grade: number, step = 0): Partial<ShikigamiRecords> => ({
  upstarInfo: { [FOX]: 1 },
  upgradeInfo: { [SLOT]: { grade, gp: gradeCurves.needExp(slotRow, grade - 1), s: FOX } },
  stepInfo: { [SLOT]: step },
});
/**
 * Both step cases hold these same goods, so that only grade 19 against 20 decides.
 */
const knots = { [SkgmGoods.knot]: 5, [SkgmGoods.jade]: 2 };

afterEach(() => vi.restoreAllMocks());

it.each<[string, Partial<ShikigamiRecords>, held: Record<number, number>, dot: boolean]>([
  ["an inactive slot without a card", { upstarInfo: {} }, {}, false],
  ["an inactive slot with a card", { upstarInfo: { [FOX]: 1 } }, {}, true],
  ["a level that is paid for", at(1), { [SkgmGoods.dew]: 3 }, true],
  ["a level that is not", at(1), { [SkgmGoods.dew]: 2 }, false],
  ["a long level, of which one feeding is held", at(20, 1), { [SkgmGoods.dew]: wholeLevel - 1 }, false],
  ["a long level that is held whole", at(20, 1), { [SkgmGoods.dew]: wholeLevel }, true],
  ["a step that is paid for before its level", at(19), knots, false],
  ["a step that is due and paid for", at(20), knots, true],
  ["a rarer card that waits", { ...at(1), upstarInfo: { [FOX]: 1, [LION]: 1 } }, {}, true],
])("shows the dot of %s", (_name, records, held, dot) => {
  // The empty maps go in first, so that nothing of the case before remains where a case names no
  // records.
  Object.assign(App.shikigami, { upstarInfo: {}, upgradeInfo: {}, stepInfo: {} }, records);
  // Goods that a case does not list count as 0.
  vi.spyOn(App.goods, "getCountByTId").mockImplementation((tid) => held[tid] ?? 0);
  expect(slotChecks.checkSKMTopItemRed1(SLOT)).toBe(dot);
});
