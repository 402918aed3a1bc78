/*
 * Checks the order of the tabs and which of them opens first, with four packs in three tabs. The
 * grade and the bought packs are put on App directly, since the manager reads both from there.
 */
import { expect, it } from "vitest";
import { App } from "@/core/App";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { SUIT_PACK_TYPE } from "./protocol";
import { SuitCollManager } from "./SuitCollManager";

const pack = (tid: number, p1: number, value1: number) => ({ tid, mastype: SUIT_PACK_TYPE, sontype: 1, p1, value1 });

// At grade 0 no pack is unlocked, so the first one left decides: with 1 to 3 taken that is pack 4
// in tab 7, at index 2. At grade 2 pack 2 is ready, so tab 1 at index 1 wins.
it.each([
  { grade: 0, taken: [], index: 0 },
  { grade: 0, taken: [1, 2, 3], index: 2 },
  { grade: 2, taken: [], index: 1 },
  { grade: 9, taken: [1, 2, 3, 4], index: 0 },
])("opens tab $index at grade $grade with $taken taken", ({ grade, taken, index }) => {
  IndulgenceGiftCate.instance.setup({ 1: pack(1, 2, 5), 2: pack(2, 1, 2), 3: pack(3, 2, 5), 4: pack(4, 7, 5) });
  const getGoodPackageStatus = (_type: number, tid: number) => taken.some((id) => id === tid);
  Object.assign(App, { vip: { svipGrade: grade }, directBuy: { getGoodPackageStatus } });
  expect(SuitCollManager.instance.getAllTogs()).toEqual([2, 1, 7]);
  expect(SuitCollManager.instance.getDefaultIndex()).toBe(index);
});
