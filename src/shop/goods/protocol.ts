import { push, request } from "@/core/net/messages";
import type { BoughtCounts } from "./rules";

export const ShopPush = {
  /** What the player has bought, by row. Each entry replaces that of its row. */
  bought: push<Record<number, BoughtCounts>>(32701),
};

export const ShopRequest = {
  /** `times` purchases of a row at once. */
  buy: request<[rowId: number, times: number]>(32701),
};
