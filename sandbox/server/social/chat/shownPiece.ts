import { ensure, found, type Player } from "@sandbox/server/runtime";
import { capOf, ownStarAttrs, starAttrs } from "@/advance/shared/rules/cardAttrs";
import { rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import type { UpgradeTemp } from "@/core/config/rows";
import { sumOf } from "@/core/utils/lists";
import type { ChatItem } from "@/social/chat/ChatVO";
import type { ShownThing } from "@/social/chat/protocol";
import { cardAccountOf, starOf } from "../../advance/shared/cards";
import { titles } from "../../cultivation/titles";
import { attrsFromGodware } from "../../pvp/skyPalace/godwares";

declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    /** By master type, what a shown piece tells besides its star, where that is not just the `worthOf` a card. */
    chatShows?: Readonly<Record<number, (player: Player, sonType: number) => Partial<ChatItem>>>;
  }
}

/** By its stars or, where it is the look of a godware, by what that gives. */
function powerOf(player: Player, card: UpgradeTemp): number {
  const account = cardAccountOf(player, card.masType);
  const stars = account ? ownStarAttrs(account, card) : starAttrs(card, starOf(player, card));
  return capOf(stars, ...attrsFromGodware(player, card));
}

/** The power of a card, and the power and the number of all of its kind. */
export function worthOf(player: Player, card: UpgradeTemp): Pick<ChatItem, "cap" | "p1" | "p2"> {
  const owned = rowsOf(card.masType).filter((row) => starOf(player, row) > 0);
  return { cap: powerOf(player, card), p1: sumOf(owned, (row) => powerOf(player, row)), p2: owned.length };
}

/** The record of what the player shows, made from what they own and not from what the client says. */
export function recordOf(player: Player, { mt = 0, st = 0, jt, tid }: ShownThing): ChatItem {
  if (tid) return { tid, jt, gr: found(titles.of(player)[tid], "not the player's title").grade };
  const card = found(rowOf(mt, st), "no such piece");
  const star = starOf(player, card);
  ensure(star > 0, "not owned");
  const ownShow = player.world.features.having("chatShows").find(({ chatShows }) => chatShows[mt])?.chatShows[mt];
  return { mt, st, jt, gr: star, ...(ownShow ? ownShow(player, st) : worthOf(player, card)) };
}
