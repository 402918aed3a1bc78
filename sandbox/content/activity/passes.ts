/*
 * Builds five passes: two that carry a price and a grand last reward, and three whose tiers are
 * simply earned by reaching goals. Each list of goals is turned into tiers by one of two helpers,
 * which work out the rewards from a tier's place in the list. The resulting activities are
 * exported together with the task rows made by passTasks.
 */
import { ActivityType } from "@/activity/model/ActivityType";
import { petSystem } from "@/advance/pet/petSystem";
import { Currency } from "@/core/goods/currencies";
import { TaskType } from "@/guide/task/protocol";
import { defineContent, rowsBy } from "../build/defineContent";
import { card, chests, food, join, points } from "../shop/growthGoods";
import { passTasks } from "../shop/passes/passTasks";
import { calendar } from "./calendar";
import { defineActivities } from "./defineActivity";

/**
 * Server growth puts tasks 728_600 to 728_665 into the same table, so this start has to stay clear
 * of them.
 */
const FIRST_TASK = 728_920;
/** The last tier, and every so many before it, holds a card and is announced ahead. */
const FEATURED_EVERY = 5;

/**
 * What everybody gets is `p3` of the goods `p2`; the rewards are for those who have bought the pass. The last of them is
 * the grandest, which heads the page.
 */
const bought = (goals: readonly number[], grandest: string) => ({
  rewardicon: grandest,
  tiers: goals.map((target, index) => {
    // Counts back from the end, so the last tier has 0 whatever the length of the list.
    const toGo = goals.length - 1 - index;
    // With ten goals the fifth and the tenth tier are featured. With six, the first also has 5 to
    // go, and `index > 0` keeps it plain.
    const isFeatured = index > 0 && toGo % FEATURED_EVERY === 0;
    const prize = isFeatured ? card(petSystem, 2) : food(petSystem, 10 + 4 * index);
    // The grandest prize replaces the card that the last tier would get as a featured one. In a
    // list of ten, that tier brings 100,000 gold for everybody, and 120 points, the grandest prize
    // and a chest for buyers.
    return {
      title: "",
      target,
      p2: Currency.gold,
      p3: 10_000 * (index + 1),
      p1: Number(isFeatured),
      p4: target,
      rewards: join(points(30 + 10 * index), toGo === 0 ? grandest : prize, chests(1)),
    };
  }),
});
/**
 * Chests grow by one after every third tier: the first three tiers give 1, the next three 2.
 * Points go from 10 to 35 over six goals. The title is worded from the target itself, so the two
 * can't drift apart.
 */
const free = (goals: readonly number[], wording: (goal: number) => string) =>
  goals.map((target, index) => ({
    title: wording(target),
    target,
    rewards: join(points(10 + 5 * index), chests(1 + Math.floor(index / 3))),
  }));

/**
 * In the two bought passes, the activity's own `p3` (30 and 12) is separate from the `p3` of their
 * tiers, which is an amount of gold. Goals are listed in rising order, because rewards grow with
 * the place in the list and not with the goal.
 */
const activities = defineActivities([
  {
    type: ActivityType.Pass1,
    schedule: calendar.passes,
    describe: "勤修战令",
    art: ["scroll-brush", "gold", "做任务攒积分，步步有礼"],
    p3: 30,
    ...bought([10, 30, 60, 100, 150, 200, 260, 320, 400, 500], card(petSystem, 3)),
  },
  {
    type: ActivityType.LoginPass,
    schedule: calendar.passes,
    describe: "相逢战令",
    art: ["sunrise", "orange", "日日相逢，天天有礼"],
    p3: 12,
    ...bought([1, 2, 3, 4, 5, 6], card(petSystem, 2)),
  },
  {
    type: ActivityType.Pass2,
    schedule: calendar.passes,
    describe: "勤修之路",
    art: ["mountain-road", "jade"],
    tiers: free([2, 5, 10, 16, 24, 34], (goal) => `完成${goal}个任务`),
  },
  {
    type: ActivityType.Pass3,
    schedule: calendar.passes,
    describe: "伏魔之路",
    backname: "已击败<font color=#4eff28>{}</font>只首领",
    art: ["demon-face", "violet"],
    tiers: free([1, 5, 10, 20, 35, 50], (goal) => `击败${goal}只首领`),
  },
  {
    type: ActivityType.Pass4,
    schedule: calendar.passes,
    describe: "炼妖之路",
    art: ["cauldron", "red"],
    tiers: free([1, 4, 8, 14, 22, 32], (goal) => `炼化${goal}缕妖魄`),
  },
]);

export default defineContent(activities, {
  tables: { tasktemp: rowsBy("tid", passTasks(TaskType.ActivityPass, FIRST_TASK)) },
});
