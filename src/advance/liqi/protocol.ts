import type { SetRecord } from "@/advance/sets/SetSystem";
import { push, request } from "@/core/net/messages";

export const LiqiPush = { info: push<SetRecord>(1133) };
export const LiqiRequest = { raise: request<[type: number, sonType: number]>(1038) };
export const LIQI_SWITCH = 31146;
export const LIQI_TAB = "liqi";
export const LIQI_JUMP = 31146;
