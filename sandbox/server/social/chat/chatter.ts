import { MINUTE, type World } from "@sandbox/server/runtime";
import type { ChatLine } from "@/social/chat/protocol";
import { newsBetween } from "./news";
import { smallTalkBetween } from "./smallTalk/smallTalk";

const TALK_REMEMBERED = 20 * MINUTE;
const NEWS_REMEMBERED = 60 * MINUTE;

/** Everything that residents have said, and what was said of them, after one moment and up to another. */
export const chatterBetween = (world: World, after: number, until: number): ChatLine[] => [
  ...smallTalkBetween(world, after, until),
  ...newsBetween(world, after, until),
];

/** The same for someone who comes now. */
export const chatterBefore = (world: World): ChatLine[] => [
  ...smallTalkBetween(world, world.now - TALK_REMEMBERED, world.now),
  ...newsBetween(world, world.now - NEWS_REMEMBERED, world.now),
];
