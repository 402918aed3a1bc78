import { push } from "@/core/net/messages";

export const VipPush = {
  /** The grade itself is part of the player record. */
  info: push<{ exp: number }>(26),
  /** The grades whose reward has been taken. */
  rewards: push<{ taken: number[] }>(913),
};

export const VIP_SWITCH = 32750;
export const VIP_PREVIEW_SWITCH = 395;
/** The family of the privilege rows that promise the grades to a player who has none. */
export const VIP_PREVIEW_ROWS = 141;
export const VipJump = 2742;
/** What tells its effect apart from that of other boxes with a condition. */
export const VIP_TICKET_KIND = 32751;

export const VipTab = { Gifts: 0, Powers: 1 } as const;
export type VipTab = (typeof VipTab)[keyof typeof VipTab];
