import { defineServerFeature, ensure, when } from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import { V9_PACK_TYPE } from "@/activity/tieredCharge/rules";
import { conditionsOfPack } from "@/core/conditions/rules";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { conditionTest } from "../core/conditions";
import { give } from "../core/goods/inventory";
import { refuseWithTip } from "../core/notices";
import { packById } from "../shop/packs";
import { charged } from "../shop/payments";
import type { ActivityKind } from "./ActivityKind";
import { countActivity } from "./activities";
import { nothing } from "./unclaimed";

/** Each tier pays one of several packs, which the request names. */
const tieredCharge: ActivityKind = {
  receive(run, tier, { count, extra }) {
    ensure(typeof extra === "number" && count === 1, "no pack chosen");
    const pack = packById(extra);
    ensure(pack.mastype === V9_PACK_TYPE && pack.sontype === tier.condition.p1, "not a pack of this tier");
    const reached = conditionTest(run.player);
    if (!conditionsOfPack(pack).every(({ type, value }) => reached(type, value))) refuseWithTip("turnup090");
    run.claim(tier);
    give(run.player, previewGoods(pack.preview), GoodsReason.Reward);
  },
  untaken: nothing,
};

export default defineServerFeature({
  activityKinds: { [ActivityType.TieredCharge]: tieredCharge },
  packChecks: { [V9_PACK_TYPE]: () => ensure(false, "chosen in the activity, not bought") },
  listeners: [when(charged, (player, yuan) => countActivity(player, ActivityType.TieredCharge, yuan))],
});
