import { push, request } from "@/core/net/messages";

export const AttentionOp = { Follow: 1, Leave: 2 } as const;

export const BarragePush = {
  /** New comments on a screen that the player follows. */
  comments: push<{ frame: number; lines: string[] }>(31771),
};

export const BarrageRequest = {
  /** Follows or leaves the comments on a screen, which has a number. */
  attention: request<[op: number, frame: number]>(31771),
};
