/*
 * Sells goods for points in an exchange whose floors open with the amount paid. Payments are
 * counted in the activity's state, and both the open floor and the points earned are worked out
 * from it afresh, the points also from the days of login. Only the spending is stored, so the
 * balance is the earned points less `p3`. When the event is over, the same sums decide which goods
 * the remaining points still buy.
 */
import { defineServerFeature, when } from "@sandbox/server/runtime";
import { EXCHANGE_POINT, openFloor, pointsEarned } from "@/activity/floorExchange/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import type { TierDefinition } from "@/activity/model/protocol";
import { multiplyGoods } from "@/core/goods/goodsList";
import { refuseWithTip } from "../core/notices";
import { charged } from "../shop/payments";
import type { ActivityKind } from "./ActivityKind";
import type { ActivityRun } from "./ActivityRun";
import { countActivity } from "./activities";
import { rewardsOf } from "./unclaimed";

const floorOf = ({ activity, state }: ActivityRun) => openFloor(activity, state.actData.p1);
/** What has been spent stands in `p3`. */
const pointsOf = ({ state: { actData, loginDays } }: ActivityRun) => pointsEarned(actData.p1, loginDays) - actData.p3;

/**
 * Reads the raw definition, for tiers that come from the template and not from a run. A missing
 * condition counts as floor 0 and price 0.
 */
const termsOf = ({ conditionList: [condition] }: TierDefinition) => ({
  floor: condition?.value ?? 0,
  price: condition?.p3 ?? 0,
});

const floorExchange: ActivityKind = {
  progress: (run, { condition }) => Number(condition.value <= floorOf(run) && pointsOf(run) >= condition.p3),
  // Both refusals come before the claim, so a refused purchase changes neither the claims nor
  // `p3`. The price is checked for the whole count, whereas `progress` asks just for one piece.
  receive(run, tier, { count }) {
    const { value: floor, p3: price } = tier.condition;
    if (floor > floorOf(run)) refuseWithTip("funny108");
    if (pointsOf(run) < price * count) refuseWithTip("goods_short", { tid: EXCHANGE_POINT });
    run.claim(tier, count);
    run.state.actData.p3 += price * count;
  },
  report: (run) => ({
    p2: pointsOf(run),
    actData: { ...run.state.actData, p5: { floor: floorOf(run) } },
  }),
  /** Points were partly paid for, so the rest buys the dearest goods that it can. */
  untaken(activity, { actData, claims, loginDays }) {
    let points = pointsEarned(actData.p1, loginDays) - actData.p3;
    // The filter makes a new array, so sorting it leaves the template's own order alone.
    const open = activity.bagList.filter((tier) => termsOf(tier).floor <= openFloor(activity, actData.p1));
    const byPrice = open.sort((a, b) => termsOf(b).price - termsOf(a).price);
    return byPrice.flatMap((tier) => {
      const { price } = termsOf(tier);
      // With 100 points and prices of 60 and 30, one of the first leaves 40 and one of the second
      // leaves 10. What the player may still claim of a tier caps its count.
      const count = Math.min(tier.totalGet - (claims[tier.id] ?? 0), Math.floor(points / price));
      points -= price * count;
      return count > 0 ? multiplyGoods(rewardsOf([tier]), count) : [];
    });
  },
};

export default defineServerFeature({
  activityKinds: { [ActivityType.FloorExchange]: floorExchange },
  listeners: [when(charged, (player, yuan) => countActivity(player, ActivityType.FloorExchange, yuan))],
});
