/*
 * Sells privilege cards, hands out their activation and daily gifts, and runs the free trial of
 * card 1. Lasting flags sit in one record under keys made of a letter and the card type, today's
 * claims in a daily record, and statesOf merges both into what the client sees. Orders go through
 * sell, which uses the product's check and grant; activation and claims ask stepOf whether the
 * step is due. Changes to a card end with sendStates, so the client stays in step.
 */
import {
  arg,
  dailyRecord,
  defineServerFeature,
  ensure,
  found,
  on,
  type Player,
  playerRecord,
  when,
} from "@sandbox/server/runtime";
import * as v from "valibot";
import { GoodsReason } from "@/core/goods/protocol";
import { FEN_PER_YUAN, PlayerRequest } from "@/core/player/protocol";
import {
  CARD_TOKEN,
  CARD_TYPES,
  CardOp,
  CardPush,
  CardRequest,
  type CardStates,
  CardSwitch,
  cardId,
  LUCKY_CARD,
  LUCKY_CARD_CONDITION,
} from "@/shop/cards/protocol";
import { activationReward, CardStep, dailyReward, freeDaysEnd, nextCardStep, priceOfCard } from "@/shop/cards/rules";
import { charge, countOf, give, giveWhatFits } from "../core/goods/inventory";
import { chapterChanged } from "../core/player/profile";
import { ensureOpen, isOpen } from "../core/switches";
import { mailUnclaimed } from "../social/mail/mail";
import { isResident, type Person } from "../social/people/people";
import { type Product, sell } from "./payments";

/**
 * Each card stands for two VIP levels of a resident: VIP 4 shows cards 1 and 2, VIP 3 only card 1.
 */
const VIP_OF_CARD = 2;

/** What lasts. Today's claims are kept apart, so that midnight clears them. */
const cards = playerRecord("privilegeCards", (): CardStates => ({}));
const claims = dailyRecord("privilegeClaims", () => ({ types: [] as number[] }), mailGifts);
/**
 * Remembered apart from the token itself, so that a player who has used the token does not get
 * another.
 */
const tokens = playerRecord("privilegeToken", () => ({ given: false }));

/**
 * Builds a fresh object with an explicit 0 or 1 for every card's o and c flags. If today's types
 * are [2], c2 is 1 and the other c flags are 0. Changes must go to cards.of, since writes to this
 * copy are lost.
 */
function statesOf(player: Player): CardStates {
  const { types } = claims.of(player);
  const { t1 = 0, tcs1 = 0, ...lasting } = cards.of(player);
  const claimed = Object.fromEntries(CARD_TYPES.map((type) => [`c${type}`, Number(types.includes(type))]));
  const active = Object.fromEntries(CARD_TYPES.map((type) => [`o${type}`, lasting[`o${type}`] ?? 0]));
  return { ...lasting, ...active, ...claimed, t1, tcs1 };
}

/** The gifts of a day belong to whoever has bought the card. Those of the free days lapse. */
function mailGifts(player: Player, { types }: { types: number[] }): void {
  const states = cards.of(player);
  // A day is missed when the card is active, was not claimed and, for card 1, is not on trial.
  const missed = CARD_TYPES.filter(
    (type) => states[`o${type}`] && !(type === 1 && states.tcs1) && !types.includes(type),
  );
  // A mailed day counts as a claimed one, so d grows here just as it does in claim.
  for (const type of missed) states[`d${type}`] = (states[`d${type}`] ?? 0) + 1;
  mailUnclaimed(player, missed.flatMap(dailyReward));
}

/**
 * True during the free days of card 1 too, because the trial sets the same o1 flag as a purchase.
 */
export const hasCard = (player: Player, type: number): boolean => Boolean(cards.of(player)[`o${type}`]);

/** A resident has bought the cards one after another. */
const shows = (person: Person, type: number): boolean =>
  isResident(person) ? person.vip >= VIP_OF_CARD * type : hasCard(person, type);

const privilegesOf = (person: Person): number[] => CARD_TYPES.filter((type) => shows(person, type));

const sendStates = (player: Player) => player.push(CardPush.states, statesOf(player));

/**
 * Activation and claims share this one answer, so a request passes only if it names exactly the
 * step that comes next for the card.
 */
const stepOf = (player: Player, type: number): CardStep =>
  nextCardStep(type, statesOf(player), countOf(player, CARD_TOKEN) > 0);

/** Ends the free days of card 1, be it that they are over or that the player has bought it. */
function endFreeDays(player: Player): void {
  Object.assign(cards.of(player), { o1: 0, t1: 0, tcs1: 0 });
}

/** Whoever has bought card 1 has nothing left to try. */
function takeToken(player: Player): void {
  const count = countOf(player, CARD_TOKEN);
  // Takes every token held. With none, charge is not called at all.
  if (count > 0) charge(player, [{ tid: CARD_TOKEN, count }], GoodsReason.Quiet);
}

const card: Product = {
  name: "privilege card",
  // An active card cannot be ordered again, except card 1 on trial, which may be bought before its
  // free days are over.
  check(player, type) {
    const { [`o${type}`]: isActive, tcs1 } = statesOf(player) as Record<string, number | undefined>;
    ensure(!isActive || (type === 1 && tcs1), "the card is active");
  },
  grant(player, type) {
    // endFreeDays sets o1 to 0, so it has to run before the line below that sets the flag. The
    // other way round, the buyer of card 1 would end up without it.
    if (type === 1) {
      endFreeDays(player);
      takeToken(player);
    }
    cards.of(player)[`o${type}`] = 1;
    sendStates(player);
  },
};

/**
 * The subject is a card id, which is matched back to its type before price and switch are looked
 * up.
 */
function buy(player: Player, { subject, total_fee: fee }: { subject: number; total_fee: number }): void {
  const type = found(
    CARD_TYPES.find((candidate) => cardId(candidate) === subject),
    "no such card",
  );
  const yuan = found(priceOfCard(type), "not on sale");
  // The client names the fee itself, so it must equal the listed price exactly: a card of 68 yuan
  // needs 6800.
  ensure(fee === yuan * FEN_PER_YUAN, "not its price");
  ensureOpen(player, CardSwitch[type]);
  sell(player, card, type, yuan);
}

function activate(player: Player): void {
  ensure(stepOf(player, 1) === CardStep.Activate, "the card is active");
  charge(player, [{ tid: CARD_TOKEN, count: 1 }], GoodsReason.Use);
  // t1 holds the second at which the trial began, from which onNewDay reckons its end.
  Object.assign(cards.of(player), { o1: 1, t1: player.second, tcs1: 1 });
  sendStates(player);
}

/**
 * Both kinds of claim write their mark and then give the reward.
 */
function claim(player: Player, type: number, step: CardStep): void {
  ensure(stepOf(player, type) === step, "nothing to claim");
  const states = cards.of(player);
  if (step === CardStep.ClaimActivation) {
    // The activation gift is marked in the lasting record, so midnight does not bring it back.
    states[`a${type}`] = 1;
    give(player, activationReward(type), GoodsReason.Reward);
  } else {
    states[`d${type}`] = (states[`d${type}`] ?? 0) + 1;
    // This entry blocks a second claim today and keeps mailGifts from sending the same gift again.
    // The d counter above lasts beyond the day.
    claims.of(player).types.push(type);
    give(player, dailyReward(type), GoodsReason.Reward);
  }
  sendStates(player);
}

/** Every player may try card 1 for some days, from the chapter on that opens the cards. */
function giveToken(player: Player): void {
  const token = tokens.of(player);
  if (token.given || hasCard(player, 1) || !isOpen(player, CardSwitch.All)) return;
  // giveWhatFits returns what found no room. The token counts as given only when that list is
  // empty; otherwise the next login or chapter change tries again.
  token.given = giveWhatFits(player, [{ tid: CARD_TOKEN, count: 1 }], GoodsReason.Quiet).length === 0;
}

const cardArg = arg.oneOf(CARD_TYPES.map(cardId));

/**
 * Subtracting cardId(0) turns an id back into its type, so cardId(2) gives 2. This holds as long
 * as cardId adds the type to a fixed base.
 */
export default defineServerFeature({
  products: [card],
  conditions: { [LUCKY_CARD_CONDITION]: (player) => Number(hasCard(player, LUCKY_CARD)) },
  requests: [
    on(
      PlayerRequest.charge,
      [null, null, null, v.strictObject({ total_fee: arg.count, subject: cardArg })],
      (player, ...args) => buy(player, args[3]),
    ),
    on(CardRequest.operate, [CardOp.Activate, cardId(1)], activate),
    on(CardRequest.operate, [CardOp.ClaimDaily, cardArg], (player, _op, id) =>
      claim(player, id - cardId(0), CardStep.ClaimDaily),
    ),
    on(CardRequest.operate, [CardOp.ClaimActivation, cardArg], (player, _op, id) =>
      claim(player, id - cardId(0), CardStep.ClaimActivation),
    ),
  ],
  profile: (person) => ({ privileges: privilegesOf(person) }),
  // Someone without privileges sends no such field at all, not an empty list.
  chatSender(person) {
    const privileges = privilegesOf(person);
    return privileges.length > 0 ? { privileges } : {};
  },
  listeners: [when(chapterChanged, giveToken)],
  onNewDay(player) {
    const { t1 } = cards.of(player);
    // Buying card 1 resets t1 to 0, so a bought card never expires here. The states are sent even
    // when nothing ended, because a new day also resets the claim flags.
    if (t1 && player.second >= freeDaysEnd(t1)) endFreeDays(player);
    sendStates(player);
  },
  onLogin(player) {
    giveToken(player);
    sendStates(player);
  },
});
