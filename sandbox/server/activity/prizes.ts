import { found } from "@sandbox/server/runtime";
import { isClaimedOut } from "@/activity/model/rules";
import { refuseWithTip } from "../core/notices";
import { award } from "../draw/shared/draws";
import { refusable } from "../draw/shared/refusable";
import { type ActivityRun, ensureRunning, type Tier } from "./ActivityRun";

/** Runs a draw of an activity, which goes by the activity's type: a refusal frees the page's buttons. */
export function drawIn(run: ActivityRun, drawsLeft: number, draw: () => Tier["rewardList"]): void {
  const { activity, player } = run;
  refusable(activity.type, () => {
    ensureRunning(run);
    if (drawsLeft < 1) refuseWithTip("funny77");
    const prizes = draw().map(({ tempId, count }) => ({ tid: tempId, count, luck: 0, isCertain: false }));
    award(player, activity.type, prizes);
  });
}

/** Wins one of these tiers that has not been won yet; each is as likely as the others. */
export function winOneOf({ player, state }: ActivityRun, tiers: readonly Tier[]): Tier["rewardList"] {
  const left = tiers.filter((tier) => !isClaimedOut(tier));
  const { id, rewardList } = found(player.world.pick(left), "everything has been won");
  state.claims[id] = 1;
  return rewardList;
}
