/*
 * Runs activity passes, whose tiers open with progress and pay a free reward, plus better ones
 * once the pass is bought. A run's state holds it all: `p1` is set by the purchase, `p2` is the
 * progress, `claims` marks free rewards taken and `p5.best` the better ones. `takeAll` serves both
 * the player's own claims and what is untaken at the end. Tasks, logins, beaten bosses and refined
 * materials move the passes on.
 */
import { defineServerFeature, ensure, Order, type Player, when } from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import type { ActivityTemplate } from "@/activity/model/protocol";
import {
  ActivityPassOp,
  bestRewardsOf,
  freeRewardOf,
  hasBestReward,
  isPassActive,
  passValue,
} from "@/activity/passes/rules";
import { mergeGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { TaskType } from "@/guide/task/protocol";
import { bossesBeaten } from "../battle/bossRoom/fight";
import { give } from "../core/goods/inventory";
import { refuseWithTip } from "../core/notices";
import { daily, taskClaimed } from "../guide/tasks/taskBook";
import { materialsRefined } from "../items/refining";
import { type Product, sell } from "../shop/payments";
import type { ActivityKind } from "./ActivityKind";
import { ActivityRun, type RunState } from "./ActivityRun";
import { countActivity, findTier, sendActivityChanges } from "./activities";
import { unclaimed } from "./unclaimed";

const FREE_PASSES = [ActivityType.Pass2, ActivityType.Pass3, ActivityType.Pass4];

/** What the player has earned and not taken yet, which is then marked as taken. */
function takeAll({ bagList }: Pick<ActivityTemplate, "bagList">, { actData, claims }: RunState) {
  // Both lists are settled before anything is marked. At a value of 20, tiers that need 10 and 20
  // pay, and one that needs 30 does not.
  const free = bagList.filter(({ id, totalFinish }) => passValue(actData) >= totalFinish && !claims[id]);
  const best = bagList.filter((tier) => hasBestReward(tier, actData));
  for (const { id } of free) claims[id] = 1;
  // The two kinds are noted apart, so a tier whose free reward was taken before the purchase can
  // still pay its better ones.
  actData.p5.best = [...(actData.p5.best ?? []), ...best.map(({ id }) => id)];
  return mergeGoods([...free.map(freeRewardOf), ...best.flatMap(bestRewardsOf)]);
}

export const passOfActivity: Product = {
  name: "activity pass",
  // Refuses a second purchase as well as one outside the running time.
  check(player, tierId) {
    const { run } = findTier(player, tierId);
    if (!run.isProcessing || isPassActive(run.state.actData)) refuseWithTip("pack_sold_out");
  },
  grant(player, tierId) {
    findTier(player, tierId).run.state.actData.p1 = 1;
    player.beforeCommit(sendActivityChanges);
  },
};

const boughtPass: ActivityKind = {
  progress: ({ state }) => passValue(state.actData),
  receive({ player, activity, state }, tier, { extra }) {
    const op = typeof extra === "object" ? extra.op : undefined;
    // Buying only starts the sale, at the price in `p3`. The pass becomes active in `grant`, so
    // nothing is claimed here.
    if (op === ActivityPassOp.Buy) {
      sell(player, passOfActivity, tier.id, activity.p3 ?? 0);
      return;
    }
    // Any other `op`, or none, claims just the tier asked for.
    const { bagList } = op === ActivityPassOp.TakeAll ? activity : { bagList: [tier] };
    const goods = takeAll({ bagList }, state);
    ensure(goods.length > 0, "nothing to claim");
    give(player, goods, GoodsReason.Reward);
  },
  untaken: takeAll,
};

export const advancePass = (player: Player, type: number, amount: number): void =>
  countActivity(player, type, amount, "p2");

/** After the activities have counted today's. */
function countLogins(player: Player): void {
  // The count is set, not added to, so running this at login and again on a new day counts no day
  // twice.
  for (const { state } of ActivityRun.ofType(player, ActivityType.LoginPass)) state.actData.p2 = state.loginDays;
  player.beforeCommit(sendActivityChanges);
}

/**
 * The late order lets the activities count today's login before `countLogins` copies `loginDays`.
 */
export default defineServerFeature({
  order: Order.Late,
  products: [passOfActivity],
  activityKinds: {
    [ActivityType.Pass1]: boughtPass,
    [ActivityType.LoginPass]: boughtPass,
    ...Object.fromEntries(FREE_PASSES.map((type) => [type, { untaken: unclaimed }])),
  },
  taskLists: {
    [TaskType.ActivityPass]: {
      period: daily,
      isOn: (player) => ActivityRun.running(player, ActivityType.Pass1) !== undefined,
    },
  },
  onLogin: countLogins,
  onNewDay: countLogins,
  listeners: [
    when(taskClaimed, (player, { tt, p2 = 0 }) => {
      // Only tasks of the pass's own list advance `Pass1`, by the points in their `p2`, whereas
      // every claimed task counts as one for `Pass2`.
      if (tt === TaskType.ActivityPass) advancePass(player, ActivityType.Pass1, p2);
      countActivity(player, ActivityType.Pass2, 1);
    }),
    when(bossesBeaten, (player, count) => countActivity(player, ActivityType.Pass3, count)),
    when(materialsRefined, (player, materials) => countActivity(player, ActivityType.Pass4, materials.length)),
  ],
});
