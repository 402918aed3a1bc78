import type { FunnyCondVo, TierDefinition } from "@/activity/model/protocol";
import type { GoodsAmount } from "@/core/goods/goodsList";

export const GODS_HOUSE_SWITCH = 273;

/** The `p7` of a tier whose limit is shown. */
export const SHOWS_LIMIT = "1";

/** What one piece of a tier costs: `p2` of the goods `p1`. */
export function priceOfTier({ conditionList: [condition] }: { conditionList: Partial<FunnyCondVo>[] }): GoodsAmount {
  return { tid: condition?.p1 ?? 0, count: condition?.p2 ?? 0 };
}

export function goodsOfTier({ rewardList: [reward] }: Pick<TierDefinition, "rewardList">): GoodsAmount {
  return { tid: reward?.tempId ?? 0, count: reward?.count ?? 1 };
}
