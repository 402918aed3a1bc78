import type { GiftPackTemp } from "@/core/config/rows";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { mergeGoods } from "@/core/goods/goodsList";
import { rewardsOf } from "./rules";

/** All better rewards of some tiers, the finest first. */
export function bestGoods(tiers: readonly GiftPackTemp[]): GoodsInfo[] {
  const goods = mergeGoods(tiers.flatMap((tier) => rewardsOf(tier).best));
  return GoodsInfo.listOf(goods).sort((a, b) => b.quality - a.quality);
}
