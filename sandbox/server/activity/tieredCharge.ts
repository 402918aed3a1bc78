/*
 * Lets a player choose one pack for each tier that his charges have reached. Every charge adds its
 * yuan to the activity, and a request then names the pack by its id in `extra`. Tiers left
 * unclaimed at the end are paid with the first pack whose conditions the player meets.
 */
import { defineServerFeature, ensure, type Player, when } from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import { V9_PACK_TYPE } from "@/activity/tieredCharge/rules";
import { conditionsOfPack } from "@/core/conditions/rules";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { conditionTest } from "../core/conditions";
import { give } from "../core/goods/inventory";
import { refuseWithTip } from "../core/notices";
import { packById } from "../shop/packs";
import { charged } from "../shop/payments";
import type { ActivityKind } from "./ActivityKind";
import { countActivity } from "./activities";
import { tiersLeft } from "./unclaimed";

function canHave(player: Player, pack: GiftPackTemp): boolean {
  const reached = conditionTest(player);
  // A pack without conditions passes, as `every` is true for an empty list.
  return conditionsOfPack(pack).every(({ type, value }) => reached(type, value));
}

/** Each tier pays one of several packs, which the request names. Whoever has named none gets the first. */
const tieredCharge: ActivityKind = {
  receive(run, tier, { count, extra }) {
    ensure(typeof extra === "number" && count === 1, "no pack chosen");
    const pack = packById(extra);
    // The id comes from the request, so the pack must belong to this activity and to the very tier
    // that is claimed. Otherwise a low tier could pay out the pack of a high one.
    ensure(pack.mastype === V9_PACK_TYPE && pack.sontype === tier.condition.p1, "not a pack of this tier");
    if (!canHave(run.player, pack)) refuseWithTip("turnup090");
    // Claimed before anything is given, so a claim that throws hands out no goods.
    run.claim(tier);
    give(run.player, previewGoods(pack.preview), GoodsReason.Reward);
  },
  untaken(activity, state, player) {
    const left = tiersLeft(activity, state, (_tier, { actData }) => actData.p1);
    return left.flatMap(({ conditionList: [condition] }) => {
      // Conditions are tested when the activity is settled, with the player as he is then.
      const packs = IndulgenceGiftCate.instance.getTempByMasAndsontype(V9_PACK_TYPE, condition?.p1 ?? 0);
      return previewGoods(packs.find((pack) => canHave(player, pack))?.preview);
    });
  },
};

export default defineServerFeature({
  activityKinds: { [ActivityType.TieredCharge]: tieredCharge },
  packChecks: { [V9_PACK_TYPE]: () => ensure(false, "chosen in the activity, not bought") },
  listeners: [when(charged, (player, yuan) => countActivity(player, ActivityType.TieredCharge, yuan))],
});
