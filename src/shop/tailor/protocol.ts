import { request } from "@/core/net/messages";

export const TailorRequest = {
  /** The choices count from 0. */
  buy: request<[rowId: number, main: number, extra: number]>(32702),
};

export const TAILOR_SWITCH = 32702;
/** The sell type of the packs. What each sells is the goods that everybody gets. */
export const TAILOR_SHOP = 32714;
