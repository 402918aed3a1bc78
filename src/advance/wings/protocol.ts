import type { CardRecord } from "@/advance/shared/CardSystem";
import { classicOperations, type Operations } from "@/advance/shared/operations";
import { push } from "@/core/net/messages";

export const PinionPush = {
  grade: push<CardRecord>(838),
  stars: push<CardRecord>(839),
  fetters: push<CardRecord>(840),
  skill: push<CardRecord>(847),
  talents: push<CardRecord>(997),
  awake: push<CardRecord>(1050),
};

export const pinionOperations: Operations = {
  ...classicOperations({ grade: 794, star: 795, skill: 797, wear: 798, poolPill: 799, awake: 985 }),
  fetter: [796, null, null, null, ["son", 1, 0]],
  talent: [946, 1, "son", null, null],
};

/** The go-to links to the grade page, to the cards, and to the card that is worth wearing. */
export const PinionJump = { grade: 3101, cards: 3102, finerLook: 3103 } as const;
