import type { CardRecord } from "@/advance/shared/CardSystem";
import type { Operations } from "@/advance/shared/operations";
import { push } from "@/core/net/messages";

/** The master types of the upgrade table, which are also the first argument of the beauties' request. */
export const BeautyType = { Beauty: 242, Awake: 261 } as const;

export const BEAUTY_SWITCH = 285;

export const BeautyPush = {
  stars: push<CardRecord>(1009),
  awake: push<CardRecord>(1046),
};

const BEAUTY_REQUEST = 31480;

export const beautyOperations: Operations = {
  star: [BEAUTY_REQUEST, BeautyType.Beauty, "son"],
  awake: [BEAUTY_REQUEST, BeautyType.Awake, "son"],
};

export const BEAUTY_JUMP = 31480;
