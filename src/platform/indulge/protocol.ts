import { push, request } from "@/core/net/messages";

export const Identity = { Unregistered: 0, Adult: 1, Minor: 2 } as const;

export interface IndulgeState {
  /** The play time in seconds. */
  t?: number;
  /** The play time is used up. */
  ith?: number;
  /** One of `Identity`. */
  ictk?: number;
  /** It is an hour at which this player may not play. */
  as?: number;
}

export const IndulgePush = {
  state: push<IndulgeState>(82),
};

export const IndulgeRequest = {
  register: request<[null, null, null, cardNumber: string, name: string]>(148),
};
