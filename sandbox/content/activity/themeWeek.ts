/*
 * Defines three theme weeks, on companion draws, refining and the land god, plus a few activities
 * that stand outside the shared set. One function produces the common activities of a week, and
 * the week number steers their ids, schedule, opening chapter and art. The weeks reuse the same
 * activity types, so those ids must stay distinct. Button names and race lists come from THEMES,
 * and the same names key the icons and bar settings while the same lists feed both the tiers and
 * the previews.
 */
import { Deed } from "@/activity/deeds/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import { THEMES, ThemeWeek } from "@/activity/themeWeek/themes";
import { petSystem } from "@/advance/pet/petSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { MINUTE_SECONDS } from "@/core/time/units";
import { RankType } from "@/social/ranks/RankType";
import { gateway, palace } from "../art/emblems";
import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { atChapter } from "../core/privilegeRows";
import { LAND_GOD_COMES_AT } from "../fairy/explore/landGod";
import { type ButtonArt, barIcons } from "../mainui/barButtons";
import { card, chests, food, gold, join, points } from "../shop/growthGoods";
import { calendar } from "./calendar";
import { deedTier } from "./deedTiers";
import { type ActivityRecipe, activitiesFrom } from "./defineActivity";
import { raceGift, raceSteps } from "./raceSteps";
import { teamBuyTiers } from "./teamBuyTiers";

const OPENS_AT = 17;
/**
 * Passed as p3 of the wheel. As the wheel's text tells players, this much charged earns one turn,
 * so 90 yuan earns three.
 */
const YUAN_PER_DRAW = 30;
const FOR_POINTS = 1;

/**
 * These chapters must agree with opensAt in themeWeek, or a week's switch and its activities would
 * open at different times.
 */
const functions = defineFunctions([
  { id: THEMES[ThemeWeek.Draws].switchId, name: "召灵主题周", opens: atChapter(OPENS_AT) },
  { id: THEMES[ThemeWeek.Refining].switchId, name: "炼妖主题周", opens: atChapter(OPENS_AT) },
  { id: THEMES[ThemeWeek.LandGod].switchId, name: "土地主题周", opens: atChapter(LAND_GOD_COMES_AT) },
]);

const draws = THEMES[ThemeWeek.Draws].button;
const refining = THEMES[ThemeWeek.Refining].button;
const landGod = THEMES[ThemeWeek.LandGod].button;
/**
 * The keys are the button names that the bar settings at the end use as well. The first three are
 * read from THEMES, so a renamed button carries its icon along.
 */
const art = {
  [draws]: ["crystal-ball", "召灵周", "violet"],
  [refining]: ["cauldron", "炼妖周", "red"],
  [landGod]: [gateway, "土地周", "jade"],
  xian_package: ["hourglass", "在线礼", "jade"],
  top_temp: ["drum", "狂欢", "red"],
  theme_charge: ["gold-stack", "累充", "gold"],
  ftw_lottery: ["prize-wheel", "转盘", "orange"],
} satisfies Record<string, ButtonArt>;

/**
 * For the draws week the global list serves as the guild race. The result is kept because its
 * tiers go into an activity and its previews into the table.
 */
const guildRace = raceSteps(THEMES[ThemeWeek.Draws].globalList);
/**
 * One name for both icon and banner of the cross-server race. Refining supplies the art and the
 * land god week points at the same pictures, so the race needs art of its own apart from the guild
 * race, which has the same type.
 */
const GLOBAL_RACE = "theme_global_rank";

/** The race across servers, where players run it. */
const globalRace = (week: ThemeWeek, leastScore: number): Omit<ActivityRecipe, "type" | "schedule"> => ({
  describe: "跨服冲榜",
  backicon: GLOBAL_RACE,
  backbanner: GLOBAL_RACE,
  art: week === ThemeWeek.Refining ? ["crown", "blue"] : undefined,
  p2: leastScore,
  tiers: [raceGift(join(points(20), gold(30_000))), ...raceSteps(THEMES[week].globalList).tiers],
});

/** What every theme week has. The art is given once for all of them. */
function themeWeek(week: ThemeWeek, goals: readonly number[], leastScore: number): ActivityRecipe[] {
  // Weeks count from 1 and the calendar's list from 0. A week with no entry there falls back to
  // the every-week schedule.
  const schedule = calendar.themeWeeks[week - 1] ?? calendar.everyWeek;
  // The land god week cannot open before the land god has come, so it does not use the common
  // chapter.
  const opensAt = week === ThemeWeek.LandGod ? LAND_GOD_COMES_AT : OPENS_AT;
  // Week 1 keeps the plain type as its id and later weeks append their number: with a type of 700,
  // week 3 gets 7003. p1 carries the week itself, which tells apart activities of the same type.
  const common = (type: number) => ({ type, id: week === 1 ? type : type * 10 + week, schedule, p1: week, opensAt });
  // Gives the art in week 1 and undefined afterwards, so the pictures are not defined again for
  // the later weeks.
  const look = (...of: NonNullable<ActivityRecipe["art"]>) => (week === 1 ? of : undefined);
  // The carnival takes its last goal as p3 and alternates its rewards: index 0 gives 30 points,
  // index 1 gives 2 chests and 20 points, index 2 gives 90 points. The guild rank type is skipped
  // for the draws week, which has a real guild race added separately, and holds the cross-server
  // race in the other two. In the charge tiers points are three times the yuan, so 98 yuan gives
  // 294 points and 3 chests.
  return [
    {
      ...common(ActivityType.ThemeTreasure),
      restType: 1,
      describe: "每日宝藏",
      art: look("treasure-map", "gold"),
      tiers: [
        deedTier(Deed.Task, 5, { rewards: join(gold(20_000), points(20), chests(1)) }),
        deedTier(Deed.Boss, 3, { rewards: food(petSystem, 10) }),
        deedTier(Deed.Refine, 5, { rewards: gold(50_000) }),
        deedTier(Deed.Draw, 10, { rewards: chests(2) }),
        deedTier(Deed.Charge, 6, { rewards: join(points(60), chests(2)) }),
      ],
    },
    {
      ...common(ActivityType.ThemeCarnival),
      describe: "主题狂欢",
      art: look("firecrackers", "red"),
      p3: goals.at(-1),
      tiers: goals.map((target, index) => ({
        title: "",
        target,
        rewards: index % 2 ? join(chests(index + 1), points(20 * index)) : points(30 * (index + 1)),
      })),
    },
    {
      ...common(ActivityType.ThemeGift),
      describe: "主题礼包",
      art: look("present", "orange"),
      p2: FOR_POINTS,
      tiers: [
        { title: "贺礼", value: 0, rewards: join(gold(30_000), chests(1)) },
        { title: "珍品礼包", value: 180, limit: 3, rewards: join(chests(4), food(rideSystem, 30)) },
        { title: "极品礼包", value: 480, limit: 2, rewards: join(chests(10), food(wingSystem, 80)) },
        { title: "仙品礼包", value: 980, rewards: join(chests(20), card(petSystem, 4)) },
      ],
    },
    {
      ...common(ActivityType.ThemeRank),
      describe: "主题冲榜",
      art: look("honour-roll", "violet"),
      p2: leastScore,
      tiers: [raceGift(join(points(20), chests(1))), ...raceSteps(THEMES[week].list).tiers],
    },
    ...(week === ThemeWeek.Draws ? [] : [{ ...common(ActivityType.ThemeGuildRank), ...globalRace(week, leastScore) }]),
    {
      ...common(ActivityType.ThemeTeamBuy),
      describe: "主题拼团",
      art: look("three-friends", "jade"),
      tiers: teamBuyTiers(
        [50, 120, 200, 280].map((boughtByAll, index) => [
          boughtByAll,
          join(chests(index + 2), points(30 * (index + 1))),
        ]),
        [
          ["拼团宝箱", 40, 20, chests(1)],
          ["拼团灵兽粮", 60, 10, food(petSystem, 25)],
          ["拼团灵羽", 80, 10, food(wingSystem, 25)],
        ],
      ),
    },
    {
      ...common(ActivityType.ThemeCharge),
      describe: "主题累充",
      art: look("gold-stack", "gold"),
      featuresPrize: true,
      tiers: [6, 30, 98, 198, 328].map((yuan, index) => ({
        title: "",
        target: yuan,
        rewards: join(points(yuan * 3), chests(index + 1)),
      })),
    },
  ];
}

/**
 * The last two arguments of themeWeek are the week's carnival goals and the least score for its
 * races; both shrink from draws to the land god, as the deeds counted differ. The guild tasks and
 * guild race must use the first theme schedule and p1 of the draws week, so that they run
 * alongside it. The online pack is written in minutes but stored in seconds, which is why its
 * title and its target hold different numbers.
 */
const activities = activitiesFrom(OPENS_AT, [
  ...themeWeek(ThemeWeek.Draws, [5, 20, 50, 100, 200, 400], 20),
  ...themeWeek(ThemeWeek.Refining, [5, 15, 40, 80, 150, 300], 10),
  ...themeWeek(ThemeWeek.LandGod, [3, 8, 15, 30, 60, 100], 5),
  {
    type: ActivityType.ThemeGuildTasks,
    schedule: calendar.themeWeeks[0] ?? calendar.everyWeek,
    p1: ThemeWeek.Draws,
    describe: "仙盟召灵",
    art: ["three-friends", "jade"],
    tiers: [300, 800, 1500, 2500].map((target, index) => ({
      title: `仙盟累计召灵${target}次`,
      target,
      rewards: join(chests(index + 1), points(20 * (index + 1))),
    })),
  },
  {
    type: ActivityType.ThemeGuildRank,
    schedule: calendar.themeWeeks[0] ?? calendar.everyWeek,
    p1: ThemeWeek.Draws,
    describe: "仙盟冲榜",
    art: [palace, "blue"],
    tiers: [raceGift(join(points(20), gold(30_000))), ...guildRace.tiers],
  },
  {
    type: ActivityType.ThemeOnlinePack,
    schedule: calendar.everyWeek,
    restType: 1,
    describe: "仙途礼包",
    art: ["hourglass", "jade"],
    tiers: [5, 15, 30, 60].map((minutes, index) => ({
      title: `今日在线${minutes}分钟`,
      target: minutes * MINUTE_SECONDS,
      rewards: index % 2 ? chests(index) : join(points(10 * (index + 1)), gold(10_000 * (index + 1))),
    })),
  },
  {
    type: ActivityType.ThemeLottery,
    schedule: calendar.everyWeek,
    describe: "福运转盘",
    art: ["prize-wheel", "orange"],
    p3: YUAN_PER_DRAW,
    tiers: [
      { title: "", p1: 2, rewards: card(petSystem, 4) },
      { title: "", p1: 30, rewards: points(100) },
      { title: "", p1: 30, rewards: chests(3) },
      { title: "", p1: 12, rewards: food(wingSystem, 100) },
      { title: "", p1: 5, rewards: points(588) },
      { title: "", p1: 30, rewards: gold(200_000) },
      { title: "", p1: 12, rewards: food(rideSystem, 100) },
      { title: "", p1: 8, rewards: chests(12) },
    ],
  },
]);

/**
 * The previews need an entry for each list whose tiers are used above, and the team buy rank is
 * added here although no activity above takes its tiers. TOP_FUNNY_SHOWCONFIG is packed into one
 * string: a comma joins an activity type to its button and a bar separates the pairs, so neither
 * sign may appear in a button name. The refining and land god buttons share place 32 on the left
 * bar.
 */
export default defineContent(functions, activities, {
  images: pageScenery({ theme_draw: ["inferno", 0.5] }),
  tables: {
    previewtemp: {
      ...guildRace.previews,
      ...raceSteps(RankType.TEAMBUY_RANK).previews,
      ...raceSteps(THEMES[ThemeWeek.Draws].list).previews,
      ...raceSteps(THEMES[ThemeWeek.Refining].list).previews,
      ...raceSteps(THEMES[ThemeWeek.Refining].globalList).previews,
      ...raceSteps(THEMES[ThemeWeek.LandGod].list).previews,
      ...raceSteps(THEMES[ThemeWeek.LandGod].globalList).previews,
    },
  },
  config: {
    TOP_FUNNY_SHOWCONFIG: [
      [ActivityType.ThemeOnlinePack, "xian_package"],
      [ActivityType.ThemeCarnival, "top_temp"],
      [ActivityType.ThemeCharge, "theme_charge"],
    ]
      .map((row) => row.join())
      .join("|"),
  },
  staticData: {
    LEFTTOOL_BAR_CONFIG: { [draws]: { index: 31 }, [refining]: { index: 32 }, [landGod]: { index: 32 } },
    // The first two take turns.
    TOPTOOL_BAR_CONF: {
      xian_package: { index: 87, isTemp: 1 },
      top_temp: { index: 87, isTemp: 1 },
      ftw_lottery: { index: 88, isTemp: 1 },
    },
  },
  sheets: barIcons(art),
  texts: {
    theme_rank: "主题冲榜",
    theme_guild_rank: "仙盟冲榜",
    theme_global_rank: "跨服冲榜",
    team_buy_rank: "拼团榜",
    funny94: "参与拼团，即可上榜",
    team_buy_total: "全服已拼团<font color=#41ff28>{}</font>次，我已拼团<font color=#41ff28>{}</font>次",
    team_buy_join: "参与拼团可领",
    theme_draw: "转动福运",
    theme_draws_left: "可转动次数：<font color=#41ff28>{}</font><br>活动期间每充值{}元可转动一次，共{}次，已充值{}元",
    themeweek01_1: "主题周内每召灵一次，得1点积分",
    themeweek01_2: "主题周内每炼化一缕妖魄，得1点积分",
    themeweek01_3: "主题周内每在土地庙炼化一份供奉，得1点积分",
    themeweek06_1: "召灵积分",
    themeweek06_2: "炼妖积分",
    themeweek06_3: "土地积分",
    themeweek13_1: "累计召灵{}次",
    themeweek13_2: "累计炼化{}缕妖魄",
    themeweek13_3: "土地庙累计炼化{}份供奉",
    themeweek19: "在线礼包",
    themeweek27_1: "前往召灵",
    themeweek27_2: "前往炼妖",
    themeweek27_3: "前往土地庙",
  },
});
