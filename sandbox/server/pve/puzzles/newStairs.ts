/*
 * Lets a player finish the sub-chapters of this activity one after another and pays for each at
 * once. The request carries a tier id; `findTier` leads from it to the run, whose `p1` counts the
 * sub-chapters finished so far.
 */
import { arg, defineServerFeature, ensure, on, type Player } from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import { GoodsReason } from "@/core/goods/protocol";
import { isChapterOpen, subChapterAfter } from "@/pve/puzzles/newStairs/rules";
import { StairsOp, StairsRequest } from "@/pve/puzzles/protocol";
import { findTier, sendActivityChanges } from "../../activity/activities";
import { nothing } from "../../activity/unclaimed";
import { conditionTest } from "../../core/conditions";
import { refuseWithTip } from "../../core/notices";
import { giveOrMail } from "../../social/mail/mail";

/** Each pays as soon as it is finished, even into a full bag. They are finished in order. */
function finishSubChapter(player: Player, tierId: number): void {
  const { run, tier } = findTier(player, tierId);
  const { actData } = run.state;
  // The tier id comes from the client and may belong to another activity, so the run's type is
  // checked as well.
  if (run.activity.type !== ActivityType.NewClimbStairs || !run.isProcessing) refuseWithTip("public035");
  // With `p1` at 2 just the tier whose `totalFinish` is 3 passes, which also refuses a repeated
  // request. Both checks must read `p1` before it is raised.
  ensure(tier.totalFinish === actData.p1 + 1, "not the next one");
  ensure(isChapterOpen(subChapterAfter(actData.p1).chapter, conditionTest(player)), "its chapter is locked");
  actData.p1++;
  run.state.claims[tier.id] = 1;
  const goods = tier.rewardList.map(({ tempId: tid, count }) => ({ tid, count }));
  giveOrMail(player, goods, GoodsReason.Reward);
  player.beforeCommit(sendActivityChanges);
}

export default defineServerFeature({
  activityKinds: { [ActivityType.NewClimbStairs]: { untaken: nothing } },
  requests: [
    on(
      StairsRequest.climb,
      [ActivityType.NewClimbStairs, StairsOp.Climb, null, arg.count],
      (player, _type, _op, _layer, tierId) => finishSubChapter(player, tierId ?? 0),
    ),
  ],
});
