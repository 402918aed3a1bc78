import { push, request } from "@/core/net/messages";
import type { DamageRank } from "@/world/map/protocol";

export const ADVENT_SWITCH = 32273;

export const AdventState = { Waits: 1, Here: 2, Over: 3 } as const;

/** One of the day's world bosses. */
export interface AdventEntry {
  /** An `AdventState`. */
  state: number;
  /** The server second of its opening. */
  open: number;
}

export interface AdventPanel {
  /** What the present boss has left of its life, in per mille, and the whole. */
  hp: number;
  mhp: number;
  /** The server second at which it goes or, while none is here, the next comes. */
  time: number;
  list: AdventEntry[];
  /** The latest boss's position in the list; below 0 before the day's first. */
  index: number;
  /** 1 while a boss is here. */
  nowstate: number;
  /** What the player has done to the latest boss. */
  hurt: number;
}

export interface AdventFight {
  /** Bit i is set once the reward of step i is claimed. */
  bin: number;
  /** The server second at which the player last left a world boss. */
  over: number;
}

export const AdventPush = {
  panel: push<AdventPanel>(892),
  fight: push<AdventFight>(893),
  /** Who has hurt a boss most. `o` is the player's own place, counted from 0 and absent without one. */
  ranking: push<DamageRank>(894),
};

export const AdventRequest = {
  claim: request<[null, step: number]>(864),
  panel: request<[null]>(22109),
  /** Of the player's present map, or else of the latest world boss. Camps with a list of their own share the id. */
  ranking: request<[null, campType: number]>(10010),
};
