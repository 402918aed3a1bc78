/*
 * Lays out the sign-in rewards of a month of four weeks. Seven recipes, one per weekday, take the
 * number of the week and pay more as it rises; nobles get an extra reward on certain days. Both
 * kinds land in the preview table, told apart by the prefix of their key.
 */
import { FairyGoods } from "@/fairy/finding/protocol";
import { pageScenery } from "../../art/recipes/pageScenery";
import { times } from "../../art/svg";
import { defineContent } from "../../build/defineContent";
import { chests, gold, join, points } from "../../shop/growthGoods";

/**
 * Four full rounds of the seven recipes in DAILY. The last noble day falls on this day too.
 */
const DAYS = 28;
/** The days with a reward for nobles, and the rank that these ask for. */
const NOBLE_DAYS = [3, 7, 14, 21, 28];
const NOBLE_RANK = 4;

const { lantern, dew, harmonyDew } = FairyGoods;

/** Each week goes up to a large reward on its last day. */
const DAILY = [
  (week: number) => `${lantern},${1 + week}`,
  (week: number) => gold(100_000 * week),
  (week: number) => `${dew},${2 + week}`,
  (week: number) => points(20 * week),
  (week: number) => `${lantern},${2 + week}`,
  (week: number) => chests(week),
  (week: number) => `${harmonyDew},${2 * week}`,
];

/**
 * Days count from 1. Day 10 has index 9, and 9 % 7 is 2, the third recipe; 10 / 7 rounds up to
 * week 2, so it pays 4 dew. Day 7 still belongs to week 1 because of the rounding up. The empty
 * string is a fallback that days 1 to 28 don't reach.
 */
const rewardOf = (day: number) => DAILY[(day - 1) % DAILY.length]?.(Math.ceil(day / DAILY.length)) ?? "";

/**
 * Noble rewards grow by their place in NOBLE_DAYS and not by the day: day 14 is third and pays 9
 * lanterns and 6 harmony dew.
 */
export default defineContent({
  config: { FAIRY_VIP_OPEN_DAY: NOBLE_DAYS.join(), FAIRY_PROCESS_BOX: NOBLE_RANK },
  tables: {
    previewtemp: Object.fromEntries([
      ...times(DAYS, (index) => [`451_${index + 1}`, rewardOf(index + 1)]),
      ...NOBLE_DAYS.map((day, index) => [
        `452_${day}`,
        join(`${lantern},${3 * (index + 1)}`, `${harmonyDew},${2 * (index + 1)}`),
      ]),
    ]),
  },
  images: pageScenery({ fairy_sign: ["dusk", 0.45, "pond"] }),
  texts: {
    ff_reminder: "仙子今日有礼相赠",
    ff_tab_sign: "签到",
    ff_sign_days: "已签到<font color=#41ff28>{}</font>天",
    ff_sign_noble: "贵族厚礼（VIP{}可领）",
    ff_sign_day: "第{}天",
  },
});
