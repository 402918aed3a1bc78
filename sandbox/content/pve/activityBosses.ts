/*
 * Defines the visiting bosses of an activity and the activity that rewards defeating them. Each
 * guest gets a camp on a map of its own, tied to the chapter of the matching field boss turn, and
 * the activity then counts victories in tiers. Two helpers for points are in use, one for the
 * camps' prizes and one for the activity's goods, which is why the first is imported under another
 * name.
 */
import { ActivityType } from "@/activity/model/ActivityType";
import { ConditionType } from "@/core/conditions/ConditionType";
import { CampType } from "@/pve/campaign/camps";
import { calendar } from "../activity/calendar";
import { defineActivities } from "../activity/defineActivity";
import { defineContent } from "../build/defineContent";
import { points as amountOfPoints } from "../guide/daily/prizes";
import { chests, join, points } from "../shop/growthGoods";
import { BOSSES as B } from "../world/creatures/roster";
import { bossCamps, bossPrize } from "./bossCamps";
import { FIELD_TURNS } from "./fieldBosses";

/**
 * Map ids run on from here, one for each guest, so five guests take 31030 to 31034.
 */
const FIRST_MAP = 31030;
/** One for each turn of the field bosses. */
const GUESTS = [B.carp, B.hare, B.buddha, B.mushroom, B.torchDragon];

const camps = bossCamps(
  GUESTS.map((boss, index) => {
    // A guest without a matching turn falls back to chapter 0.
    const chapter = FIELD_TURNS[index] ?? 0;
    // The chapter both scales the prizes and opens the camp. The factors 2, 1.2 and 0.6 give 20,
    // 12 and 6 points.
    return {
      mapid: FIRST_MAP + index,
      type: CampType.ActivityBoss,
      bosses: [boss],
      chapter,
      lifeScale: 7,
      turn: index + 1,
      con: ConditionType.Chapter,
      conval: chapter,
      tiers: [2, 1.2, 0.6].map((factor) => bossPrize(chapter, factor, amountOfPoints(10 * factor))),
    };
  }),
);
/**
 * Rewards grow with the tier's position, not its target: the fourth tier, at 10 victories, gives
 * `chests(4)` and 120 points.
 */
const activities = defineActivities([
  {
    type: ActivityType.FieldBosses,
    schedule: calendar.fieldBosses,
    describe: "异兽来袭",
    art: ["taotie", "red"],
    rewardicon: join(chests(1), points(20)),
    tiers: [1, 3, 6, 10].map((target, index) => ({
      title: `击败来袭异兽${target}次`,
      target,
      rewards: join(chests(index + 1), points(30 * (index + 1))),
    })),
  },
]);

export default defineContent(camps, activities);
