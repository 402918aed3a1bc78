import { dayOf, defineServerFeature, when } from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import { profileOf } from "../core/player/profile";
import { charged } from "../shop/payments";
import type { ActivityKind } from "./ActivityKind";
import type { ActivityRun, Tier } from "./ActivityRun";
import { countActivity } from "./activities";
import { purchases } from "./unclaimed";

/**
 * A gift can be had on its own login day only: its `value`. It may ask for a VIP grade, or for an amount paid, and is then
 * owed for good, as if it had been bought.
 */
function noteDue(
  { player, state }: ActivityRun,
  { id, condition: { value: day, p1: grade, p2: amount } }: Tier,
): boolean {
  const isItsDay = state.loginDays === day && state.lastLoginDay === dayOf(player.now);
  const isDue = isItsDay && profileOf(player).svip >= grade && state.actData.p1 >= amount;
  if (isDue && amount > 0) state.purchases[id] = 1;
  return isDue;
}

export const loginBags: ActivityKind = {
  progress: (run, tier) => (noteDue(run, tier) ? tier.totalFinish : 0),
  /** Whoever leaves the game to pay may not come back on the same day. */
  measure: (run) => run.tiers.forEach((tier) => void noteDue(run, tier)),
  report: ({ state }) => ({ p1: state.loginDays, p2: state.actData.p1 }),
  untaken: purchases,
};

export default defineServerFeature({
  activityKinds: { [ActivityType.LoginBag]: loginBags },
  listeners: [when(charged, (player, yuan) => countActivity(player, ActivityType.LoginBag, yuan))],
});
