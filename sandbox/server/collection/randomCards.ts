/*
 * Keeps random cards in two bags, one for those placed in slots and one for those held, and
 * changes them by rewriting the fields of their stacks. New cards arrive blank and get their stars
 * and affixes from the listener for gained goods. Requests then place them, take them out or
 * combine two into one; placing and taking out refresh the power, while combining works on held
 * cards only. Which cards are best, and what a type is worth, comes from a state built over the
 * player's cards.
 */
import { inOneRecord } from "@sandbox/server/advance/shared/inOneRecord";
import { chargeStack, give, goodsGained, refuseFullBag, templateOf } from "@sandbox/server/core/goods/inventory";
import { findStack, freeSlots, type Stack, stacksIn, updateStack } from "@sandbox/server/core/goods/stacks";
import { refreshPower } from "@sandbox/server/core/player/power";
import { ensureOpen } from "@sandbox/server/core/switches";
import { arg, defineServerFeature, ensure, found, on, type Player, when } from "@sandbox/server/runtime";
import {
  affixCount,
  affixesOf,
  combinedStar,
  combineRandomCard,
  formatAffixes,
  type RandomCardAttrVO,
} from "@/collection/randomCards/affixes";
import {
  CARD_PACKS,
  RANDOM_CARD_SWITCH,
  RandomCardOp,
  RandomCardPush,
  RandomCardRequest,
  SLOTS,
  slotCode,
} from "@/collection/randomCards/protocol";
import { cardTypes, isPlaced, RandomCardState, worthOfAffixes } from "@/collection/randomCards/RandomCardState";
import { TemplateManager } from "@/core/config/TemplateManager";
import { BagType } from "@/core/goods/BagType";
import { GoodsReason } from "@/core/goods/protocol";
import { sequence } from "@/core/utils/lists";
import { meets } from "../core/conditions";

const VETERAN_CARDS = 4;
/** How many of ten new cards have each star, from the first on. */
const STAR_WEIGHTS = [7, 2, 1];

const cardsOf = (player: Player): Stack[] =>
  [BagType.RandomCards, BagType.HeldRandomCards].flatMap((bag) => stacksIn(player, bag));

/** The player's cards as they are at the call: the power asks for them many times over. */
export function randomCardsOf(player: Player): RandomCardState {
  const cards = cardsOf(player);
  return new RandomCardState(() => cards);
}

/**
 * Looks in both bags, so an id may well lead to a placed card; whoever needs a held one has to
 * check isPlaced.
 */
const cardOf = (player: Player, id: number): Stack =>
  found(
    [BagType.RandomCards, BagType.HeldRandomCards].map((bag) => findStack(player, bag, id)).find(Boolean),
    "no such card",
  );

/**
 * Stars, affixes and worth are written together, because p6 is derived from the affixes and would
 * be out of date if p5 changed alone.
 */
function reshape(player: Player, card: Stack, star: number, affixes: readonly RandomCardAttrVO[]): void {
  updateStack(player, card, { p3: star, p5: formatAffixes(affixes), p6: String(worthOfAffixes(affixes)) });
}

/** Takes so many of a list, at random. */
function draw<T>({ world }: Player, items: readonly T[], count: number): T[] {
  // Works on a copy, as splice removes what it draws. That is also why no item comes twice: three
  // out of five are drawn below 5, then below 4, then below 3.
  const left = [...items];
  return sequence(Math.min(count, left.length)).flatMap(() => left.splice(world.randomBelow(left.length), 1));
}

/** From whatever source a card comes, it arrives blank. */
function awakenNewCards(player: Player): void {
  const pool = TemplateManager.getRows("affixattrtemp").map(({ id }) => id);
  // A card without p2 is blank. It is set below, so a card is filled only once, however often this
  // runs.
  for (const card of stacksIn(player, BagType.HeldRandomCards).filter(({ p2 }) => p2 === undefined)) {
    const stars = sequence(STAR_WEIGHTS.length, 1);
    // Star 1 uses the first weight, so it comes up in 7 of 10 cases, star 2 in 2 and star 3 in 1.
    const star = player.world.pickByWeight(stars, (each) => STAR_WEIGHTS[each - 1] ?? 0) ?? 1;
    // The affixes of a card all differ, and their grades run from 1 to one above the star: 1 or 2
    // at star 1, up to 4 at star 3.
    const affixes = draw(player, pool, affixCount(star)).map((tempId) => ({
      tempId,
      grade: 1 + player.world.randomBelow(star + 1),
    }));
    updateStack(player, card, { p1: 0, p2: templateOf(card.tid).sontype });
    reshape(player, card, star, affixes);
  }
}

function ensureReached(player: Player, type: number): void {
  const row = found(
    cardTypes().find(({ sonType }) => sonType === type),
    "no such type",
  );
  ensure(meets(player, row), "the type is not open yet");
}

function place(player: Player, type: number, slot: number, card: Stack): void {
  ensureOpen(player, RANDOM_CARD_SWITCH);
  const replaced = stacksIn(player, BagType.RandomCards).find(({ p1 }) => p1 === slotCode(type, slot));
  // A slot that was filled stays the player's, even if his god force has fallen since.
  if (!replaced) ensureReached(player, type);
  // A card that already lies in a slot has to be taken out before it can go into another.
  ensure(slot <= SLOTS && card.p2 === type && !isPlaced(card), "the card does not go there");
  // The old card leaves before the new one comes, so no two cards share a code. One goes into the
  // held bag as the other leaves it, which is why no room is asked for, unlike in takeOut.
  if (replaced) updateStack(player, replaced, { btype: BagType.HeldRandomCards, p1: 0 });
  updateStack(player, card, { btype: BagType.RandomCards, p1: slotCode(type, slot) });
  refreshPower(player);
}

function takeOut(player: Player, code: number): void {
  const card = found(
    stacksIn(player, BagType.RandomCards).find(({ p1 }) => p1 === code),
    "nothing lies there",
  );
  // The card goes back into the held bag, so its room is checked before anything moves.
  if (freeSlots(player, BagType.HeldRandomCards) === 0) refuseFullBag(card.tid);
  updateStack(player, card, { btype: BagType.HeldRandomCards, p1: 0 });
  refreshPower(player);
}

/** A card that is already in a slot keeps it; the others take those of the cards that leave. */
function placeBest(player: Player, type: number): void {
  const cards = randomCardsOf(player);
  const best = cards.bestOf(type).map(({ id }) => id);
  // An empty slot gives 0, which is no card's id, and so counts as free.
  const isKept = (slot: number) => best.includes(cards.cardIn(type, slot)?.id ?? 0);
  // With five slots and the best cards already in 1 and 3, the free ones are 2, 4 and 5, and the
  // coming cards take them in that order.
  const free = sequence(SLOTS, 1).filter((slot) => !isKept(slot));
  const coming = best.map((id) => cardOf(player, id)).filter((card) => !isPlaced(card));
  ensure(coming.length > 0, "nothing to improve");
  // Goes through place, so the switch and the opening of the type are checked here as well.
  for (const [index, card] of coming.entries()) place(player, type, free[index] ?? 1, card);
}

/** The first card becomes the new one, with some of the affixes that both together offer. The second is used up. */
function combine(player: Player, left: Stack, right: Stack): void {
  ensureOpen(player, RANDOM_CARD_SWITCH);
  // Both ids are looked up in the same bags, so one id sent twice gives the same stack, which this
  // comparison catches.
  ensure(left !== right && !isPlaced(left) && !isPlaced(right), "these cards cannot be combined");
  const star = combinedStar(Math.max(left.p3 ?? 1, right.p3 ?? 1));
  // Has to come before the reshaping, which overwrites the affixes of the left card.
  const offered = combineRandomCard(affixesOf(left), affixesOf(right));
  chargeStack(player, right, 1, GoodsReason.Compose);
  // The left stack keeps its id, by which the push below names the result.
  reshape(player, left, star, draw(player, offered, affixCount(star)));
  // After the push of the changed goods, from which the screen reads the new card.
  player.beforeCommit(() => player.push(RandomCardPush.combined, { card: left.id }));
}

export default defineServerFeature({
  requests: [
    on(
      RandomCardRequest.place,
      [RandomCardOp.Place, arg.count, arg.count, arg.count],
      (player, _op, type, slot, card) => place(player, type, slot, cardOf(player, card)),
    ),
    on(RandomCardRequest.takeOut, [RandomCardOp.TakeOut, arg.count], (player, _op, code) => takeOut(player, code)),
    on(RandomCardRequest.combine, [RandomCardOp.Combine, arg.count, arg.count], (player, _op, left, right) =>
      combine(player, cardOf(player, left), cardOf(player, right)),
    ),
    on(RandomCardRequest.placeBest, [RandomCardOp.PlaceBest, arg.count], (player, _op, type) =>
      placeBest(player, type),
    ),
  ],
  attributes(player) {
    return [inOneRecord(randomCardsOf(player).allAttrs())];
  },
  packChecks: {
    [CARD_PACKS](player, { sontype, value1 = 0 }) {
      ensureOpen(player, RANDOM_CARD_SWITCH);
      // The pack's own row sets the least power its type must have; without a value any power will
      // do.
      ensure(randomCardsOf(player).getCapByType(sontype) >= value1, "the type is too weak for this pack");
    },
  },
  listeners: [
    when(goodsGained, (player, goods) => {
      // Other goods pass by without a look through the bag.
      if (goods.some(({ tid }) => templateOf(tid).nbtype === BagType.HeldRandomCards)) awakenNewCards(player);
    }),
  ],
  seedVeteran(player) {
    const cards = TemplateManager.getRows("goodstemp").filter(({ nbtype }) => nbtype === BagType.HeldRandomCards);
    give(
      player,
      cards.map(({ tid }) => ({ tid, count: VETERAN_CARDS })),
      GoodsReason.Quiet,
    );
    // Called directly, so the cards are filled whether or not the gift has already done so; those
    // that have p2 are passed over.
    awakenNewCards(player);
  },
});
