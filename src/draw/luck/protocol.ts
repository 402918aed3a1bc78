import { push, request } from "@/core/net/messages";

/** Master types among the gift packs: rewards for luck, and for many draws. Nobody sells them. */
export const LUCK_GIFT_TYPE = 55;
export const STAGE_GIFT_TYPE = 33107;

/** The conditions of the rewards for luck: a ten draw at least so lucky, or at most. */
export const LuckCondition = { Lucky: 34, Unlucky: 35 } as const;

/** The banner over the rewards for luck. */
export const LUCK_BANNER = 32;

/** The activity model keeps by this that the player has looked at the rewards for luck. */
export const LUCK_CLICK_FLAG = 5;

/** The number of the draw hub among the screens whose comments can be followed. */
export const DRAW_COMMENTS = 3;

/** One player's rare prize, with a red packet for whoever is quick. */
export interface LuckNews {
  id: number;
  /** The player. */
  n: string;
  /** The goods. */
  t: number;
}

export const GiftOp = { Stage: 2, Luck: 3, RedPacket: 4 } as const;

export const LuckPush = { news: push<LuckNews>(33106) };
export const LuckRequest = {
  gift: request<
    | [op: typeof GiftOp.Stage | typeof GiftOp.Luck, type: number, tid: number]
    | [op: typeof GiftOp.RedPacket, type: number, null, newsId: number]
  >(33104),
};
