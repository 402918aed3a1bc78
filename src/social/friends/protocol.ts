import { push, request } from "@/core/net/messages";
import type { ChatLine } from "../chat/protocol";
import type { PersonCard } from "../people/PersonCard";

/** The lists that a player can ask for, which is also where a new friend is found. */
export const FriendList = { Friends: 1, Recommended: 2, Attention: 3, Blacklist: 4 } as const;
export type FriendList = (typeof FriendList)[keyof typeof FriendList];

/** In place of a list: a new friend whom the player found in the chat. */
export const FOUND_IN_CHAT = 8;

export const FriendOption = { Add: 1, Remove: 2 } as const;
export type FriendOption = (typeof FriendOption)[keyof typeof FriendOption];

export const PrivateChat = { Say: 1, Read: 2, Open: 3, Close: 4 } as const;
export type PrivateChat = (typeof PrivateChat)[keyof typeof PrivateChat];

/** A friend, and how the two stand to each other. */
export interface FriendEntry extends PersonCard {
  favor: number;
  /** 1: this one is on the player's list. */
  s1: 0 | 1;
  /** 1: the player is on this one's list. */
  s2: 0 | 1;
}

export interface PrivateLine {
  /** The speaker: the player or the partner. */
  uid: number;
  text: string;
  /** When it was said, in server milliseconds. */
  rtime: number;
}

/** A conversation with one partner. */
export interface WindowRecord {
  uid: number;
  /** 0 while it holds unread lines. */
  read: 0 | 1;
  /** 1 once the player has closed it. */
  close: 0 | 1;
  /** The latest activity, in server milliseconds. */
  t: number;
  /** What lines tell of the partner, and of the player. */
  cvo: ChatLine;
  own?: ChatLine;
}

export interface GiftReceived {
  /** The giver. */
  uid: number;
  name: string;
  tid: number;
  /** In server seconds. */
  time: number;
}

/** Power by the part of the game that it comes from. */
export type PowerShares = Record<string, number>;

export const FriendPush = {
  friends: push<FriendEntry[]>(31725),
  recommended: push<PersonCard[]>(31726),
  /** Those who have the player on their lists, and wait for an answer. */
  attention: push<PersonCard[]>(31727),
  blacklist: push<PersonCard[]>(31728),
  powers: push<Record<number, PowerShares>>(31729),
  /** All conversations, with their lines. */
  windows: push<(WindowRecord & { lines: PrivateLine[] })[]>(31730),
  window: push<WindowRecord>(31731),
  line: push<{ window: WindowRecord; line: PrivateLine }>(31732),
  /** Gifts received, newest first. */
  gifts: push<GiftReceived[]>(31733),
};

export const FriendRequest = {
  list: request<[kind: FriendList]>(31725),
  /** Adds or removes one person, who was found on that list. */
  option: request<[option: FriendOption, foundOn: number, uid: number]>(31726),
  addAll: request<[uids: number[]]>(31727),
  ignoreAll: request<[]>(31728),
  gift: request<[uid: number, tid: number]>(31729),
  compare: request<[uid: number]>(31730),
  /** Says a line to the partner, or reads, opens or closes the conversation. */
  chat: request<[action: PrivateChat, uid: number, unused?: 0, text?: string]>(31731),
};
