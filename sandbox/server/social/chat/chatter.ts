import { MINUTE, type Player } from "@sandbox/server/runtime";
import type { ChatLine } from "@/social/chat/protocol";
import { newsBetween } from "./news";
import { smallTalkBetween, WORLD_TALK } from "./smallTalk/smallTalk";

declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    /** What residents say to this player in a room of the feature's, after one moment and up to another. */
    chatter?(player: Player, after: number, until: number): ChatLine[];
  }
}

const TALK_REMEMBERED = 20 * MINUTE;
const NEWS_REMEMBERED = 60 * MINUTE;

const talkBetween = (player: Player, after: number, until: number): ChatLine[] => [
  ...smallTalkBetween(player.world, WORLD_TALK, after, until),
  ...player.world.features.list.flatMap((feature) => feature.chatter?.(player, after, until) ?? []),
];

/** Everything that residents have said, and what was said of them, after one moment and up to another. */
export const chatterBetween = (player: Player, after: number, until: number): ChatLine[] => [
  ...talkBetween(player, after, until),
  ...newsBetween(player.world, after, until),
];

/** The same for someone who comes now. */
export const chatterBefore = (player: Player): ChatLine[] => [
  ...talkBetween(player, player.now - TALK_REMEMBERED, player.now),
  ...newsBetween(player.world, player.now - NEWS_REMEMBERED, player.now),
];
