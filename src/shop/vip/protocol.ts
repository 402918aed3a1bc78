import { push } from "@/core/net/messages";

export const VipPush = {
  /** The grade itself is part of the player record. */
  info: push<{ exp: number }>(26),
  /** The grades whose reward has been taken. */
  rewards: push<{ taken: number[] }>(913),
};
