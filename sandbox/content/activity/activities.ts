/*
 * Declares nine activities as plain data and exports them with the scenery, references and texts
 * they come with. Each one joins a type and a schedule from the calendar to a list of tiers, and a
 * tier joins its condition or price to rewards made by the goods helpers. The first five take
 * fixed ids from SampleActivity, the others give none here. Where tiers are mapped from numbers,
 * title and target stay in step; titles written by hand have to be changed along with their
 * values.
 */
import { ActivityType } from "@/activity/model/ActivityType";
import { petSystem } from "@/advance/pet/petSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import { Currency } from "@/core/goods/currencies";
import { HOUR_SECONDS } from "@/core/time/units";
import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent } from "../build/defineContent";
import { toRow } from "../build/references";
import { SampleGoods } from "../core/goods/sampleGoods";
import { chests, food, gold, join, points } from "../shop/growthGoods";
import { calendar } from "./calendar";
import { defineActivities } from "./defineActivity";
import { loginGift } from "./loginGift";
import { SampleActivity } from "./SampleActivity";

/**
 * In seconds: it is the target of the tier whose title says ten minutes.
 */
const ONLINE_WAIT = 600;
const FOR_JADE = 1;
/**
 * The schedule starts on day 1 and lasts as long as its own period, so these activities run
 * without a gap. activitySources builds an activity's link from p5 and the type, and takes 0 for
 * rows that have no p5, such as the last four below.
 */
const WEEKLY = { p5: 1, schedule: calendar.everyWeek };
/**
 * Still has the weekly schedule and p5 from the spread; only restType is added.
 */
const DAILY = { ...WEEKLY, restType: 1 };

/**
 * Rewards grow with a tier's index, which starts at 0. The charge tiers 6, 30 and 98 give
 * chests(1), chests(2) and chests(4). The draw tiers alternate: points(20), chests(2), points(60),
 * chests(4). Inserting a tier therefore shifts the rewards of all tiers after it.
 */
const activities = defineActivities([
  {
    ...WEEKLY,
    id: SampleActivity.login,
    type: ActivityType.LoginGift,
    describe: "登录有礼",
    art: ["calendar", "jade"],
    tiers: [1, 3, 7].map((days) => ({
      title: `累计登录${days}天`,
      target: days,
      p2: days,
      rewards: loginGift(days),
    })),
  },
  {
    ...WEEKLY,
    id: SampleActivity.charge,
    type: ActivityType.TotalCharge,
    describe: "累充回馈",
    art: ["gold-stack", "gold"],
    featuresPrize: true,
    tiers: [6, 30, 98].map((yuan, index) => ({
      title: `累计充值${yuan}元`,
      target: yuan,
      rewards: chests(2 ** index),
    })),
  },
  {
    ...WEEKLY,
    id: SampleActivity.exchange,
    type: ActivityType.Exchange,
    describe: "珍宝兑换",
    art: ["open-treasure-chest", "orange"],
    tiers: [
      { title: "兑换宝箱", p7: `${SampleGoods.curio(3)},2|${Currency.gold},5000`, limit: 5, rewards: chests(1) },
      { title: "兑换仙玉", p7: `${SampleGoods.curio(4)},3`, limit: 3, rewards: points(30) },
    ],
  },
  {
    ...DAILY,
    id: SampleActivity.meals,
    type: ActivityType.LoginWindow,
    describe: "仙府盛宴",
    art: ["wine-cup", "red"],
    tiers: [
      { title: "午宴 12:00–14:00", p1: 12 * HOUR_SECONDS, p2: 14 * HOUR_SECONDS, rewards: points(10) },
      { title: "晚宴 18:00–21:00", p1: 18 * HOUR_SECONDS, p2: 21 * HOUR_SECONDS, rewards: points(10) },
    ],
  },
  {
    ...DAILY,
    id: SampleActivity.online,
    type: ActivityType.SuperDiscount,
    describe: "每日超值",
    art: ["price-tag", "gold", "在线有礼，好物特价"],
    featuresPrize: true,
    p2: FOR_JADE,
    tiers: [
      { title: "在线10分钟", target: ONLINE_WAIT, rewards: `${SampleGoods.goldPouch},2` },
      { title: "今日赠礼", value: 0, rewards: gold(10_000) },
      { title: "钱袋特价", value: 20, limit: 3, rewards: `${SampleGoods.goldPouch},3` },
      { title: "宝箱特价", value: 50, limit: 2, rewards: chests(3) },
      { title: "灵食特价", value: 100, rewards: join(food(petSystem, 30), food(rideSystem, 30)) },
    ],
  },
  {
    schedule: calendar.everyWeek,
    type: ActivityType.DrawTasks,
    describe: "乾坤寻宝",
    art: ["crystal-ball", "violet"],
    tiers: [1, 10, 30, 60].map((times, index) => ({
      title: `乾坤宝库抽取${times}次`,
      target: times,
      rewards: index % 2 ? chests(index + 1) : points(20 * (index + 1)),
    })),
  },
  {
    schedule: calendar.strengthening,
    type: ActivityType.StrengthenTasks,
    describe: "百炼成钢",
    art: ["anvil", "orange"],
    tiers: [5, 15, 30, 50].map((times, index) => ({
      title: `强化装备${times}次`,
      target: times,
      rewards: join(gold(20_000 * (index + 1)), points(10 * (index + 1))),
    })),
  },
  {
    schedule: calendar.smelting,
    type: ActivityType.SmeltTasks,
    describe: "熔金化铁",
    art: ["cauldron", "red"],
    tiers: [20, 60, 150, 300].map((pieces, index) => ({
      title: `熔炼装备${pieces}件`,
      target: pieces,
      rewards: join(chests(1), points(10 * (index + 1))),
    })),
  },
  {
    schedule: calendar.specialOffers,
    type: ActivityType.DiscountShop,
    describe: "限时折扣",
    art: ["swap-bag", "pink"],
    tiers: [
      { title: "宝箱五折", p1: Currency.point, p3: 40, limit: 10, rewards: chests(1) },
      { title: "行者宝箱七折", p1: Currency.point, p3: 21, limit: 5, rewards: `${SampleGoods.travelChest},1` },
      { title: "钱袋八折", p1: Currency.point, p3: 16, limit: 20, rewards: `${SampleGoods.goldPouch},5` },
    ],
  },
]);

export default defineContent(activities, {
  images: pageScenery({ race: ["mystic", 0.5] }),
  references: {
    // Gives one goods reference for each reward in each bag of a row: a bag with two rewards
    // yields two, and the same goods in two bags are listed twice. A bag without a reward list
    // adds nothing.
    funnytemp: ({ bagList }) =>
      bagList.flatMap(({ rewardList = [] }) => rewardList.map(({ tempId }) => toRow("goodstemp", tempId))),
  },
  texts: {
    activity_title: "精彩活动",
    activity_charge: "充值",
    activity_buy: "购买",
    race_rank: "冲榜",
    race_combined: "竞赛",
    race_enter: "冲榜",
    race_behind: "还差{}，你就追上我了！",
    race_unplaced: "还差{}便能上榜，快来！",
    funny109: "兑换",
    funny118: "提醒",
    public026: "{}级开启",
    public035: "活动已结束",
    cond6: "战力达到{}开启",
    funny2: "未达到领取条件",
    tier_claimed: "剩余次数不足",
  },
});
