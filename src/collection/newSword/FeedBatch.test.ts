/*
 * Runs feeding batches against the real tables, with a state that starts without stars or exp. The
 * cases cover a batch that runs out of items, one that ends at the top grade, and a quality that
 * can't be fed.
 */
import { loadGameData } from "@tests/unit/loadGameData";
import { beforeAll, expect, it } from "vitest";
import { nSUpExp } from "@/advance/formulas/gradeFormulas";
import { numbersOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import type { UpgradeTemp } from "@/core/config/rows";
import { FeedBatch, progressOf } from "./FeedBatch";
import { NewSwordState } from "./NewSwordState";
import { SwordType } from "./protocol";

beforeAll(loadGameData);

const swords = new NewSwordState({ countOf: () => 0, test: () => true, svipGrade: () => 0 });
/**
 * A function, since the rows can be read only after `beforeAll` has loaded the tables.
 */
const sword = () => rowsOf(SwordType.Up)[0] as UpgradeTemp;
const food = (size: number) => numbersOf(sword().cost)[size] ?? 0;

it("takes one item after the other, until none is left", () => {
  const batch = new FeedBatch(swords, sword(), food(0), 3);
  while (!batch.isOver) batch.take();
  // One take too many: a finished batch refuses it, so the count stays 3 and the exp 3 × 50 = 150.
  batch.take();
  expect([batch.count, batch.left, batch.exp]).toEqual([3, 0, 150]);
});

it("stops at the top grade, whatever is left", () => {
  const row = { ...sword(), maxgrade: 5 };
  const batch = new FeedBatch(swords, row, food(2), 50);
  while (!batch.isOver) batch.take();
  expect(batch.grade).toBe(5);
  expect(batch.left).toBeGreaterThan(0);
});

it("feeds no sword of a quality without a curve", () => {
  const row = { ...sword(), qua: 10 };
  expect([progressOf(row, 0, 1e6), swords.getGradeByExp(row, 1e6)]).toEqual([0, 0]);
  expect(progressOf(sword(), 0, nSUpExp(sword(), 1) / 2)).toBe(50);
});
