/*
 * Raises a player's fairy cards, by grade with food or by star with copies of the card. Both
 * requests go through raise, which checks the switch, pays by the verdict, and then merges the
 * changed fields into the stored info and pushes those same fields. Login sends the whole info,
 * which the later partial pushes build on.
 */
import { pay } from "@sandbox/server/advance/shared/CardAccount";
import { inOneRecord } from "@sandbox/server/advance/shared/inOneRecord";
import { countOf, give } from "@sandbox/server/core/goods/inventory";
import { refreshPower } from "@sandbox/server/core/player/power";
import { ensureOpen } from "@sandbox/server/core/switches";
import { arg, defineServerFeature, on, type Player, playerRecord } from "@sandbox/server/runtime";
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { CARDS_PER_STAR, FairyCardState, starCost } from "@/collection/fairyCard/FairyCardState";
import {
  FAIRY_CARD,
  FAIRY_CARD_SWITCH,
  type FairyCardInfo,
  FairyCardPush,
  FairyCardRequest,
} from "@/collection/fairyCard/protocol";
import { GoodsReason } from "@/core/goods/protocol";

const VETERAN_STARS = 3;
const VETERAN_FOOD = 500;

const info = playerRecord("fairyCards", (): FairyCardInfo => ({}));

/**
 * Each call makes a new state over the stored info, with item counts read from the inventory when
 * they are asked for.
 */
export const fairyCardsOf = (player: Player): FairyCardState =>
  new FairyCardState((tid) => countOf(player, tid), info.of(player));

function raise(player: Player, card: number, what: "grade" | "star"): void {
  ensureOpen(player, FAIRY_CARD_SWITCH);
  const cards = fairyCardsOf(player);
  pay(player, what === "grade" ? cards.gradeVerdict(card) : cards.starVerdict(card));
  // The state only returns the new fields, and the merge on the next line is what stores them.
  const changes = cards.changed(card, what);
  Object.assign(info.of(player), changes);
  player.push(FairyCardPush.info, changes);
  refreshPower(player);
}

export default defineServerFeature({
  requests: [
    on(FairyCardRequest.grade, [0, arg.natural, 1], (player, _zero, card) => raise(player, card, "grade")),
    on(FairyCardRequest.star, [0, arg.natural], (player, _zero, card) => raise(player, card, "star")),
  ],
  attributes(player) {
    return [inOneRecord(fairyCardsOf(player).allAttrs())];
  },
  cardStars: { [FAIRY_CARD]: (player, card) => fairyCardsOf(player).getCardStar(card) },
  onLogin: (player) => player.push(FairyCardPush.info, info.of(player)),
  seedVeteran(player) {
    const [first, second] = rowsOf(FAIRY_CARD);
    // Both cards must exist, or the veteran gets nothing at all, not even the food.
    if (!first || !second) return;
    // The food's item id is the first card's cost2. Each of the two cards also gets copies for
    // three stars, so at 10 copies a star that would be 30.
    const food = { tid: Number(first.cost2), count: VETERAN_FOOD };
    const stock = [first, second].map((card) => ({ tid: starCost(card).tid, count: VETERAN_STARS * CARDS_PER_STAR }));
    give(player, [food, ...stock], GoodsReason.Quiet);
  },
});
