/*
 * Joins parts through defineContent and expects members side by side at any depth, or an error
 * with the path of the clash.
 */
import { expect, it } from "vitest";
import { defineContent } from "./defineContent";

it("adds up the parts of a module, and refuses what two of them define in different ways", () => {
  const first = { json: { output: { 1: "仙翼" } } };
  const second = { json: { output: { 2: "坐骑" } }, texts: { found: "获得" } };

  // Giving `first` twice is no clash, as its values are identical.
  expect(defineContent(first, second, first)).toEqual({
    json: { output: { 1: "仙翼", 2: "坐骑" } },
    texts: { found: "获得" },
  });
  expect(() => defineContent(second, { texts: { found: "得到" } })).toThrow("content.texts.found is defined twice");
});
