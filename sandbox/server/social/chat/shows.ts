import {
  arg,
  defineServerFeature,
  ensure,
  found,
  on,
  type Player,
  playerRecord,
  SECOND,
} from "@sandbox/server/runtime";
import { powerOf, starAttrs } from "@/advance/shared/rules/cardAttrs";
import { rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { sumOf } from "@/core/utils/lists";
import { ChatType } from "@/social/chat/ChatType";
import type { ChatItem } from "@/social/chat/ChatVO";
import { ChatRequest, type ShownThing } from "@/social/chat/protocol";
import { starOf } from "../../advance/shared/cards";
import { titles } from "../../cultivation/titles";
import { passGate } from "./chat";
import { roomOf, sayIn } from "./rooms";
import { senderOf } from "./sender";

declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    /** By master type, what a shown piece tells besides its star, where that is not the power of its cards. */
    chatShows?: Readonly<Record<number, (player: Player, sonType: number) => Partial<ChatItem>>>;
  }
}

const INTERVAL = 110 * SECOND;

const lastShow = playerRecord("chatShows", () => ({ time: 0 }));

/** The record of what the player shows, made from what they own and not from what the client says. */
function recordOf(player: Player, { mt = 0, st = 0, jt, tid }: ShownThing): ChatItem {
  if (tid) return { tid, jt, gr: found(titles.of(player)[tid], "not the player's title").grade };
  const card = found(rowOf(mt, st), "no such piece");
  const star = starOf(player, card);
  ensure(star > 0, "not owned");
  const ownShow = player.world.features.list.find(({ chatShows }) => chatShows?.[mt])?.chatShows?.[mt];
  if (ownShow) return { mt, st, jt, gr: star, ...ownShow(player, st) };
  const owned = rowsOf(mt).filter((row) => starOf(player, row) > 0);
  const power = (row: typeof card) => powerOf(starAttrs(row, starOf(player, row)));
  return { mt, st, jt, gr: star, cap: power(card), p1: sumOf(owned, power), p2: owned.length };
}

function show(player: Player, thing: ShownThing): void {
  const record = lastShow.of(player);
  ensure(player.now >= record.time + INTERVAL, "too soon after the last");
  record.time = player.now;
  const item = recordOf(player, thing);
  passGate(player);
  const room = found(roomOf(player, ChatType.CHANNEL_2), "not in the world");
  sayIn(player.world, room, { ...senderOf(player), op: ChatType.CHANNEL_2, item });
}

export default defineServerFeature({
  requests: [
    on(
      ChatRequest.show,
      [arg.fields({ mt: arg.natural, st: arg.natural, jt: arg.optional(arg.natural), tid: arg.optional(arg.count) })],
      show,
    ),
  ],
});
