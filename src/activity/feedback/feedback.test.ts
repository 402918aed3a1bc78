/*
 * Checks the pairing with three free and two paid packs: by `p3`, free 2, 3, 1 meet paid 5, 4, so
 * pack 1 finds no partner.
 */
import { expect, it } from "vitest";
import type { GiftPackTemp } from "@/core/config/rows";
import { feedbackSteps } from "./rules";

const pack = (tid: number, p3: number, price?: number): GiftPackTemp => ({ tid, mastype: 127, sontype: 1, p3, price });

it("pairs free and paid packs in the order of their targets, as far as both go", () => {
  const packs = [pack(1, 3), pack(2, 1), pack(3, 2), pack(4, 2, 60), pack(5, 1, 30)];
  expect(feedbackSteps(packs).map(({ free, paid }) => [free.tid, paid.tid])).toEqual([
    [2, 5],
    [3, 4],
  ]);
});
