/*
 * Sells packs in two steps: a purchase raises the tier's count, and a separate request takes the
 * goods. What is bought but not taken remains visible as progress, and is handled by `purchases`
 * when the activity ends.
 */
import { defineServerFeature, ensure } from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { FOR_MONEY, MascotPackOp } from "@/guild/mascot/rules";
import type { ActivityKind } from "../../activity/ActivityKind";
import { paidTier } from "../../activity/commonKinds";
import { purchases } from "../../activity/unclaimed";
import { charge } from "../../core/goods/inventory";
import { refuseWithTip } from "../../core/notices";
import { sell } from "../../shop/payments";
import { ownMascot } from "./mascots";

/** Packs for jade, or for money once the mascot has grown enough. */
const packs: ActivityKind = {
  // Bought 3 and taken 1 leaves 2 to take.
  progress: ({ state }, tier) => (state.purchases[tier.id] ?? 0) - tier.haveGet,
  receive(run, tier, { extra }) {
    const { player, activity } = run;
    const { value, p1: yuan, p2: jade, p3: grade } = tier.condition;
    const op = typeof extra === "object" ? extra.op : 0;
    if (op === MascotPackOp.Take) {
      run.claim(tier);
      return;
    }
    // The tier decides the currency, and a request that names the other one is refused before any
    // payment.
    ensure(op === (value === FOR_MONEY ? MascotPackOp.Pay : MascotPackOp.Jade), "sold for something else");
    paidTier.check(player, tier.id);
    if (op === MascotPackOp.Pay) {
      // A grade equal to the required one is enough. Jade packs have no such condition.
      if (ownMascot(player, activity).grade < grade) refuseWithTip("fm_20");
      sell(player, paidTier, tier.id, yuan);
    } else {
      charge(player, [{ tid: Currency.point, count: jade }], GoodsReason.Purchase);
      paidTier.grant(player, tier.id);
    }
  },
  untaken: purchases,
};

export default defineServerFeature({ activityKinds: { [ActivityType.MascotPack]: packs } });
