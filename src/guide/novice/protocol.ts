import { push, request } from "@/core/net/messages";

export const XIUXIAN_SWITCH = 30711;
/** The function that is presented once the award's window has closed. */
export const DEMON_DISPLAY_SWITCH = 354;

/** The award's button in the left bar, which also names the picture in its window. */
export const AWARD_BUTTON = "noviceAward";

export interface OpenStatus {
  /** 1 once the novice award is claimed. */
  noviceaward?: number;
}

export const OpenXiuxianPush = { status: push<OpenStatus>(976) };
export const OpenXiuxianRequest = { claim: request<[]>(932) };
