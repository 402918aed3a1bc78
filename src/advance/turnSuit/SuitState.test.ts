/*
 * Tests when a suit may rise, on suit 1 and the loaded game data.
 */
import { loadGameData } from "@tests/unit/loadGameData";
import { beforeAll, expect, it } from "vitest";
import { SuitState } from "./SuitState";

// `SuitState` looks its rows up in the game data, so this has to run before the tests.
beforeAll(loadGameData);

/**
 * `stars` follows the order of `memberTypes`, and `awakened` counts members from the front: 2
 * awakens the first two but not the third.
 */
const suitAt = (grade: number, stars: readonly number[], awakened = 0) => {
  const memberTypes = [153, 159, 156];
  return new SuitState(
    { suit_1: grade },
    {
      starOf: ({ masType }) => stars[memberTypes.indexOf(masType)] ?? 0,
      awakeStarOf: ({ masType }) => Number(memberTypes.indexOf(masType) < awakened),
    },
  );
};

// At grade 1 the next is 2, which needs 2 * 2 - 1 = 3 stars of each member, so 3, 2, 3 is refused.
it.each([
  ["waits for the third member", suitAt(0, [1, 1, 0]), false],
  ["is activated by a star of each", suitAt(0, [1, 1, 1]), true],
  ["asks for more stars each time", suitAt(1, [3, 2, 3]), false],
  ["rises with them", suitAt(1, [3, 3, 3]), true],
  ["asks for awakenings last", suitAt(3, [5, 5, 5], 2), false],
  ["is completed by them", suitAt(3, [5, 5, 5], 3), true],
  ["has no grade after the last", suitAt(4, [5, 5, 5], 3), false],
])("a suit %s", (_rule, suits, rises) => {
  expect(suits.raise(1).ok).toBe(rises);
});

it("shows the last row at the top grade, with all members done", () => {
  // Without any stars, the members can be ready only because of the suit's grade.
  const suits = suitAt(4, [0, 0, 0]);
  expect(suits.isAtTop(1)).toBe(true);
  expect(suits.shownRow(1)?.p1).toBe(2);
  expect(suits.members(1).every(({ ready }) => ready)).toBe(true);
});
