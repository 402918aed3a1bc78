/*
 * Checks the random cards against the rules they share with the screen: the previewed power of a
 * slot, the affixes offered for a combination and the best filling of a type. Each test starts
 * with its own server and some cards of one type, and compares what the requests do with what the
 * shared code foretells.
 */
import { randomCardOf } from "@sandbox/content/collection/randomCards/ids";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { affixCount, affixesOf, combineRandomCard } from "@/collection/randomCards/affixes";
import { RandomCardOp, RandomCardPush, RandomCardRequest } from "@/collection/randomCards/protocol";
import { BagType } from "@/core/goods/BagType";
import { stacksIn } from "../core/goods/stacks";
import { powerOf } from "../core/player/power";
import { randomCardsOf } from "./randomCards";

const TYPE = 1;
const { Place, TakeOut, Combine, PlaceBest } = RandomCardOp;

/**
 * The lists are read through functions that return copies, so a list taken before a request still
 * shows the cards as they were then.
 */
async function startWith(count: number) {
  const ann = (await startTestServer()).login("ann");
  const gm = (line: string) => ann.onServer((player) => player.runGmCommand(line));
  gm("unlock");
  gm(`give ${randomCardOf(TYPE)} ${count}`);
  const held = () => ann.onServer((player) => structuredClone(stacksIn(player, BagType.HeldRandomCards)));
  const placed = () => ann.onServer((player) => structuredClone(stacksIn(player, BagType.RandomCards)));
  return { ann, gm, held, placed };
}

it("gives the power of a slot's card exactly as its preview says", async () => {
  const { ann, held, placed } = await startWith(3);
  const [first, second] = held();
  if (!first || !second) throw new Error("no cards");
  const before = ann.onServer(powerOf);
  ann.send(RandomCardRequest.place, Place, TYPE, 3, first.id);
  // Type 1 and slot 3 make the code 103, by which the card is later taken out.
  expect(placed()).toMatchObject([{ id: first.id, p1: 103 }]);
  expect(ann.onServer(powerOf)).toBeGreaterThan(before);
  // Slot 6 lies beyond the last one, though type and card would fit.
  expect(ann.attempt(RandomCardRequest.place, Place, TYPE, 6, second.id)).toContain("does not go there");
  // The card is of the wrong type too, but whether the type is open is checked first.
  expect(ann.attempt(RandomCardRequest.place, Place, 2, 1, second.id)).toContain("not open");

  // Asks for the power with the second card in place of the first, while the first still lies in
  // the slot.
  const preview = ann.onServer((player) => randomCardsOf(player).getCapByType(TYPE, second, first));
  ann.send(RandomCardRequest.place, Place, TYPE, 3, second.id);
  expect(placed()).toMatchObject([{ id: second.id }]);
  expect(ann.onServer((player) => randomCardsOf(player).getCapByType(TYPE))).toBe(preview);

  const emptied = ann.onServer((player) => randomCardsOf(player).getCapByType(TYPE, undefined, second));
  ann.send(RandomCardRequest.takeOut, TakeOut, 103);
  expect(ann.onServer((player) => randomCardsOf(player).getCapByType(TYPE))).toBe(emptied);
  // With the slot empty again nothing of the cards may remain in the power.
  expect(ann.onServer(powerOf)).toBe(before);
});

it("makes a card of two that carries only affixes of its preview", async () => {
  const { ann, held } = await startWith(12);
  // Each round uses up one card, so twelve cards give eleven combinations, with ever higher stars.
  while (held().length > 1) {
    const [left, right] = held();
    if (!left || !right) throw new Error("no cards");
    // Has to be worked out before the request, which changes one of the two cards and uses up the
    // other.
    const offered = combineRandomCard(affixesOf(left), affixesOf(right)).map(({ tempId, grade }) => ({
      tempId,
      grade,
    }));
    const { card } =
      ann.send(RandomCardRequest.combine, Combine, left.id, right.id).last(RandomCardPush.combined) ?? {};
    const made = held().find(({ id }) => id === card);
    // One star above the better of the two, but never over ten: 3 and 1 give 4, while 10 and 4
    // stay at 10.
    expect(made?.p3).toBe(Math.min(10, Math.max(left.p3 ?? 0, right.p3 ?? 0) + 1));
    const affixes = affixesOf(made ?? {});
    expect(offered).toEqual(expect.arrayContaining(affixes));
    // A card gets as many affixes as its stars allow, or fewer when the two cards offer fewer.
    expect(affixes).toHaveLength(Math.min(offered.length, affixCount(made?.p3 ?? 0)));
  }
  const [last] = held();
  // Naming the last card twice must not let it be combined with itself.
  expect(ann.attempt(RandomCardRequest.combine, Combine, last?.id ?? 0, last?.id ?? 0)).toContain("cannot be combined");
});

it("places the cards that make the type strongest, and keeps those that are", async () => {
  const { ann, gm, held, placed } = await startWith(4);
  ann.send(RandomCardRequest.placeBest, PlaceBest, TYPE);
  // Four cards don't fill the type yet, so all of them are placed.
  expect(placed()).toHaveLength(4);
  gm(`give ${randomCardOf(TYPE)} 30`);
  ann.send(RandomCardRequest.placeBest, PlaceBest, TYPE);
  expect(placed()).toHaveLength(5);
  // Stars count in a slot too, so the strongest card by itself isn't always the best.
  const strongest = ann.onServer((player) => randomCardsOf(player).getCapByType(TYPE));
  // Tries every exchange of one held card for one placed card; none may raise the power. Exchanges
  // of several cards at once aren't tried.
  for (const card of held()) {
    for (const other of placed()) {
      const swapped = ann.onServer((player) => randomCardsOf(player).getCapByType(TYPE, card, other));
      expect(swapped).toBeLessThanOrEqual(strongest);
    }
  }
  // Without new cards a second call finds the best ones already in place.
  expect(ann.attempt(RandomCardRequest.placeBest, PlaceBest, TYPE)).toContain("nothing to improve");
});
