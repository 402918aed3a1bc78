import { push, request } from "@/core/net/messages";

/** What a button's dot was on for when the player last followed it, and in which server second that was. */
export interface SeenDot {
  causes: readonly string[];
  second: number;
}

/** Those of today, by button. */
export const SeenDotsPush = { all: push<Record<string, SeenDot>>(30118) };

export const SeenDotsRequest = { note: request<[button: string, seen: SeenDot]>(30118) };
