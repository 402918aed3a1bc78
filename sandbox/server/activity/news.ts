import { defineServerFeature } from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import { nothing, notice } from "./unclaimed";

export default defineServerFeature({
  activityKinds: {
    [ActivityType.LoginPop]: notice,
    [ActivityType.WeekEntry1]: notice,
    [ActivityType.WeekEntry2]: notice,
    [ActivityType.SuperMember]: { untaken: nothing },
    [ActivityType.NewVersionGift]: { untaken: nothing },
  },
});
