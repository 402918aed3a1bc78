/*
 * Checks which spare of a part counts as the best and which pieces are left once the best are kept
 * back. Within a part the pieces differ only in their bonus, so the bonus alone decides.
 */
import { equipmentId } from "@sandbox/content/core/goods/sampleGoods";
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it } from "vitest";
import { bestSpare, withoutBestSpares } from "./bestSpares";

await startTestApp();

const piece = (bonus: number, part = 2001) => ({ tid: equipmentId(part, 4, 2), p1: bonus });

// `best` is an index into `spares`; -1 reads `undefined`, the answer when nothing improves.
it.each([
  { rule: "an empty part takes the strongest, not the last", spares: [10, 30, 20], worn: undefined, best: 1 },
  { rule: "of equals, the first", spares: [10, 30, 30], worn: 20, best: 1 },
  { rule: "an equal of the worn piece is no better", spares: [10, 20], worn: 20, best: -1 },
])("$rule", ({ spares, worn, best }) => {
  const pieces = spares.map((bonus) => piece(bonus));
  expect(bestSpare(pieces, worn === undefined ? undefined : piece(worn))).toBe(pieces[best]);
});

it("keeps back one piece of each part that it would improve", () => {
  // With nothing worn in 2001, 40 is kept and 30 can go; in 2003 the spare's 10 loses to the worn
  // 20.
  const pieces = [piece(30), piece(10, 2002), piece(40), piece(10, 2003)];
  const wornIn = (part: number) => (part === 2003 ? piece(20, part) : undefined);
  expect(withoutBestSpares(pieces, wornIn)).toEqual([piece(30), piece(10, 2003)]);
});
