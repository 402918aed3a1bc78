import type { CardRecord } from "@/advance/shared/CardSystem";
import { classicOperations, type Operations } from "@/advance/shared/operations";
import { push } from "@/core/net/messages";

export const PetPush = {
  grade: push<CardRecord>(857),
  stars: push<CardRecord>(858),
  fetters: push<CardRecord>(916),
};

/** Pets share one pool of pills, and swallow none of their own. */
export const petOperations: Operations = {
  ...classicOperations({ grade: 821, star: 822, fetter: 882 }),
  pill: undefined,
  allPills: undefined,
};

/** The go-to links to the grade page and to the cards. */
export const PetJump = { grade: 3121, cards: 3122 } as const;
