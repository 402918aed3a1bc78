import type { GoodsAmount } from "@/core/goods/goodsList";
import type { GoodsTraits } from "@/core/goods/protocol";
import { push, request } from "@/core/net/messages";

declare module "@/core/config/rows" {
  interface PrivilegeTemp {
    /** The motto of a type of random cards. */
    tempName?: string;
  }
}

export const RANDOM_CARD_SWITCH = 577;
export const RANDOM_CARD_JUMP = 31503;
export const CARD_PACKS_JUMP = 31504;
/** The place of the cards among the tabs of the phantom god. */
export const RANDOM_CARD_TAB = 4;
/** The privilege rows of the types, by son type. Their `p1` is the record that a placed star is worth. */
export const CARD_TYPES = 146;
/** The gift packs of the types, by son type. Their `value1` is the power that a type needs for one. */
export const CARD_PACKS = 122;

export const SLOTS = 5;
const CODES_PER_TYPE = 100;

/** The code of a slot, which a placed card keeps. */
export const slotCode = (type: number, slot: number): number => type * CODES_PER_TYPE + slot;
export const slotOf = (code: number): number => code % CODES_PER_TYPE;
export const typeOf = (code: number): number => Math.floor(code / CODES_PER_TYPE);

export type RandomCard = GoodsAmount & GoodsTraits & { id: number };

export const RandomCardOp = { Place: 1, TakeOut: 3, Combine: 4, PlaceBest: 5 } as const;

export const RandomCardRequest = {
  place: request<[op: typeof RandomCardOp.Place, type: number, slot: number, card: number]>(31501),
  takeOut: request<[op: typeof RandomCardOp.TakeOut, slotCode: number]>(31501),
  combine: request<[op: typeof RandomCardOp.Combine, left: number, right: number]>(31501),
  /** Fills the slots of a type with the strongest of its cards. */
  placeBest: request<[op: typeof RandomCardOp.PlaceBest, type: number]>(31501),
};

/** The card that a combination has made. */
export const RandomCardPush = { combined: push<{ card: number }>(31501) };
