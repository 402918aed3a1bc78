import { push, request } from "@/core/net/messages";

/** Flowers that a friend has sent, until the player has looked at them. */
export interface FlowerGift {
  uid: number;
  name: string;
  tid: number;
  count: number;
}

export const FlowerPush = { gifts: push<Record<string, FlowerGift>>(31760) };

export const FlowerRequest = {
  send: request<[uid: number, tid: number, count: number]>(31761),
  seen: request(31762),
};
