import type { GiftPackTemp } from "@/core/config/rows";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { mergeGoods } from "@/core/goods/goodsList";
import { rewardsOf } from "./rules";

/** All better rewards of some tiers, the finest first. */
export function bestGoods(tiers: readonly GiftPackTemp[]): GoodsInfo[] {
  const goods = mergeGoods(tiers.flatMap((tier) => rewardsOf(tier).best));
  return GoodsInfo.listOf(goods).sort((a, b) => b.quality - a.quality);
}

/** The finest of them that not every goal gives. */
export function featuredGoods(tiers: readonly GiftPackTemp[]): GoodsInfo | undefined {
  const [first] = tiers;
  const usual = new Set(first && rewardsOf(first).best.map(({ tid }) => tid));
  const goods = bestGoods(tiers);
  return goods.find(({ tid }) => !usual.has(tid)) ?? goods[0];
}
