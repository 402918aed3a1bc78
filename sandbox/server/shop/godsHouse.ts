import type { ActivityKind } from "@sandbox/server/activity/ActivityKind";
import { defineServerFeature } from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import { multiplyGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { GODS_HOUSE_SWITCH, priceOfTier } from "@/shop/godsHouse/rules";
import { charge } from "../core/goods/inventory";
import { ensureOpen } from "../core/switches";

const godsHouse: ActivityKind = {
  progress: (_run, { totalFinish }) => totalFinish,
  receive(run, tier, { count }) {
    ensureOpen(run.player, GODS_HOUSE_SWITCH);
    charge(run.player, multiplyGoods([priceOfTier(tier)], count), GoodsReason.Purchase);
    run.claim(tier, count);
  },
};

export default defineServerFeature({ activityKinds: { [ActivityType.GodsHouse]: godsHouse } });
