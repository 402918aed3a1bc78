import { push, request } from "@/core/net/messages";

/** When a rare find shines: only if it falls straight down, or also among all that scatters round that. */
export const DropLight = { Straight: 1, Always: 2 } as const;

export interface DropRecord {
  /** The goods id. */
  id: number;
  count: number;
  /** A `DropLight`, for a rare find. */
  sg?: number;
}

export const HangupPush = {
  /** What the monsters of the node leave behind. */
  drops: push<DropRecord[]>(960),
};

export const HangupRequest = {
  /** The player meets a node of this many monsters. The loot of an unfinished node is forfeited. */
  drops: request<[monsters: number]>(30420),
  /** They are slain, or some of their drops lie there as he leaves: the player takes their experience and all drops. */
  collect: request(30421),
};
