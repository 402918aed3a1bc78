/*
 * Runs two collections, anecdotes and relics, through the same functions: the Collection key picks
 * the masters, the stored record and the push. A request pays first, then feed works out the
 * growth, stores it and pushes only the keys that changed. The record keeps card powers and suit
 * grades beside the stars they derive from, so every growth has to pass through feed to keep them
 * in step.
 */
import { pay } from "@sandbox/server/advance/shared/CardAccount";
import { inOneRecord } from "@sandbox/server/advance/shared/inOneRecord";
import { countOf, give } from "@sandbox/server/core/goods/inventory";
import { refreshPower } from "@sandbox/server/core/player/power";
import { ensureOpen } from "@sandbox/server/core/switches";
import { arg, defineServerFeature, found, on, type Player, playerRecord } from "@sandbox/server/runtime";
import { powerOf } from "@/advance/shared/rules/cardAttrs";
import { costOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import {
  ANECDOTE_SWITCH,
  AnecdoteMaster,
  AnecdotePush,
  AnecdoteRequest,
  type SuitRecord,
} from "@/collection/anecdote/protocol";
import { type SuitMasters, SuitState } from "@/collection/anecdote/SuitState";
import type { UpgradeTemp } from "@/core/config/rows";
import { GoodsReason } from "@/core/goods/protocol";

const VETERAN_ITEMS = 4;

/**
 * Each collection is one flat record whose keys end in a sonType, such as star_11 and exp_11 for a
 * card or grp_1 for a suit.
 */
const records = playerRecord("anecdotes", () => ({ cards: {} as SuitRecord, relics: {} as SuitRecord }));

type Collection = keyof typeof AnecdotePush;
const COLLECTIONS: Record<Collection, SuitMasters> = {
  cards: { card: AnecdoteMaster.Card, suit: AnecdoteMaster.Suit },
  relics: { card: AnecdoteMaster.RelicCard, suit: AnecdoteMaster.RelicSuit },
};
const collections: Collection[] = ["cards", "relics"];

/** A player's anecdotes, or relics. */
export function suitsOf(player: Player, collection: Collection): SuitState {
  return new SuitState(COLLECTIONS[collection], (tid) => countOf(player, tid), records.of(player)[collection]);
}

/** Feeds some cards of one suit. Its step and the power of all of them follow. */
function feed(
  player: Player,
  collection: Collection,
  suit: UpgradeTemp,
  cards: [card: UpgradeTemp, feedings: number][],
) {
  const state = suitsOf(player, collection);
  const record = records.of(player)[collection];
  const changes: SuitRecord = {};
  for (const [card, feedings] of cards) {
    const { star, exp } = state.grownBy(card, feedings);
    Object.assign(changes, { [`star_${card.sonType}`]: star, [`exp_${card.sonType}`]: exp });
  }
  // Stars and experience go into the record before the powers and the suit grade are worked out.
  // The state was built on this same record, so without this early write cstar_ and grp_ would
  // describe the cards as they were before the feeding.
  Object.assign(record, changes);
  for (const [card] of cards) changes[`cstar_${card.sonType}`] = powerOf(state.cardAttrs(card));
  changes[`grp_${suit.sonType}`] = state.suitGradeNow(suit);
  Object.assign(record, changes);
  player.push(AnecdotePush[collection], changes);
  refreshPower(player);
}

function raise(player: Player, collection: Collection, sonType: number): void {
  const { card: cardMaster, suit: suitMaster } = COLLECTIONS[collection];
  ensureOpen(player, ANECDOTE_SWITCH);
  const card = found(rowOf(cardMaster, sonType), "no such card");
  // A card's p1 holds the sonType of its suit.
  const suit = found(rowOf(suitMaster, Number(card.p1)), "the card has no suit");
  pay(player, suitsOf(player, collection).starVerdict(card));
  // One request is one feeding, which may add only experience: the third star needs two of them.
  feed(player, collection, suit, [[card, 1]]);
}

function raiseAll(player: Player, collection: Collection, sonType: number): void {
  const { card: cardMaster, suit: suitMaster } = COLLECTIONS[collection];
  ensureOpen(player, ANECDOTE_SWITCH);
  const suit = found(rowOf(suitMaster, sonType), "no such suit");
  const state = suitsOf(player, collection);
  // The feedings are counted before the payment, because the state reads the live inventory. A
  // card with 2 copies to eat would be found with none once they are paid, and would not grow. An
  // amount of 6 items at 2 a feeding makes 3 feedings, and cards with nothing to eat are dropped.
  const meals = state
    .getCardList(cardMaster, sonType)
    .map((card): [UpgradeTemp, number] => [card, state.feedOf(card).count / costOf(card).count])
    .filter(([, feedings]) => feedings > 0);
  // The price covers the whole suit at once, so it has to agree with the meals counted above.
  pay(player, state.suitVerdict(sonType));
  feed(player, collection, suit, meals);
}

export default defineServerFeature({
  requests: [
    on(AnecdoteRequest.upStar, [null, arg.natural], (player, _none, card) => raise(player, "cards", card)),
    on(AnecdoteRequest.autoUp, [0, arg.natural], (player, _zero, suit) => raiseAll(player, "cards", suit)),
    on(AnecdoteRequest.relicUpStar, [null, arg.natural], (player, _none, card) => raise(player, "relics", card)),
    on(AnecdoteRequest.relicAutoUp, [0, arg.natural], (player, _zero, suit) => raiseAll(player, "relics", suit)),
  ],
  attributes(player) {
    // Both collections go into a single attribute record.
    return [inOneRecord(collections.flatMap((collection) => suitsOf(player, collection).allAttrs()))];
  },
  cardStars: {
    [AnecdoteMaster.Card]: (player, card) => suitsOf(player, "cards").getShanhaiStarGrade(card),
    [AnecdoteMaster.RelicCard]: (player, card) => suitsOf(player, "relics").getShanhaiStarGrade(card),
  },
  onLogin(player) {
    for (const collection of collections) player.push(AnecdotePush[collection], records.of(player)[collection]);
  },
  seedVeteran(player) {
    const cards = collections.flatMap((collection) => rowsOf(COLLECTIONS[collection].card));
    // A veteran gets enough for four feedings of every card in both collections: a cost of 2 items
    // becomes 8.
    const items = cards.map((card) => ({ tid: costOf(card).tid, count: VETERAN_ITEMS * costOf(card).count }));
    give(player, items, GoodsReason.Quiet);
  },
});
