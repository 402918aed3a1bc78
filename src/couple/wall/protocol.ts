import { push, request } from "@/core/net/messages";

/** An offer of marriage as the walls show it. */
export interface WallPost {
  /** The poster's account id, as nobody has two posts. */
  postId: number;
  nickname: string;
  sex: number;
  head: number;
  hfrm: number;
  vip: number;
  svip: number;
  /** The power. */
  cap: number;
  /** What the poster has written. */
  content: string;
  /** The kind of betrothal gift that the poster brings. */
  gift: number;
  /** 1 while the poster is online. */
  ol: number;
  /** 1 while the player has answered the post and cannot do so again. */
  asked: 0 | 1;
}

interface Page {
  data: WallPost[];
  pageNum: number;
  totalPage: number;
  totalSize: number;
}

export interface LocalWallPage extends Page {
  pageSize: number;
  /** 1 while the player's own post hangs there. */
  wallstatus: number;
}

export interface CrossWallPage extends Page {
  /** The same. */
  status: number;
  /** The server second from which on the player may cry the post out in the chat again. */
  chat: number;
}

export const PostResult = {
  Posted: 1,
  Married: -1,
  HasPost: -2,
  NoGift: -3,
  Empty: -5,
  BadWords: -7,
  WrongGift: -9,
  TooSoon: -12,
} as const;

export const ProposeResult = {
  Sent: 1,
  Married: -1,
  OtherMarried: -2,
  PostGone: -3,
  AlreadySent: -4,
  TooMany: -5,
  OwnPost: -6,
  NoGift: -8,
  NotOpen: -9,
  /** The other has said yes, or no. */
  Accepted: 101,
  Declined: 102,
  /** The player has said no. */
  TurnedDown: 103,
  /** The other half cannot bring the gift any more. */
  GiftGone: 104,
  TooSoon: 105,
} as const;

export interface OwnPost {
  wallstatus: number;
  crossState: number;
}

interface Result {
  result: number;
}

export const WallPush = {
  local: push<LocalWallPage>(578),
  localPosted: push<Result>(579),
  proposed: push<Result>(581),
  cross: push<CrossWallPage>(655),
  crossPosted: push<Result>(656),
  /** Whom the player has asked, and the server time until which there is no asking again. */
  courted: push<Record<number, number>>(31409),
  /** On which wall the player's own post hangs, if any. */
  ownPost: push<OwnPost>(31410),
};

export const Wall = { Local: 0, Cross: 1 } as const;
export type Wall = (typeof Wall)[keyof typeof Wall];

export const WallRequest = {
  /** Pages count from 1. */
  page: request<[wall: Wall, page: number]>(31402),
  post: request<[wall: Wall, gift: number, content: string]>(31403),
  withdraw: request(31404),
  /** Cries the player's post out in the world's chat. */
  cry: request(31405),
  /** Answers a post that promises this kind of gift. */
  propose: request<[postId: number, gift: number]>(31406),
  /** Proposes to a friend, with a gift of the player's own. */
  invite: request<[uid: number, gift: number]>(31407),
  /** Says yes or no to somebody who has proposed. */
  answer: request<[uid: number, accepts: 0 | 1]>(31408),
};
