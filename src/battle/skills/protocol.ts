import { push, request } from "@/core/net/messages";

export interface LearnedSkill {
  sonType: number;
  grade: number;
  star: number;
}

/** What an inlay slot holds in place of a skill's son type. */
export const InlaySlot = { Locked: -1, Empty: 0 } as const;

export const InlayOp = { FirstEmptySlot: 4 } as const;

export const SkillPush = {
  /** All of them. */
  learned: push<LearnedSkill[]>(30521),
  inlaid: push<number[]>(30522),
};

export const SkillRequest = {
  inlay: request<[slot: number, sonType: number, op: number]>(30521),
};
