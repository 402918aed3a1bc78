import { push, request } from "@/core/net/messages";

export const XIUXIAN_SWITCH = 354;

export interface OpenStatus {
  /** 1 once the novice award is claimed. */
  noviceaward?: number;
}

export const OpenXiuxianPush = { status: push<OpenStatus>(976) };
export const OpenXiuxianRequest = { claim: request<[]>(932) };
