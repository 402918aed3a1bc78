/*
 * Holds the message numbers of the talisman. The pushes and the operations cover the same six
 * kinds of growth but have separate numbers, such as 868 for the pushed stars and 832 for the star
 * operation.
 */
import type { CardRecord } from "@/advance/shared/CardSystem";
import { classicOperations, type Operations } from "@/advance/shared/operations";
import { push, request } from "@/core/net/messages";

export const TailsmanPush = {
  grade: push<CardRecord>(867),
  stars: push<CardRecord>(868),
  skill: push<CardRecord>(873),
  fetters: push<CardRecord>(917),
  talents: push<CardRecord>(1013),
  awake: push<CardRecord>(1045),
};

export const tailsmanOperations: Operations = classicOperations({
  grade: 831,
  star: 832,
  skill: 833,
  fetter: 883,
  talent: 955,
  awake: 980,
});

/**
 * The fixed first argument of the reward request; its literal type lets no other number through.
 */
export const TAKE_REWARD = 1;
export const TailsmanRequest = { timeLimitedReward: request<[op: typeof TAKE_REWARD, rewardId: number]>(931) };

/** The go-to links to the grade page and to the cards. */
export const TailsmanJump = { grade: 3113, cards: 3114 } as const;
