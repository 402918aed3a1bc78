/*
 * Turns the activation of fine cards and the winning of fine titles into lines on the world
 * channel. Two listeners do this for players, while residentsActivation only builds such a line
 * for a resident and leaves the sending to its caller. Both ways share the quality threshold and
 * the line builder.
 */
import { defineServerFeature, type World, when } from "@sandbox/server/runtime";
import type { CardId } from "@/advance/shared/rules/lightRules";
import { rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { NINE_SWORDS } from "@/collection/nineSwords/protocol";
import { SHIKIGAMI_CARDS } from "@/core/config/cardTypes";
import type { UpgradeTemp } from "@/core/config/rows";
import { LegendTrack } from "@/cultivation/legendWeapon/protocol";
import type { Random } from "@/engine/time/random";
import { FairyTrack } from "@/fairy/finding/protocol";
import { ChatType } from "@/social/chat/ChatType";
import { ACTIVATION, type ChatItem } from "@/social/chat/ChatVO";
import type { ChatLine } from "@/social/chat/protocol";
import { ActivationSign } from "@/social/chat/rules";
import { starRaised } from "../../advance/shared/cardOperations";
import { titleWon } from "../../cultivation/titles";
import type { Person } from "../people/people";
import { say } from "./rooms";
import { senderOf } from "./sender";
import { recordOf } from "./shownPiece";

/** The quality from which a new card is news to the world. */
const NOTED = 6;
const SIGNS = Object.values(ActivationSign);

/** Their news open what the player has, and not just the goods that it is made of. */
const SHOWN_WHOLE: ReadonlySet<number> = new Set([LegendTrack.Weapon, FairyTrack.Fairies, NINE_SWORDS]);

export const isNoted = ({ qua = 0 }: UpgradeTemp): boolean => qua >= NOTED;

/**
 * The item's op is set after the spread and so wins over one in the details. The sign follows from
 * the number: with 4 signs, number 10 takes index 2.
 */
const news = (person: Person, number: number, what: ChatItem): ChatLine => ({
  ...senderOf(person),
  op: ChatType.CHANNEL_2,
  item: { ...what, op: ACTIVATION, emoji: SIGNS[number % SIGNS.length] },
});
const activation = (person: Person, { masType: mt, sonType: st }: CardId, details?: ChatItem): ChatLine =>
  news(person, st, { ...details, mt, st });

/**
 * Card types come from whichever features have a cardSystem, so a new system joins in without a
 * change here. SHIKIGAMI_CARDS are added on their own.
 */
export function notedCards({ features }: World): UpgradeTemp[] {
  const systems = features.having("cardSystem").map(({ cardSystem }) => cardSystem);
  return [SHIKIGAMI_CARDS, ...systems.map((system) => system.types.card)].flatMap(rowsOf).filter(isNoted);
}

/** What the world hears of a resident who has just activated a card. */
export function residentsActivation(world: World, resident: Person, chance: Random): ChatLine | undefined {
  const card = chance.pick(notedCards(world));
  return card && activation(resident, card);
}

export default defineServerFeature({
  listeners: [
    when(starRaised, (player, masType, sonType, star) => {
      const card = rowOf(masType, sonType);
      // Star 1 is the activation itself. Later stars, cards without a row and cards below the
      // threshold make no news.
      if (star !== 1 || !card || !isNoted(card)) return;
      const details = SHOWN_WHOLE.has(masType) ? recordOf(player, { mt: masType, st: sonType }) : undefined;
      say(player.world, activation(player, card, details));
    }),
    when(titleWon, (player, { tid, quality = 0 }) => {
      // A title without a quality counts as 0 and stays unannounced. Its tid alone names it and
      // picks its sign.
      if (quality >= NOTED) say(player.world, news(player, tid, { tid }));
    }),
  ],
});
