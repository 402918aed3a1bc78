/*
 * Earns three treasure activities by counting ten draws straight into the activity on the server,
 * so their cases need no draw to be played and no tickets to be held.
 */
import { countActivity } from "@sandbox/server/activity/activities";
import { type ActivityCase, defineActivityCases } from "@tests/activity/defineActivityCases";
import { ActivityType } from "@/activity/model/ActivityType";

const afterDraws = (type: number): ActivityCase => ({
  earn: (game) => game.onServer((player) => countActivity(player, type, 10)),
});

export default defineActivityCases({
  [ActivityType.MoonTreasure]: afterDraws(ActivityType.MoonTreasure),
  [ActivityType.HarmonyDrawTreasure]: afterDraws(ActivityType.HarmonyDrawTreasure),
  [ActivityType.GodsDrawTreasure]: afterDraws(ActivityType.GodsDrawTreasure),
});
