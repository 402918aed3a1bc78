import { push, request } from "@/core/net/messages";

/** The master type of the cards in the upgrade table. It is also their card type. */
export const FAIRY_CARD = 31541;
export const FAIRY_CARD_SWITCH = 31541;
export const FAIRY_CARD_JUMP = 31541;
export const FAIRY_CARD_TAB = "fairy";

/** The grades of the cards as "grd_<card>", their stars as "star_<card>", and what both are worth by card type. */
export type FairyCardInfo = Record<string, number>;

export const FairyCardPush = { info: push<FairyCardInfo>(906) };

export const FairyCardRequest = {
  grade: request<[zero: 0, card: number, times: 1]>(874),
  star: request<[zero: 0, card: number]>(875),
};
