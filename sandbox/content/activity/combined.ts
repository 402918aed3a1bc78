/*
 * Sets up a seven-day contest between players and guilds: the switch and button that open it, a
 * token, daily tasks and a group of activities. Each day follows one growth system, and that
 * choice yields its tasks, its picture and its name. Tasks pay tokens and carry a score, boxes and
 * rankings go by score, and the exchange takes tokens back for goods. The export gathers the
 * tasks, ranking previews, day pictures and texts, all numbered by day from 1.
 */
import { dayPicture } from "@/activity/combined/combinedArt";
import { COMBINED_DAYS, COMBINED_GROUP, COMBINED_SWITCH, CombinedTask } from "@/activity/combined/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import { artifactSystem } from "@/advance/artifact/artifactSystem";
import { ArtifactJump } from "@/advance/artifact/protocol";
import { petSystem } from "@/advance/pet/petSystem";
import { RideJump } from "@/advance/ride/protocol";
import { rideSystem } from "@/advance/ride/rideSystem";
import type { CardSystem } from "@/advance/shared/CardSystem";
import { PinionJump } from "@/advance/wings/protocol";
import { wingSystem } from "@/advance/wings/wingSystem";
import type { TaskTemp } from "@/core/config/rows";
import { activityLink } from "@/core/links/activityLinks";
import { IconManager } from "@/core/resources/IconManager";
import { sequence } from "@/core/utils/lists";
import { TaskType } from "@/guide/task/protocol";
import { REFINING_JUMP, RefiningTask } from "@/items/refining/protocol";
import { RankType } from "@/social/ranks/RankType";
import { itemOf } from "../advance/shared/RowBook";
import type { Tone } from "../art/color";
import { palace } from "../art/emblems";
import type { Subject } from "../art/icon";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { skillIcon } from "../art/recipes/skillIcon";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { atChapter } from "../core/privilegeRows";
import { kill } from "../guide/taskGoals";
import { barButtons } from "../mainui/barButtons";
import { card, chests, food, gold, join, points } from "../shop/growthGoods";
import { calendar } from "./calendar";
import { activitiesFrom } from "./defineActivity";
import { raceSteps } from "./raceSteps";
import { teamBuyTiers } from "./teamBuyTiers";

/**
 * The switch, the button and the activities all open by this chapter, so none of them appears
 * ahead of the others.
 */
export const COMBINED_CHAPTER = 15;
const FIRST_TASK = 732_901;
const TOKEN = 300_132_914;
/**
 * Handed to the task activity as p3, apart from the fixed boxes listed in BOXES.
 */
const SPARE_BOX = 100;

const functions = defineFunctions([{ id: COMBINED_SWITCH, name: "仙门竞赛", opens: atChapter(COMBINED_CHAPTER) }]);
const button = barButtons("top", {
  comb_funny: { art: ["ding", "竞赛", "gold"], index: 83, chapter: COMBINED_CHAPTER, isTemp: 1 },
});
const goods = defineGoods([
  {
    tid: TOKEN,
    name: "竞赛令",
    qua: 5,
    desc: "仙门竞赛中所得，可兑换珍宝。",
    outsrc: "仙门竞赛",
    fucjumpid: activityLink(COMBINED_GROUP, ActivityType.Exchange2),
    art: goodsIcon("command-token", "gold", { mark: "赛" }),
  },
]);

/**
 * What a day needs from its growth system: the system whose grade goods are to be used, the
 * wording of that goal, the jump that goes with it, and the picture of the day.
 */
interface Track {
  system: CardSystem;
  name: string;
  goal: string;
  jid: number;
  art: [subject: Subject, tone: Tone];
}
const wings: Track = {
  system: wingSystem,
  name: "仙翼之日",
  goal: "使用灵羽",
  jid: PinionJump.grade,
  art: ["feathered-wing", "cyan"],
};
const ride: Track = {
  system: rideSystem,
  name: "坐骑之日",
  goal: "使用御灵草",
  jid: RideJump.grade,
  art: ["horse-head", "gold"],
};
const artifact: Track = {
  system: artifactSystem,
  name: "神兵之日",
  goal: "使用玄铁精",
  jid: ArtifactJump.grade,
  art: ["broadsword", "violet"],
};
/** What each day is about. */
const DAYS = [wings, ride, artifact, wings, ride, artifact, wings];

/** A score to earn for each task; the race goes by it. */
const tasks = DAYS.flatMap(({ system, goal, jid }, index): TaskTemp[] => {
  // The three use goals below share this target, jump and wording, and differ only in amount,
  // score and tokens.
  const use = { type: CombinedTask.UseGoods, tar: itemOf(system.types.grade ?? 0), jid, de: goal };
  // A day's scores in p2 add up to 10 + 30 + 60 + 10 + 10 = 120, or 840 over seven days. The top
  // box at 500 thus takes more than four full days. The same tasks give 21 tokens a day, 17 of
  // them for using goods.
  const day = [
    { ...use, mv: 10, p2: 10, reward: `${TOKEN},2` },
    { ...use, mv: 50, p2: 30, reward: `${TOKEN},5` },
    { ...use, mv: 200, p2: 60, reward: `${TOKEN},10` },
    { ...kill(300), p2: 10, reward: join(`${TOKEN},2`, gold(10_000)) },
    {
      type: RefiningTask.Claim,
      mv: 3,
      jid: REFINING_JUMP,
      de: "炼化妖魄",
      p2: 10,
      reward: join(`${TOKEN},2`, points(10)),
    },
  ];
  // Ids run on from FIRST_TASK without gaps: the third task of day 3 is 732901 + 2 * 5 + 2 =
  // 732913, and the last of the 35 is 732935. Since day.length is the step, adding a task to the
  // day shifts the ids of every later day.
  return day.map((task, sort) => ({
    ...task,
    tid: FIRST_TASK + index * day.length + sort,
    tt: TaskType.Combined,
    sort,
    p1: index + 1,
  }));
});

/**
 * Personal and guild rankings use both the tiers and the previews of their race. From teamBuy only
 * the previews are taken, as the tiers of that activity are built by teamBuyTiers.
 */
const race = raceSteps(RankType.COMB_FUNNY_PER_RANK);
const guildRace = raceSteps(RankType.COMB_FUNNY_FAM_RANK);
const teamBuy = raceSteps(RankType.COMB_TEAMBUY_RANK);
/**
 * Scores that open the boxes, in rising order, since rewards grow with the place: 180 stands third
 * and gives chests(5) and points(90).
 */
const BOXES = [20, 80, 180, 320, 500];

/**
 * The login and rebate entries set their own ids, as their types are general ones that other
 * events may use too; the rebate type also serves the daily and weekly rebates. In the task
 * activity, p4 lists the grade goods of the three systems the days use, so a new system in DAYS
 * has to be added there as well. Each login day has three tiers with the same target: a plain one,
 * one with p1 3 and one with p2 30.
 */
const activities = activitiesFrom(COMBINED_CHAPTER, [
  {
    type: ActivityType.CombinedTasks,
    schedule: calendar.combined,
    describe: "竞赛任务",
    art: ["scroll-brush", "gold"],
    p3: SPARE_BOX,
    p4: [wingSystem, artifactSystem, rideSystem].flatMap(({ types }) => types.grade ?? []).join(),
    tiers: BOXES.map((score, index) => ({
      title: "",
      target: score,
      p1: score,
      rewards: join(chests(2 * index + 1), points(30 * (index + 1))),
    })),
  },
  {
    type: ActivityType.CombinedRank,
    schedule: calendar.combined,
    describe: "竞赛个人榜",
    art: ["honour-roll", "violet"],
    tiers: race.tiers,
  },
  {
    type: ActivityType.CombinedGuildRank,
    schedule: calendar.combined,
    describe: "竞赛仙盟榜",
    art: [palace, "blue"],
    tiers: guildRace.tiers,
  },
  {
    type: ActivityType.CombinedPack,
    schedule: calendar.combined,
    describe: "竞赛礼包",
    art: ["present", "orange"],
    tiers: [
      { title: "参赛贺礼", value: 0, rewards: join(gold(30_000), chests(1)) },
      { title: "竞赛礼包", value: 12, limit: 2, rewards: join(points(120), `${TOKEN},10`) },
      { title: "夺魁礼包", value: 68, limit: 2, rewards: join(points(680), `${TOKEN},50`) },
    ],
  },
  {
    type: ActivityType.CombinedSign,
    schedule: calendar.combined,
    describe: "竞赛签到",
    art: ["calendar", "jade"],
    featuresPrize: true,
    tiers: [
      ...[points(30), chests(2), gold(80_000), `${TOKEN},10`, points(80), chests(6), card(petSystem, 4)].map(
        (rewards, index) => ({ title: "", target: index + 1, p1: index + 1, rewards }),
      ),
    ],
  },
  {
    type: ActivityType.Exchange2,
    schedule: calendar.combined,
    p5: COMBINED_GROUP,
    describe: "竞赛兑换",
    art: ["abacus", "cyan"],
    featuresPrize: true,
    tiers: [
      { title: "兑换宝箱", p7: `${TOKEN},5`, limit: 20, rewards: chests(1) },
      { title: "兑换灵羽", p7: `${TOKEN},4`, limit: 20, rewards: food(wingSystem, 20) },
      { title: "兑换御灵草", p7: `${TOKEN},4`, limit: 20, rewards: food(rideSystem, 20) },
      { title: "兑换灵宠", p7: `${TOKEN},120`, rewards: card(petSystem, 4) },
    ],
  },
  {
    type: ActivityType.CombinedTeamBuy,
    schedule: calendar.combined,
    p5: COMBINED_GROUP,
    describe: "竞赛拼团",
    art: ["three-friends", "jade"],
    tiers: teamBuyTiers(
      [60, 140, 220].map((boughtByAll, index) => [
        boughtByAll,
        join(`${TOKEN},${5 * (index + 1)}`, points(30 * (index + 1))),
      ]),
      [
        ["拼团竞赛令", 60, 10, `${TOKEN},5`],
        ["拼团宝箱", 40, 20, chests(1)],
        ["拼团御灵草", 60, 10, food(rideSystem, 25)],
      ],
    ),
  },
  {
    type: ActivityType.CombinedGuildTasks,
    schedule: calendar.combined,
    p5: COMBINED_GROUP,
    describe: "竞赛目标",
    art: ["salute", "violet"],
    tiers: [300, 800, 1500, 2400].map((target, index) => ({
      title: `仙盟竞赛积分达到${target}`,
      target,
      rewards: join(`${TOKEN},${3 * (index + 1)}`, chests(index + 1)),
    })),
  },
  {
    id: 100_134,
    type: ActivityType.LoginBag,
    schedule: calendar.combined,
    p5: COMBINED_GROUP,
    describe: "竞赛登录礼",
    backicon: "comb_login",
    backbanner: "comb_login",
    art: ["sunrise", "pink"],
    tiers: sequence(COMBINED_DAYS, 1).flatMap((day) => [
      { title: "", target: day, rewards: join(`${TOKEN},2`, gold(10_000 * day)) },
      { title: "", target: day, p1: 3, rewards: join(`${TOKEN},3`, points(10 * day)) },
      { title: "", target: day, p2: 30, rewards: join(`${TOKEN},5`, chests(day)) },
    ]),
  },
  {
    id: 100_133,
    type: ActivityType.Rebate,
    schedule: calendar.combined,
    p5: COMBINED_GROUP,
    describe: "竞赛返利",
    backicon: "comb_rebate",
    backbanner: "comb_rebate",
    art: ["coins", "orange"],
    tiers: [30, 98, 328].map((yuan) => ({ title: `累计充值${yuan}元`, target: yuan, rewards: points(yuan * 4) })),
  },
]);

/**
 * Days that repeat a track get the same picture under their own file name, so a picture can be
 * looked up by day alone. Day names are read from DAYS by day - 1, and a day beyond its end would
 * get an empty name, so DAYS should hold COMBINED_DAYS entries. The preview tab is not among the
 * activities, so its two icons, violet for selected and ink for unselected, are supplied here by
 * hand.
 */
export default defineContent(functions, activities, goods, button, {
  tables: {
    tasktemp: rowsBy("tid", tasks),
    previewtemp: { ...race.previews, ...guildRace.previews, ...teamBuy.previews },
  },
  files: {
    ...Object.fromEntries(
      DAYS.map(({ art: [subject, tone] }, index) => [dayPicture(index + 1), skillIcon(subject, tone)]),
    ),
    [IconManager.getFunnyIconByType("comb_preview")]: skillIcon("scroll-unfurled", "violet"),
    [IconManager.getFunnyUnSelIconByType("comb_preview")]: skillIcon("scroll-unfurled", "ink"),
  },
  texts: {
    comb_title: "仙门竞赛",
    comb_preview: "赛程",
    comb_rank: "个人排名",
    comb_guild_rank: "仙盟排名",
    comb_how: "完成竞赛任务得积分，按积分排名",
    comb_go: "竞赛任务",
    comb_task: "{}（{}）",
    comb_task_score: "{}　<font color=#f5c65a>积分+{}</font>",
    comb_score: "竞赛积分：<font color=#41ff28>{}</font>",
    comb_no_tasks: "任务已全部结束，宝箱仍可领取",
    comb_spare: "每{}点积分，再领一份宝箱",
    comb_signed: "竞赛期间已签到<font color=#41ff28>{}</font>天",
    ...Object.fromEntries(sequence(COMBINED_DAYS, 1).map((day) => [`comb_day_${day}`, DAYS[day - 1]?.name ?? ""])),
  },
});
