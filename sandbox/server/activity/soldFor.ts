import { type GoodsAmount, multiplyGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { charge } from "../core/goods/inventory";
import { ensureOpen } from "../core/switches";
import type { ActivityKind } from "./ActivityKind";
import type { Tier } from "./ActivityRun";
import { nothing } from "./unclaimed";

/** Tiers that are bought for goods, any number at once, while a function is open to the player. */
export function soldFor(priceOf: (tier: Tier) => GoodsAmount, switchId?: number): ActivityKind {
  return {
    progress: (_run, { totalFinish }) => totalFinish,
    receive(run, tier, { count }) {
      if (switchId) ensureOpen(run.player, switchId);
      run.claim(tier, count);
      charge(run.player, multiplyGoods([priceOf(tier)], count), GoodsReason.Purchase);
    },
    untaken: nothing,
  };
}
