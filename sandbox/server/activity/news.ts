/*
 * Gives the login pop-up and each week entry the shared `notice` kind, and two further types a
 * kind that leaves nothing untaken.
 */
import { defineServerFeature } from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import { WEEK_ENTRIES } from "@/activity/weekEntries/rules";
import { nothing, notice } from "./unclaimed";

export default defineServerFeature({
  activityKinds: {
    [ActivityType.LoginPop]: notice,
    ...Object.fromEntries(WEEK_ENTRIES.map((type) => [type, notice])),
    [ActivityType.SuperMember]: { untaken: nothing },
    [ActivityType.NewVersionGift]: { untaken: nothing },
  },
});
