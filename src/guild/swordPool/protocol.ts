import { push, request } from "@/core/net/messages";

export const SWORD_POOL_SWITCH = 519;

/** A member's finest sword, which rests in the pool. */
export interface PoolSword {
  uid: number;
  name: string;
  sword: number;
  grade: number;
}

export interface SwordPoolInfo {
  /** How many swords rest there. Without any, the pool is closed. */
  num?: number;
  level?: number;
  /** Towards the next level. */
  exp?: number;
  /** When the week of its lists ends, in milliseconds. */
  endtime?: number;
  /** The player has worshipped there today. */
  worship?: boolean;
  /** The swords of the page that was asked for. */
  list?: PoolSword[];
}

export const SwordPoolPush = {
  /** What has changed. */
  info: push<SwordPoolInfo>(31955),
};

/** An operation of the guild, with the number of a page from 1. */
export const SWORD_POOL_PAGE = 80;

export const SwordPoolRequest = {
  worship: request(31955),
  raise: request(31956),
};
