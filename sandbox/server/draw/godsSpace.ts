/*
 * Runs the draw of the gods' space on floors of grand prizes. The shared floor draw picks the
 * prize with the player's record in steps; the drawn event then pushes that record's new state,
 * counts the prizes for an activity and refreshes the tasks. What is paid in a day counts for a
 * second activity.
 */
import { defineServerFeature, type Player, playerRecord, when } from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import { GODS_LUCK } from "@/draw/godsSpace/protocol";
import { PlaneSwitch } from "@/pve/godsPlane/protocol";
import { SpacePush } from "@/pve/godsSpace/protocol";
import { countActivity } from "../activity/activities";
import { giveConfigured } from "../core/goods/inventory";
import { refreshTasks } from "../guide/tasks/taskBook";
import { countDayCharge, dayCharge } from "./shared/dayCharge";
import { drawn } from "./shared/draws";
import { drawOnFloor, grandPrizesLeft, newFloorRecord } from "./shared/floorDraw";

const steps = playerRecord("godsSpaceDraw", newFloorRecord);

function pushStep(player: Player): void {
  const record = steps.of(player);
  const { floor, won } = record;
  // The client gets the number of grand prizes left, worked out from the record at each push and
  // not stored.
  player.push(SpacePush.draw, { floor, won, left: grandPrizesLeft(GODS_LUCK, record).length });
}

export default defineServerFeature({
  draws: {
    [GODS_LUCK]: {
      switchId: PlaneSwitch.GodsSpaceDraw,
      prize: drawOnFloor(GODS_LUCK, (player) => steps.of(player)),
    },
  },
  activityKinds: { [ActivityType.GodsDrawCharge]: dayCharge },
  listeners: [
    when(drawn, (player, type, prizes) => {
      // The event is raised for other draws too, and those must not count here.
      if (type !== GODS_LUCK) return;
      pushStep(player);
      countActivity(player, ActivityType.GodsDrawTreasure, prizes.length);
      refreshTasks(player);
    }),
    countDayCharge(ActivityType.GodsDrawCharge),
  ],
  onLogin: pushStep,
  seedVeteran: (player) => giveConfigured(player, "VETERAN_GODS_DRAW_GOODS"),
});
