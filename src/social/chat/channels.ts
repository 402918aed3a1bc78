/*
 * Says for a channel which list keeps its lines and how many that list holds. Channels without an
 * entry, such as 16 and the banner's 100, get undefined from the map, so a reader has to allow for
 * that.
 */
import { ChatType } from "./ChatType";

/** How many lines the long, the short and the middle lists keep. */
export const MAX_NUM = 60;
export const MAX_NUM_10 = 10;
export const MAX_NUM_20 = 20;

export type ListName =
  | "chatList"
  | "localChatList"
  | "systemList"
  | "secretNewsList"
  | "martialArtList"
  | "marryList"
  | "familyList"
  | "battleTeamList";

interface Channel {
  list: ListName;
  max: number;
}

/**
 * Channels that are given the same object share one list and its limit: 1, 7 and 9 together keep
 * ten lines, not ten each.
 */
const world: Channel = { list: "chatList", max: MAX_NUM };
const system: Channel = { list: "systemList", max: MAX_NUM_10 };
const couple: Channel = { list: "marryList", max: MAX_NUM_20 };

/** The list that keeps the lines of a channel. */
export const channels: ReadonlyMap<number, Channel> = new Map([
  [ChatType.CHANNEL_1, system],
  [ChatType.CHANNEL_7, system],
  [ChatType.CHANNEL_9, system],
  [ChatType.CHANNEL_2, world],
  [ChatType.CHANNEL_10, world],
  [ChatType.CHANNEL_3, { list: "martialArtList", max: MAX_NUM_10 }],
  [ChatType.CHANNEL_8, { list: "localChatList", max: MAX_NUM_20 }],
  [ChatType.CHANNEL_11, couple],
  [ChatType.CHANNEL_12, couple],
  [ChatType.CHANNEL_13, { list: "familyList", max: MAX_NUM_20 }],
  [ChatType.CHANNEL_17, { list: "battleTeamList", max: MAX_NUM_20 }],
]);
