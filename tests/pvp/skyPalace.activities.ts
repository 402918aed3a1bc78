import { defineActivityCases } from "@tests/activity/defineActivityCases";
import { ActivityType } from "@/activity/model/ActivityType";

export default defineActivityCases({
  // Even its first reward asks for more power than the veteran has.
  [ActivityType.PalaceRewards]: { claim: null },
});
