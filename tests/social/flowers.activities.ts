/*
 * Describes four flower activities by one recipe: open the gift frame on the activity's type, and
 * earn by counting ten towards it on the server.
 */
import { countActivity } from "@sandbox/server/activity/activities";
import { defineActivityCases } from "@tests/activity/defineActivityCases";
import type { Game } from "@tests/driver";
import { ActivityType } from "@/activity/model/ActivityType";

/**
 * The type is handed to evaluate as an argument, and the callback's own parameter hides the outer
 * one.
 */
const gifts = (type: number) => ({
  open: (game: Game) => game.evaluate(({ App }, type) => App.ui.open("FlowerGiftFrame", type), type),
  earn: (game: Game) => game.onServer((player) => countActivity(player, type, 10)),
});

export default defineActivityCases({
  [ActivityType.FlowerDayGift]: gifts(ActivityType.FlowerDayGift),
  [ActivityType.FlowerTargets]: gifts(ActivityType.FlowerTargets),
  [ActivityType.FlowerTasks]: gifts(ActivityType.FlowerTasks),
  [ActivityType.FlowerGiftRank]: gifts(ActivityType.FlowerGiftRank),
});
