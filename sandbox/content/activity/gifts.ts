/*
 * Defines three gift activities whose tiers are computed from short lists of days, minutes and
 * members: a login gift for each day, bags for time spent online and a guild purchase that counts
 * members who have charged.
 */
import { ActivityType } from "@/activity/model/ActivityType";
import { MINUTE_SECONDS } from "@/core/time/units";
import { sequence } from "@/core/utils/lists";
import { defineContent } from "../build/defineContent";
import { chests, gold, points } from "../shop/growthGoods";
import { calendar } from "./calendar";
import { defineActivities } from "./defineActivity";

const DAYS = 7;

/**
 * Each day yields three tiers with the same target, told apart by `p1` and `p2`, so seven days
 * make 21 rows. Day 3 gives 60,000 gold, 30 points and `chests(3)`.
 */
const giftsOfDay = (day: number) => [
  { title: "", target: day, rewards: gold(20_000 * day) },
  { title: "", target: day, p1: 3, rewards: points(10 * day) },
  { title: "", target: day, p2: 30, rewards: chests(day) },
];

/**
 * Odd and even places alternate between points and chests: 5 minutes online give 10 points, 15
 * give `chests(1)`, 120 give 50 points. Online targets are stored in seconds, so 5 minutes become
 * 300. The week's calendar in news.ts repeats the last reward of each activity by hand and has to
 * be changed with it.
 */
const activities = defineActivities([
  {
    type: ActivityType.LoginBag,
    schedule: calendar.loginBags,
    describe: "每日登录礼",
    art: ["calendar", "cyan"],
    tiers: sequence(DAYS, 1).flatMap(giftsOfDay),
  },
  {
    type: ActivityType.OnlineBag,
    schedule: calendar.loginBags,
    restType: 1,
    describe: "在线福袋",
    art: ["hourglass", "jade"],
    tiers: [5, 15, 30, 60, 120].map((minutes, index) => ({
      title: `今日在线${minutes}分钟`,
      target: minutes * MINUTE_SECONDS,
      rewards: index % 2 ? chests(index) : points(10 * (index + 1)),
    })),
  },
  {
    type: ActivityType.GuildPurchase,
    schedule: { ...calendar.teamBuy, lingers: 1 },
    describe: "仙盟团购",
    art: ["salute", "gold"],
    tiers: [1, 3, 5, 8, 12].map((members, index) => ({
      title: `仙盟中${members}人充值`,
      target: members,
      rewards: index % 2 ? points(40 * index) : chests(index + 1),
    })),
  },
]);

export default defineContent(activities, {
  texts: {
    online_wait: "<font color=#f5c65a>{}</font>后可领",
    funny119: "本次团购已有<font color=#41ff28>{}</font>位盟友充值，人人可领",
  },
});
