import { defineServerFeature, when } from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import { PalaceGoal } from "@/pvp/skyPalace/combined/rules";
import { countActivity } from "../../activity/activities";
import { powerOf } from "../../core/player/power";
import { seatFought } from "./seats";

export default defineServerFeature({
  activityKinds: {
    [ActivityType.PalaceRewards]: {
      progress: ({ player, state }, { condition }) =>
        condition.p1 === PalaceGoal.Power ? powerOf(player) : state.actData.p1,
    },
  },
  listeners: [when(seatFought, (player) => countActivity(player, ActivityType.PalaceRewards, 1))],
});
