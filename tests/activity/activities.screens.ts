import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { ActivityType } from "@/activity/model/ActivityType";

const tabOf = (type: number) => `activity_${type}`;

export default defineScreens({
  screens: {
    activities: {
      open: "funny_1",
      tabs: {
        charge: tabOf(ActivityType.TotalCharge),
        exchange: { open: tabOf(ActivityType.Exchange), popups: { count: "FunnyBagItem > claimBtn" } },
        meals: tabOf(ActivityType.LoginWindow),
        online: tabOf(ActivityType.SuperDiscount),
      },
    },
    mainActivities: { open: "funny" },
  },
});
