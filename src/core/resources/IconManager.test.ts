/*
 * Checks which icon URLs are built from a goods template, and where the lookup by template and the
 * one by text differ.
 */
import { expect, it } from "vitest";
import type { GoodsTemp } from "../config/rows";
import { IconManager } from "./IconManager";

/**
 * `sontype` and `p6` differ, so the number in a URL tells which field it came from: 3 or 7.
 */
const goods: GoodsTemp = { tid: 1, name: "", qua: 1, nbtype: 1, icon: 1, desc: "", sontype: 3, p6: 7 };

it.each([
  [170, "icons/card/ride/7.png"],
  [156, "icons/card/fashion/7_2.png"],
  [149, "icons/card/shikigami/3.png"],
  [999, "icons/card/shikigami/3.png"],
])("finds the card of master type %i", (masttype, url) => {
  expect(IconManager.getBigIconByGoodsTemp({ ...goods, masttype }, 2)).toBe(url);
});

it.each([
  ["210005,0,0", "icons/name/ride/7_2.png", "icons/name/ride/7_2.png"],
  ["210009,0,12", "icons/name/shikigami/12.png", "icons/name/shikigami/12.png"],
  ["210013,0,0", "icons/name/child/7.png", ""],
  ["210011,0,0", undefined, ""],
])("finds the name plate of %s", (p7, byTemplate, byText) => {
  // Both agree in the first two rows; in the last, one answers undefined and the other an empty
  // string.
  expect([IconManager.getNameIconByTemp({ ...goods, p7 }), IconManager.getNameSource(7, p7)]).toEqual([
    byTemplate,
    byText,
  ]);
});
