import { ensure, found, type Player } from "@sandbox/server/runtime";
import { rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import type { UpgradeTemp } from "@/core/config/rows";
import { sumOf } from "@/core/utils/lists";
import type { ChatItem } from "@/social/chat/ChatVO";
import type { ShownThing } from "@/social/chat/protocol";
import { gainPower } from "../../advance/shared/cardGain";
import { starOf } from "../../advance/shared/cards";
import { titles } from "../../cultivation/titles";

declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    /** By master type, what a shown piece tells besides its star, where that is not just the `worthOf` a card. */
    chatShows?: Readonly<Record<number, (player: Player, sonType: number) => Partial<ChatItem>>>;
  }
}

/** The power of a card, and the power and the number of all of its kind. */
export function worthOf(player: Player, card: UpgradeTemp): Pick<ChatItem, "cap" | "p1" | "p2"> {
  const owned = rowsOf(card.masType).filter((row) => starOf(player, row) > 0);
  return { cap: gainPower(player, card), p1: sumOf(owned, (row) => gainPower(player, row)), p2: owned.length };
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
