import { push, request } from "@/core/net/messages";

export const CARD_TYPES = [1, 2, 3] as const;

/** The card that brings luck against the field bosses, and the condition that it is active. */
export const LUCKY_CARD = 3;
export const LUCKY_CARD_CONDITION = 32701;

export const CardSwitch = { All: 137, 1: 263, 2: 264, 3: 265 } as const;

export const CardJump = 2741;

/** Starts the free days of card 1. */
export const CARD_TOKEN = 310401901;

/** The state of the cards by type. Flags are 0 or 1. */
export interface CardStates {
  /** The activation reward has been taken. */
  [opened: `a${number}`]: number | undefined;
  /** The card is active. */
  [active: `o${number}`]: number | undefined;
  /** On how many days its reward has been taken. */
  [count: `d${number}`]: number | undefined;
  /** Today's reward has been taken. */
  [claimed: `c${number}`]: number | undefined;
  /** The server second at which the free days of card 1 began. */
  t1?: number;
  /** Card 1 is in its free days. */
  tcs1?: number;
}

/** How often luck may still help against bosses, by where. */
export interface LuckyCounts {
  lck?: number;
  lck70?: number;
  sk106?: number;
}

export const CardOp = { Activate: 1, ClaimDaily: 2, ClaimActivation: 3 } as const;
export type CardOp = (typeof CardOp)[keyof typeof CardOp];

/** What stands for a card in requests and orders. */
export const cardId = (type: number): number => type + 1;

export const CardPush = {
  states: push<CardStates>(29),
  luckyCounts: push<LuckyCounts>(985),
};

export const CardRequest = {
  operate: request<[op: CardOp, cardId: number]>(36),
};
