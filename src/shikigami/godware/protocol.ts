/*
 * Fixes the numbers by which god ware rows, messages and the switch are known; both requests carry
 * a null before the number.
 */
import type { SetRecord } from "@/advance/sets/SetSystem";
import { push, request } from "@/core/net/messages";

export const GodWareType = { Ware: 191, Suit: 192 } as const;
export const GodWarePush = { info: push<SetRecord>(888) };
export const GodWareRequest = {
  step: request<[none: null, ware: number]>(855),
  suitStep: request<[none: null, suit: number]>(856),
};
export const GOD_WARE_SWITCH = 31321;
