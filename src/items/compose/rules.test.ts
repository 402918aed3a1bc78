/*
 * Checks how often a recipe can be made from given holdings.
 */
import { expect, it } from "vitest";
import { RecipeKind, timesComposable } from "./rules";

// In the first row 7 / 3 gives 2 and 35 / 10 gives 3, so 2. In the second, 2 + 3 = 5 are needed of
// one goods, and 9 / 5 gives 1.
it.each([
  { rule: "the scarcest material decides", needs: { mat1: 1, ct1: 3, mat4: 2, ct4: 10 }, held: [7, 35], times: 2 },
  { rule: "a material named twice is summed", needs: { mat1: 1, ct1: 2, mat2: 1, ct2: 3 }, held: [9], times: 1 },
  { rule: "half a pair does not count", needs: { mat1: 1, ct1: 1, mat2: 2 }, held: [4], times: 4 },
  { rule: "there is a ceiling", needs: { mat1: 1, ct1: 1 }, held: [5000], times: 999 },
])("composing: $rule", ({ needs, held, times }) => {
  const recipe = { id: 1, mtype: RecipeKind.Compose, nmat: 9, ...needs };
  expect(timesComposable(recipe, (tid) => held[tid - 1] ?? 0)).toBe(times);
});
