import type { SetRecord } from "@/advance/sets/SetSystem";
import { push, request } from "@/core/net/messages";

export const InheritedPush = { info: push<SetRecord>(965) };
export const InheritedRequest = { raise: request<[type: number, sonType: number]>(914) };
export const INHERITED_SWITCH = 31147;
export const INHERITED_JUMP = 31147;
export const INHERITED_TAB = 31147;
