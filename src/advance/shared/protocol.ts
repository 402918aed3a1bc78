import { TASK_AWARE_CONDITION } from "@/core/links/addJump";
import { push, request } from "@/core/net/messages";

export const TurnSuitPush = {
  /** Light grades under `lightKey`; the suits add keys of their own. */
  info: push<Record<string, number>>(936),
};

export const TurnSuitRequest = {
  lightUp: request<[null, key: number]>(1028),
};

export const lightKey = (key: number): string => `light_${key}`;

/** The condition on the star of one card, which is named by the id of its row. */
export const CARD_STAR_CONDITION = 113;
/** Reached at 1, once the items of a card have no use left. It is named in the same way. */
export const SPENT_CARD_CONDITION = 31012;
/** Reached at 1, once nothing takes what stands in for the cards of a system, which is named by its card code. */
export const SPENT_SUBSTITUTE_CONDITION = 31013;
/** Reached at 1, once all that takes a goods is at its top. It names the goods. */
export const FULLY_FED_CONDITION = 31015;

/** The conditions of tasks on a card system, which a task's `tar` names by its card code. */
export const CardTask = {
  /** Its track reaches grade `mv`. */
  Grade: 31010,
  /** Its cards have `mv` stars between them. */
  Stars: 31011,
  /** The player wears a card, or one as rare. Here `tar` is the card's goods, which the task's link shows. */
  Wear: TASK_AWARE_CONDITION,
} as const;

/** The keys of a system's records, besides those of plain son types. */
export const RecordKey = {
  exp: (track: number) => `gp_${track}`,
  step: "step",
  worn: "ill",
  poolPills: "swallowed",
  starPower: (sonType: number) => `cgrd_${sonType}`,
  pills: (sonType: number) => `nsd_${sonType}`,
  pillPower: (sonType: number) => `cnsd_${sonType}`,
  giftTaken: (sonType: number) => `gift_${sonType}`,
} as const;
