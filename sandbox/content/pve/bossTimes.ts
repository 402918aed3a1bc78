/*
 * Flattens the daily hours of the boss modes into one schedule row per appearance, and lists the
 * modes' names by jump id. A mode without hours gets a single row with no openTime. The hours of
 * the world boss repeat those of the kings in adventKing.ts and must change with them.
 */
import { HOUR_SECONDS } from "@/core/time/units";
import { BossJump } from "@/pve/bossHall/protocol";
import { defineContent, rowsBy } from "../build/defineContent";

/** When the bosses come, in hours of the day, for the daily hub's schedule. Those without hours are always there. */
const TIMES: readonly [jumpId: number, name: string, ...hours: number[]][] = [
  [BossJump.Vip, "贵族首领", 10],
  [BossJump.Cross, "跨服首领", 10],
  [BossJump.God, "魔神", 12, 20],
  [BossJump.Palace, "宝殿首领", 13, 21],
  [BossJump.Harmony, "鸿蒙首领", 19],
  [BossJump.WorldBoss, "世界首领", 11, 15, 17.5, 22],
  [BossJump.Unreal, "稀有幻魔", 14, 18, 20.5],
  [BossJump.Field, "野外首领"],
  [BossJump.Monster, "魔窟"],
  [BossJump.Shura, "修罗界"],
  [BossJump.Demon, "终极魔王"],
];
const FIRST_ID = 32200;

/**
 * Hours may be fractions: 17.5 becomes 63000 seconds.
 */
const modes = TIMES.flatMap(([jumpId, , ...hours]) =>
  hours.length > 0 ? hours.map((hour) => ({ jumpId, openTime: hour * HOUR_SECONDS })) : { jumpId },
);

/**
 * Ids follow the place in the flattened list, 32200 to 32217 for the present 18 rows, so an added
 * hour shifts those after it.
 */
export default defineContent({
  tables: {
    modeltimetemp: rowsBy(
      "id",
      modes.map((mode, index) => ({ id: FIRST_ID + index, ...mode })),
    ),
  },
  json: { output: Object.fromEntries(TIMES.map(([jumpId, name]) => [jumpId, name])) },
});
