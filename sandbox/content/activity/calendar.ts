import type { ActivitySchedule } from "@sandbox/server/activity/schedule";
import { WEEK_DAYS } from "@/core/time/units";
import { sequence } from "@/core/utils/lists";

const FORTNIGHT = 2 * WEEK_DAYS;

const everyWeek = { firstDay: 1, days: WEEK_DAYS, every: WEEK_DAYS };
/** Comes again every other week, so that no two weeks of a month are alike. */
const fortnightly = (firstDay: number, days: number, lingers = 0) => ({ firstDay, days, lingers, every: FORTNIGHT });

/** When each feature's activities run, in server days. Something new begins on every day of the first fortnight. */
export const calendar = {
  everyWeek,
  /** Its gift comes once, so it never begins anew. */
  membership: { firstDay: 1, days: 3650 },
  newcomers: { firstDay: 1, days: FORTNIGHT },
  /** Eight races of two days each. */
  gameOpen: { firstDay: 1, days: 16, lingers: 1 },
  /** What the week's summons have earned can be fetched on its last days. */
  summonDays: { firstDay: 5, days: 3, every: WEEK_DAYS },
  strengthening: fortnightly(3, 4),
  smelting: fortnightly(12, 3),
  // Deeds to be done often, one after the other, so that one or two of these are always on.
  slaying: fortnightly(1, 3),
  composing: fortnightly(3, 3),
  bosses: fortnightly(5, 3),
  diligence: fortnightly(6, 3),
  companionDraws: fortnightly(8, 3),
  refining: fortnightly(10, 3),
  suitDraws: fortnightly(12, 3),
  offerings: fortnightly(14, 3),
  moonTreasure: fortnightly(4, 5),
  harmonyTreasure: fortnightly(9, 5),
  godsTreasure: fortnightly(11, 5),
  drawCharge: fortnightly(1, 7),
  specialOffers: fortnightly(2, 5),
  soaring: fortnightly(3, 4, 1),
  floorExchange: fortnightly(4, 5),
  loginBags: fortnightly(5, 7),
  nyuwaReady: fortnightly(3, 2),
  nyuwaLogin: fortnightly(3, 6),
  nyuwa: fortnightly(5, 4, 1),
  exclusiveDraw: fortnightly(4, 6),
  wealthGift: fortnightly(5, 5, 1),
  /** The two holidays take turns. */
  holidays: [6, 6 + FORTNIGHT].map((firstDay) => ({ firstDay, days: 6, lingers: 1, every: 2 * FORTNIGHT })),
  teamBuy: fortnightly(7, 4),
  luckyEggs: fortnightly(7, 4, 1),
  combined: fortnightly(8, 7, 1),
  /** They begin during the soaring race, whose hub shows one of them too. */
  passes: fortnightly(5, 6),
  chargeTiers: fortnightly(9, 5),
  skyGod: fortnightly(10, 4, 1),
  universeTreasures: [fortnightly(2, 3), fortnightly(6, 3), fortnightly(10, 4)],
  fieldBosses: fortnightly(14, 4),
  mascot: fortnightly(5, 6, 1),
  chaosCamp: fortnightly(9, 5, 1),
  newClimbStairs: fortnightly(2, 9),
  climbStairs: fortnightly(6, 5, 1),
  jumpGame: fortnightly(10, 4, 1),
  newYear: fortnightly(10, 6),
  /** Six editions take turns. */
  demonDisplay: { firstDay: 3, days: 5, every: WEEK_DAYS },
  carnival: fortnightly(11, 4),
  newWealth: fortnightly(11, 4, 1),
  chargeLottery: fortnightly(12, 3),
  redEnvelopes: fortnightly(13, 3, 2),
  /** In turn every other week, once the first fortnight is over. */
  dragonWish: { firstDay: 15, days: 6, lingers: 1, every: 2 * FORTNIGHT },
  pickStar: { firstDay: 15 + FORTNIGHT, days: 6, lingers: 1, every: 2 * FORTNIGHT },
  secretArea: { firstDay: 22, days: 6, lingers: 1, every: 2 * FORTNIGHT },
  /** Its two rounds take turns. */
  secretAreaRounds: [22, 22 + 2 * FORTNIGHT].map((firstDay) => ({
    firstDay,
    days: 6,
    lingers: 1,
    every: 4 * FORTNIGHT,
  })),
  southRelic: fortnightly(22, 6),
  /** Its two editions take turns. */
  southRelicEditions: [22, 36].map((firstDay) => ({ firstDay, days: 6, every: 2 * FORTNIGHT })),
  southRelicSeasons: sequence(8).map((season) => ({
    firstDay: 22 + season * FORTNIGHT,
    days: 6,
    every: 8 * FORTNIGHT,
  })),
  /** The three theme weeks take turns. */
  themeWeeks: [1, 2, 3].map((week) => ({
    firstDay: 1 + (week - 1) * WEEK_DAYS,
    days: WEEK_DAYS,
    every: 3 * WEEK_DAYS,
  })),
} satisfies Record<string, ActivitySchedule | ActivitySchedule[]>;
