/*
 * Runs the harmony draw, whose floors each hold grand prizes to be won. The shared floor draw
 * reads and changes the player's record, and the drawn event then sends the client the new state
 * and counts the prizes for an activity. The total of draws also serves as a condition, and
 * payments of the day count for another activity.
 */
import { defineServerFeature, type Player, playerRecord, when } from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import { HARMONY_DRAW_SWITCH, HARMONY_DRAWS_CONDITION, HARMONY_LUCK } from "@/draw/harmony/protocol";
import { DarkShadowPush, harmonyWon } from "@/pve/darkShadow/protocol";
import { countActivity } from "../activity/activities";
import { giveConfigured } from "../core/goods/inventory";
import { countDayCharge, dayCharge } from "./shared/dayCharge";
import { drawInfo, drawn } from "./shared/draws";
import { drawOnFloor, grandPrizesLeft, newFloorRecord } from "./shared/floorDraw";

export const harmonyFloors = playerRecord("harmonyDraw", newFloorRecord);

const drawsMade = (player: Player) => drawInfo(player, HARMONY_LUCK).total ?? 0;

/**
 * Turns the record into the flat form the client reads. Places won are kept per floor, and each
 * becomes a key of its own with the value 1: { 1: [2, 3] } gives two keys.
 */
function pushFloor(player: Player): void {
  const record = harmonyFloors.of(player);
  const { floor, won } = record;
  // Counts what is left on the current floor. A cleared floor leads on to the next, so zero
  // remains just behind the last one, and hm_max rests on that.
  const left = grandPrizesLeft(HARMONY_LUCK, record).length;
  const flags = Object.entries(won).flatMap(([step, places]) =>
    places.map((place) => [harmonyWon(Number(step), place), 1] as const),
  );
  player.push(DarkShadowPush.harmonyDraw, {
    ...Object.fromEntries(flags),
    floor,
    bigcount: left,
    hm_max: Number(left === 0),
    ac: drawsMade(player),
  });
}

export default defineServerFeature({
  draws: {
    [HARMONY_LUCK]: {
      switchId: HARMONY_DRAW_SWITCH,
      prize: drawOnFloor(HARMONY_LUCK, (player) => harmonyFloors.of(player)),
    },
  },
  conditions: { [HARMONY_DRAWS_CONDITION]: drawsMade },
  activityKinds: { [ActivityType.HarmonyDrawCharge]: dayCharge },
  listeners: [
    when(drawn, (player, type, prizes) => {
      // Other draws raise the same event and leave these floors untouched.
      if (type !== HARMONY_LUCK) return;
      pushFloor(player);
      countActivity(player, ActivityType.HarmonyDrawTreasure, prizes.length);
    }),
    countDayCharge(ActivityType.HarmonyDrawCharge),
  ],
  onLogin: pushFloor,
  seedVeteran: (player) => giveConfigured(player, "VETERAN_HARMONY_GOODS"),
});
