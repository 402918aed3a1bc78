import { push, request } from "@/core/net/messages";

/** Grades by son type; whatever is missing has none yet. */
export interface PyxRecord {
  suits: Record<number, number>;
  parts: Record<number, number>;
  skills: Record<number, number>;
}

export const PyxPush = { pyx: push<Partial<PyxRecord>>(32662) };

/** @public */
export const PyxOp = { Suit: 2, Parts: 4 } as const;

export type PyxArgs = [op: 2, suit: number] | [op: 4, suit: null, parts: number[]];

export const PyxRequest = { raise: request<PyxArgs>(32662) };
