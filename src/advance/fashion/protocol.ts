import type { CardRecord } from "@/advance/shared/CardSystem";
import { classicOperations, type Operations } from "@/advance/shared/operations";
import { push } from "@/core/net/messages";

export const FashionPush = {
  grade: push<CardRecord>(841),
  stars: push<CardRecord>(842),
  skill: push<CardRecord>(848),
  awake: push<CardRecord>(1051),
};

const PILL_REQUEST = 803;

/** All pills share a request of their own. */
export const fashionOperations: Operations = {
  ...classicOperations({ grade: 800, star: 801, skill: 802, wear: 804, poolPill: PILL_REQUEST, awake: 986 }),
  pill: [PILL_REQUEST, 4, "kind", "son"],
  allPills: [PILL_REQUEST, 5, "son"],
};

/** The go-to links to the grade page and to the cards. */
export const FashionJump = { grade: 3127, cards: 3128 } as const;

/** Told before the first lesson. */
export const FASHION_STORY = "fashion_open";
