/*
 * Raises suits and puts on their cards, judging both by the stars and awake stars of the card
 * systems. Suit grades share a record with the light grades under keys of their own, so a raise
 * writes and pushes a single key. Wearing a suit goes card by card through the shared card
 * operations.
 */
import { refreshPower } from "@sandbox/server/core/player/power";
import { ensureOpen } from "@sandbox/server/core/switches";
import { arg, defineServerFeature, on, type Player } from "@sandbox/server/runtime";
import { TurnSuitPush } from "@/advance/shared/protocol";
import { SuitRequest, suitKey, TURN_SUIT_SWITCH } from "@/advance/turnSuit/protocol";
import { SuitState } from "@/advance/turnSuit/SuitState";
import { pay, turnSuits } from "./shared/CardAccount";
import { cardOperations } from "./shared/cardOperations";
import { cardAccountOf, starOf } from "./shared/cards";
import { inOneRecord } from "./shared/inOneRecord";

function suitsOf(player: Player): SuitState {
  return new SuitState(turnSuits.of(player), {
    starOf: (card) => starOf(player, card),
    awakeStarOf: ({ masType, sonType }) => cardAccountOf(player, masType)?.getAwakeStar(sonType) ?? 0,
  });
}

function wearSuit(player: Player, suit: number): void {
  const suits = suitsOf(player);
  pay(player, suits.wear(suit));
  // A member without a card or an account is passed over, and so is one whose own rules refuse to
  // wear it. The remaining members are still put on.
  for (const { card } of suits.members(suit)) {
    const account = cardAccountOf(player, card?.masType);
    const son = card?.sonType ?? 0;
    if (account?.rules.wear(son).ok) cardOperations.wear(account, { son, kind: 0, oneKey: 0 });
  }
}

/** Their grades travel with the light grades, whose feature pushes the record at login. */
export default defineServerFeature({
  requests: [
    on(SuitRequest.raise, [null, arg.natural], (player, _empty, suit) => {
      ensureOpen(player, TURN_SUIT_SWITCH);
      const suits = suitsOf(player);
      pay(player, suits.raise(suit));
      // Read before the write below, so a suit of grade 2 is saved and pushed as 3.
      const grade = suits.getSuitGrade(suit) + 1;
      turnSuits.of(player)[suitKey(suit)] = grade;
      player.push(TurnSuitPush.info, { [suitKey(suit)]: grade });
      refreshPower(player);
    }),
    on(SuitRequest.wear, [null, arg.natural], (player, _empty, suit) => wearSuit(player, suit)),
  ],
  attributes(player) {
    const suits = suitsOf(player);
    // The suits are summed first and the power is taken from the sum, so the player gets one
    // record for all suits.
    return [inOneRecord(suits.suits().map(({ sonType }) => suits.attrsOf(sonType)))];
  },
});
