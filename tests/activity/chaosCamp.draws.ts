/*
 * Sets up the shared draw cases for the chaos camp, from its first day in the calendar.
 */
import { calendar } from "@sandbox/content/activity/calendar";
import { defineDrawCases } from "@tests/draw/defineDrawCases";
import { CHAOS_GROUP, CHAOS_LUCK } from "@/activity/chaosCamp/rules";
import { ActivityType } from "@/activity/model/ActivityType";

export default defineDrawCases({
  name: "the chaos camp",
  type: CHAOS_LUCK,
  day: calendar.chaosCamp.firstDay,
  // `as const` keeps the pair a tuple, so group and type arrive in order and typed.
  async open(game) {
    await game.evaluate(({ SwitchHelps }, [group, type]) => SwitchHelps.openFunnyFrame(group, type), [
      CHAOS_GROUP,
      ActivityType.ChaosDraw,
    ] as const);
    await game.advance(800);
  },
  preview: "descBtn",
  pity: null,
});
