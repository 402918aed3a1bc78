import { request } from "@/core/net/messages";

export const SUIT_TYPE = 207;
export const TURN_SUIT_SWITCH = 146;
export const TURN_SUIT_JUMP = 31005;

export const SuitRequest = {
  /** Activates a suit, or raises it. */
  raise: request<[null, suit: number]>(901),
  /** Puts on all its looks that the player has. */
  wear: request<[null, suit: number]>(902),
};

/** Among the light grades, which share the record. */
export const suitKey = (suit: number): string => `suit_${suit}`;
