import { ActivityType } from "@/activity/model/ActivityType";
import { defineActivityCases } from "@tests/activity/defineActivityCases";

export default defineActivityCases({
  // Even its first reward asks for more power than the veteran has.
  [ActivityType.PalaceRewards]: { claim: null },
});
