import type { CardRecord } from "@/advance/shared/CardSystem";
import { codedOperations, type Operations } from "@/advance/shared/operations";
import { push, request } from "@/core/net/messages";

/** The master types of the fire's rows, which are also the op codes of its one request. */
export const FireType = { grade: 175, step: 366, card: 176, talent: 180, fetter: 203, awake: 365 } as const;
const FIRE_PILL_OP = 367;
const FIRE_REQUEST = 834;

/** The only kind of feeding: up to the next grade. */
export const FEED_ONE_GRADE = 1;

export const FireRequest = {
  /** Names the goods only; the server takes of each as many as are still needed. */
  upgrade: request<[op: typeof FireType.grade, track: number, kind: number, tids: number[]]>(FIRE_REQUEST),
  upStep: request<[op: typeof FireType.step, track: number]>(FIRE_REQUEST),
};

export const fireOperations: Operations = codedOperations(FIRE_REQUEST, { ...FireType, pill: FIRE_PILL_OP });

export const FirePush = {
  /** With the step and the talents. */
  grade: push<CardRecord>(1210),
  /** With the fetters. */
  stars: push<CardRecord>(1211),
  awake: push<CardRecord>(1212),
};

/** The go-to links to the grade page and to the cards. */
export const FireJump = { grade: 3115, cards: 3116 } as const;
