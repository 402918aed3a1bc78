import { MINUTE, type Player } from "@sandbox/server/runtime";
import type { ChatLine } from "@/social/chat/protocol";
import { isMuted } from "./muted";
import { newsBetween } from "./news";
import { LOCAL_TALK, smallTalkBetween, WORLD_TALK } from "./smallTalk/smallTalk";

declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    /** What residents say to this player in a room of the feature's, after one moment and up to another. */
    chatter?(player: Player, after: number, until: number): ChatLine[];
  }
}

export const byTime = (a: ChatLine, b: ChatLine): number => (a.rtime ?? 0) - (b.rtime ?? 0);

const TALK_REMEMBERED = 20 * MINUTE;
const NEWS_REMEMBERED = 60 * MINUTE;

/**
 * Everything that residents have said, and what was said of them, after one moment and up to another. What is older than
 * anybody remembers is left out, as the clock can leap by days.
 */
export function chatterBetween(player: Player, after: number, until: number): ChatLine[] {
  const talkFrom = Math.max(after, until - TALK_REMEMBERED);
  const { world } = player;
  const lines = [
    ...smallTalkBetween(world, WORLD_TALK, talkFrom, until),
    ...smallTalkBetween(world, LOCAL_TALK, talkFrom, until),
    ...world.features.having("chatter").flatMap((feature) => feature.chatter(player, talkFrom, until)),
    ...newsBetween(world, Math.max(after, until - NEWS_REMEMBERED), until),
  ];
  return lines.filter(({ uid = 0 }) => !isMuted(world, uid)).sort(byTime);
}

/** The same for someone who comes now. */
export const chatterBefore = (player: Player): ChatLine[] => chatterBetween(player, 0, player.now);
