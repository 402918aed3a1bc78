import { DAY } from "@sandbox/server/runtime";
import { defineDrawCases } from "@tests/draw/defineDrawCases";
import { CHAOS_GROUP, CHAOS_LUCK } from "@/activity/chaosCamp/rules";
import { ActivityType } from "@/activity/model/ActivityType";

const FIRST_DAY = 9;

export default defineDrawCases({
  name: "the chaos camp",
  type: CHAOS_LUCK,
  async open(game) {
    await game.skip((FIRST_DAY - 1) * DAY);
    await game.reload();
    await game.evaluate(({ SwitchHelps }, [group, type]) => SwitchHelps.openFunnyFrame(group, type), [
      CHAOS_GROUP,
      ActivityType.ChaosDraw,
    ] as const);
    await game.advance(800);
  },
  preview: "descBtn",
  pity: null,
});
