import type { CardRecord } from "@/advance/shared/CardSystem";
import { classicOperations, type Operations } from "@/advance/shared/operations";
import { push } from "@/core/net/messages";

export const RidePush = {
  grade: push<CardRecord>(31020),
  stars: push<CardRecord>(31021),
  skill: push<CardRecord>(31022),
  fetters: push<CardRecord>(31023),
  talents: push<CardRecord>(31024),
  awake: push<CardRecord>(31025),
};

export const rideOperations: Operations = classicOperations({
  grade: 31020,
  star: 31021,
  skill: 31022,
  fetter: 31023,
  talent: 31024,
  awake: 31025,
});

/** The go-to links to the grade page, to the cards, and to the card that is worth wearing. */
export const RideJump = { grade: 3111, cards: 3112, finerLook: 3117 } as const;
