/*
 * Runs the secret area's draw on top of the shared draw event and adds its great box, a reward
 * that draws earn repeatedly. The state's p1 and p3 decide through greatBoxes how many boxes are
 * ready; they are given on request, or as goods left over when a round ends.
 */
import { defineServerFeature } from "@sandbox/server/runtime";
import { SECRET_AREA, secretAreaOdds } from "@/activity/secretArea/protocol";
import { greatBoxes } from "@/activity/secretArea/rules";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { give, giveConfigured } from "../core/goods/inventory";
import { refuseWithTip } from "../core/notices";
import type { ActivityKind } from "./ActivityKind";
import type { Tier } from "./ActivityRun";
import { drawEvent, runningDraw } from "./drawEvent";

const goodsOf = ({ rewardList }: Pick<Tier, "rewardList">, boxes: number): GoodsAmount[] =>
  rewardList.map(({ tempId: tid, count }) => ({ tid, count: count * boxes }));

/** Its one tier is the great box, which can be earned again and again. */
const greatBox: ActivityKind = {
  progress: () => 0,
  receive({ player, state: { actData } }, tier) {
    const { ready } = greatBoxes(actData);
    if (ready <= 0) refuseWithTip("funny2");
    // All ready boxes are given at once, and p3 keeps count of those given so that they are not
    // ready again.
    actData.p3 += ready;
    give(player, goodsOf(tier, ready), GoodsReason.Reward);
  },
  untaken({ bagList: [tier] }, { actData }) {
    const { ready } = greatBoxes(actData);
    return tier && ready > 0 ? goodsOf(tier, ready) : [];
  },
  // The ready boxes were handed over through untaken, so they are added to p3. Otherwise the next
  // round would give them a second time.
  carried: (_activity, { actData }) => ({
    actData: { p1: actData.p1, p3: actData.p3 + greatBoxes(actData).ready },
  }),
};

const common = drawEvent(SECRET_AREA);

export default defineServerFeature({
  ...common,
  activityKinds: { ...common.activityKinds, [SECRET_AREA.types.draw]: greatBox },
  draws: {
    [SECRET_AREA.luckType]: {
      switchId: SECRET_AREA.switchId,
      // Called only for its refusal when no draw is running, so the run itself is dropped.
      check: (player) => void runningDraw(player, SECRET_AREA),
      pools: (player) => secretAreaOdds(runningDraw(player, SECRET_AREA).activity.p1 ?? 1),
    },
  },
  seedVeteran: (player) => giveConfigured(player, "VETERAN_SECRET_AREA_GOODS"),
});
