/*
 * Lists the numbers of the blade's messages, with pushes that each carry a `CardRecord`.
 */
import type { CardRecord } from "@/advance/shared/CardSystem";
import { classicOperations, type Operations } from "@/advance/shared/operations";
import { push } from "@/core/net/messages";

export const BladePush = {
  grade: push<CardRecord>(865),
  stars: push<CardRecord>(866),
  skill: push<CardRecord>(872),
  fetters: push<CardRecord>(915),
  talents: push<CardRecord>(980),
  awake: push<CardRecord>(1043),
};

/**
 * Each operation has a number of its own, where the artifacts send one request with op codes.
 */
export const bladeOperations: Operations = classicOperations({
  grade: 828,
  star: 829,
  skill: 830,
  fetter: 881,
  talent: 928,
  awake: 978,
});

/** The go-to links to the grade page and to the cards. */
export const BladeJump = { grade: 3123, cards: 3124 } as const;
