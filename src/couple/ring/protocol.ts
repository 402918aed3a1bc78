import type { CardRecord } from "@/advance/shared/CardSystem";
import { codedOperations, type Operations } from "@/advance/shared/operations";
import { UpgradeType } from "@/advance/shared/UpgradeType";
import { push } from "@/core/net/messages";

/** The master types of the upgrade table, which are also the first argument of the ring's requests. */
export const RingType = { Look: 194, Ring: 195, Talent: 231 } as const;

export const RING_SWITCH = 31470;

/** The look that brings the couple's skill, whose level is its star. */
export const SKILL_LOOK = 1;

export const RingPush = {
  /** The grade of the ring, and its talents. */
  ring: push<CardRecord>(588),
  looks: push<CardRecord>(889),
};

const RING_REQUEST = 31470;

export const ringOperations: Operations = {
  ...codedOperations(RING_REQUEST, { card: RingType.Look, pill: UpgradeType.Pill, talent: RingType.Talent }),
  grade: [RING_REQUEST, RingType.Ring, "son", "oneKey"],
  allPills: [RING_REQUEST, UpgradeType.Pill, "son"],
};

/** The go-to links to the ring, and to its looks. */
export const RingJump = { ring: 31470, looks: 31471 } as const;
