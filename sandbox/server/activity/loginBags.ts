import { defineServerFeature, when } from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import { profileOf } from "../core/player/profile";
import { charged } from "../shop/payments";
import type { ActivityKind } from "./ActivityKind";
import { countActivity } from "./activities";
import { purchases } from "./unclaimed";

/** A gift can be had on its own login day only: its `value`. It may ask for a VIP grade, or for an amount paid. */
export const loginBags: ActivityKind = {
  progress({ player, state }, { id, condition: { value: day, p1: grade, p2: amount }, totalFinish }) {
    const isDue = state.loginDays === day && profileOf(player).svip >= grade && state.actData.p1 >= amount;
    // One that was paid for is owed for good, as if it had been bought.
    if (isDue && amount > 0) state.purchases[id] = 1;
    return isDue ? totalFinish : 0;
  },
  report: ({ state }) => ({ p1: state.loginDays, p2: state.actData.p1 }),
  untaken: purchases,
};

export default defineServerFeature({
  activityKinds: { [ActivityType.LoginBag]: loginBags },
  listeners: [when(charged, (player, yuan) => countActivity(player, ActivityType.LoginBag, yuan))],
});
