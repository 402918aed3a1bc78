import { push, request } from "@/core/net/messages";

/** By server day: what the player has bought of each gift, which team gifts are claimed, and whether he has joined. */
export interface NsgPurchases {
  [bought: `c_${number}`]: Record<number, number>;
  [claimed: `bp_${number}`]: number[];
  [joined: `gs_${number}`]: number;
}

/** How many have joined the group buy of a day. */
export type NsgBuyers = Record<`pn_${number}`, number>;

export const NsgPush = {
  purchases: push<NsgPurchases>(938),
  buyers: push<NsgBuyers>(939),
};

export const NsgOp = { Panel: 1, BuyGift: 2, Join: 3, ClaimTeamGift: 4 } as const;

export const NsgRequest = {
  operate: request<
    | [op: typeof NsgOp.Panel, day: number]
    | [op: typeof NsgOp.BuyGift, id: number, count: number]
    | [op: typeof NsgOp.Join | typeof NsgOp.ClaimTeamGift, id: number]
  >(903),
};

export const NSG_SWITCH = 32_861;
