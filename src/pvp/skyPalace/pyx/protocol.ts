import { push, request } from "@/core/net/messages";

/** Grades by son type; whatever is missing has none yet. */
export interface PyxRecord {
  suits: Record<number, number>;
  parts: Record<number, number>;
  skills: Record<number, number>;
}

export const PyxPush = { pyx: push<Partial<PyxRecord>>(32662) };

/** Activates or advances a suit, raises a skill, or raises each of some parts. */
export const PyxOp = { Suit: 2, Skill: 3, Parts: 4 } as const;

export type PyxArgs =
  [op: typeof PyxOp.Suit | typeof PyxOp.Skill, sonType: number] | [op: typeof PyxOp.Parts, none: null, parts: number[]];

export const PyxRequest = { raise: request<PyxArgs>(32662) };
