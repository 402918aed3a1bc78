/*
 * Runs both pack schedules on the same stage lengths and compares the stage and the days left at
 * several moments after the start.
 */
import { expect, it } from "vitest";
import { ConfigManager } from "@/core/config/ConfigManager";
import { DAY_SECONDS } from "@/core/time/units";
import { timeTreasureStage, upgradeStage } from "./rules";

const START = 1000;

it.each([
  { day: 0, upgrade: [1, 1], treasure: [1, 1] },
  { day: 1, upgrade: [2, 2], treasure: [2, 2] },
  { day: 2.5, upgrade: [2, 0.5], treasure: [2, 0.5] },
  // The last row of the time treasure only names its last stage, which is as long as the one before.
  { day: 3, upgrade: [3, 3], treasure: [3, 2] },
  { day: 6, upgrade: [4, 0], treasure: [3, 1] },
])("after $day days the schedules of packs stand at these stages, with so many days left", ({ day, ...stages }) => {
  // Each pair is a stage and its days, so the upgrade ends after day 6. The time treasure drops
  // the last pair and repeats its 2 days: periods end on days 5 and 7, leaving 1 at day 6.
  const lengths = "1,1|2,2|3,3";
  ConfigManager.instance.override({
    INDUL_GIFT_CONTINUED_CYCLE_68: lengths,
    INDUL_GIFT_CONTINUED_CYCLE_69: lengths,
  });
  const standing = (stageOf: typeof upgradeStage) => {
    const { c, time } = stageOf(START, START + day * DAY_SECONDS);
    return [c, time / DAY_SECONDS];
  };
  expect({ upgrade: standing(upgradeStage), treasure: standing(timeTreasureStage) }).toEqual(stages);
});
