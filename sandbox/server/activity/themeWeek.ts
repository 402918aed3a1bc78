/*
 * Runs the theme weeks: a deed of the week's theme raises the carnival count and the scores of a
 * local and a global board. `celebrate` is the common path for all three themes and drops whatever
 * doesn't fit the race that is on. Charges go another way, straight to the charge and lottery
 * activities. The lottery keeps the yuan paid in `actData.p1` and the prizes won in `claims`, and
 * works out the draws left from these two each time.
 */
import { defineServerFeature, type Player, when } from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import type { ActivityTemplate, TierDefinition } from "@/activity/model/protocol";
import { THEME_DRAW, THEMES, ThemeWeek } from "@/activity/themeWeek/themes";
import { LuckType } from "@/draw/shared/protocol";
import { refuseWithTip } from "../core/notices";
import { award, drawn } from "../draw/shared/draws";
import { refusable } from "../draw/shared/refusable";
import { offeringsRefined } from "../fairy/explore/landGod";
import { materialsRefined } from "../items/refining";
import { charged } from "../shop/payments";
import { addRankScore } from "../social/ranks/tally";
import type { ActivityKind } from "./ActivityKind";
import { ensureRunning, type RunState } from "./ActivityRun";
import { countActivity } from "./activities";
import { deedTasks } from "./deeds";
import { followGuild, guildGoals, guildRaceBoard, type Race, raceBoard, raceNow, raceWithGift } from "./raceBoards";
import { undrawn } from "./unclaimed";

/** What the keenest resident does in a week. */
const KEENEST: Record<ThemeWeek, number> = {
  [ThemeWeek.Draws]: 600,
  [ThemeWeek.Refining]: 400,
  [ThemeWeek.LandGod]: 200,
};
const raceOf = (week: ThemeWeek): Race => ({
  list: THEMES[week].list,
  activity: ActivityType.ThemeRank,
  p1: week,
  keenest: KEENEST[week],
  ...(week !== ThemeWeek.Draws && { deeds: `theme week ${week}`, isLocal: true }),
});
/**
 * The fields after the spread replace those of the local race, so they have to come last. `p1`,
 * `keenest` and `deeds` stay the same in both.
 */
const globalRaceOf = (week: ThemeWeek): Race => ({
  ...raceOf(week),
  list: THEMES[week].globalList,
  activity: ActivityType.ThemeGuildRank,
  isLocal: false,
});
/**
 * On the global board the draws are a contest of guilds, which is why that week is missing from
 * the global races of players below.
 */
const guildRace = globalRaceOf(ThemeWeek.Draws);
const playerRaces = [
  ...Object.values(ThemeWeek).map(raceOf),
  ...[ThemeWeek.Refining, ThemeWeek.LandGod].map(globalRaceOf),
];

/** Counts what a theme week celebrates, while it lasts. */
function celebrate(player: Player, week: ThemeWeek, amount: number): void {
  // The carnival count doesn't know the themes apart. Without this check, materials refined in a
  // week of draws would raise it too.
  if (!raceNow(player.world, raceOf(week))) return;
  countActivity(player, ActivityType.ThemeCarnival, amount);
  addRankScore(player, THEMES[week].list, amount);
  addRankScore(player, THEMES[week].globalList, amount);
  if (week === ThemeWeek.Draws) followGuild(player, ActivityType.ThemeGuildTasks);
}

/**
 * Paying 100 at a price of 30 earns 3 draws, and with two prizes claimed 1 is left. Draws are
 * capped at the number of prizes, as each is won once.
 */
const drawsLeft = ({ p3: price = 1, bagList }: ActivityTemplate, { actData, claims }: RunState): number =>
  Math.min(bagList.length, Math.floor(actData.p1 / price)) - Object.keys(claims).length;

const weightOf = ({ conditionList: [condition] }: TierDefinition): number => condition?.p1 ?? 0;

/** Each prize is won once, and every `p3` yuan earn a draw. */
const themeLottery: ActivityKind = {
  progress: () => 0,
  // The client gets the draws left as `p1` and the yuan paid as `p2`. This goes into a copy,
  // because the stored `p1` must remain the yuan that `drawsLeft` divides.
  report: (run) => ({
    actData: { ...run.state.actData, p1: drawsLeft(run.activity, run.state), p2: run.state.actData.p1 },
  }),
  receive: (run) =>
    refusable(THEME_DRAW, () => {
      ensureRunning(run);
      const open = run.tiers.filter(({ haveGet }) => haveGet === 0);
      const prize = run.player.world.pickByWeight(open, weightOf);
      const [goods] = prize?.rewardList ?? [];
      // Refuses before anything is written, so a request without a draw or a prize left changes no
      // claims.
      if (!prize || !goods || drawsLeft(run.activity, run.state) <= 0) refuseWithTip("funny77");
      run.state.claims[prize.id] = 1;
      award(run.player, THEME_DRAW, [{ tid: goods.tempId, count: goods.count, luck: 0, isCertain: false }]);
    }),
  // Uses the same weights and the same count of draws as `receive`, so the mail offers no better
  // odds.
  untaken: (activity, state, player) => undrawn(player, activity.bagList, state, drawsLeft(activity, state), weightOf),
};

export default defineServerFeature({
  activityKinds: {
    [ActivityType.ThemeTreasure]: deedTasks,
    [ActivityType.ThemeGuildTasks]: guildGoals(guildRace),
    [ActivityType.ThemeLottery]: themeLottery,
    [ActivityType.ThemeRank]: raceWithGift,
    [ActivityType.ThemeGuildRank]: raceWithGift,
  },
  rankBoards: {
    ...Object.fromEntries(playerRaces.map((race) => [race.list, raceBoard(race)])),
    [guildRace.list]: guildRaceBoard(guildRace),
  },
  listeners: [
    when(drawn, (player, type, prizes) => {
      if (type === LuckType.Gold) celebrate(player, ThemeWeek.Draws, prizes.length);
    }),
    when(materialsRefined, (player, materials) => celebrate(player, ThemeWeek.Refining, materials.length)),
    when(offeringsRefined, (player, materials) => celebrate(player, ThemeWeek.LandGod, materials.length)),
    when(charged, (player, yuan) => {
      for (const type of [ActivityType.ThemeCharge, ActivityType.ThemeLottery]) countActivity(player, type, yuan);
    }),
  ],
});
