import type { CardRecord } from "@/advance/shared/CardSystem";
import type { Operations } from "@/advance/shared/operations";
import { push, request } from "@/core/net/messages";

/** The master types of the masks' rows, which are also the op codes of their one request. */
export const FaceMaskType = { devour: 377, grade: 378, card: 379, talent: 380 } as const;

const FACE_MASK_REQUEST = 1103;
const WEAR = 999;

export const FaceMaskRequest = {
  /** Devours all that is held of some kinds. */
  devour: request<[op: typeof FaceMaskType.devour, null, null, kinds: number[]]>(FACE_MASK_REQUEST),
  breakThrough: request<[op: typeof FaceMaskType.grade, track: 1]>(FACE_MASK_REQUEST),
};

export const faceMaskOperations: Operations = {
  star: [FACE_MASK_REQUEST, FaceMaskType.card, "son"],
  talent: [FACE_MASK_REQUEST, FaceMaskType.talent, "son"],
  wear: [FACE_MASK_REQUEST, WEAR, "son"],
};

export const FaceMaskPush = {
  devoured: push<CardRecord>(1223),
  grade: push<CardRecord>(1224),
  stars: push<CardRecord>(1225),
  skills: push<CardRecord>(1226),
  result: push<{ result: number }>(1227),
};

/** What the server tells of the track. A grade's row may offer a pack for either. */
export const FaceMaskResult = { BrokeThrough: 1, Filled: 2 } as const;

/** The go-to links to the grade page and to the cards. */
export const FaceMaskJump = { grade: 3131, cards: 3132 } as const;
