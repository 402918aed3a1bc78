import { Deed } from "@/activity/deeds/rules";
import { GRAND_BOX } from "@/activity/holiday/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import { petSystem } from "@/advance/pet/petSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { sequence } from "@/core/utils/lists";
import { defineContent } from "../build/defineContent";
import { card, chests, food, gold, points } from "../shop/growthGoods";
import { calendar } from "./calendar";
import { deedTier } from "./deedTiers";
import { defineActivities } from "./defineActivity";

const LANTERNS = { p5: 11, schedule: calendar.holiday };
const DAYS = 5;
const TASK_SCORE = 10;
/** What must have been paid for each of the nine draws. */
const DRAW_GOALS = [6, 30, 68, 128, 198, 328, 488, 648, 998];

const prizes = [
  card(petSystem, 4),
  chests(8),
  points(200),
  food(rideSystem, 60),
  food(wingSystem, 60),
  chests(3),
  gold(200_000),
  points(88),
  food(petSystem, 60),
];

const tasksOfDay = (day: number) => {
  const ofDay = { p3: day, p4: TASK_SCORE, unit: "分" };
  return [
    deedTier(Deed.Login, day, { ...ofDay, rewards: points(10 * day) }),
    deedTier(Deed.Task, 4 * day, { ...ofDay, rewards: chests(1) }),
    deedTier(Deed.Boss, 3 * day, { ...ofDay, rewards: gold(20_000 * day) }),
    deedTier(Deed.Draw, 5 * day, { ...ofDay, rewards: food(wingSystem, 5 * day) }),
  ];
};

const activities = defineActivities([
  {
    ...LANTERNS,
    type: ActivityType.HolidayTasks,
    describe: "佳节历",
    art: ["asian-lantern", "red"],
    tiers: sequence(DAYS, 1).flatMap(tasksOfDay),
  },
  {
    ...LANTERNS,
    type: ActivityType.HolidayStages,
    describe: "佳节历",
    tiers: [
      { title: "", target: 30, rewards: points(50) },
      { title: "", target: 60, rewards: chests(3) },
      { title: "", target: 100, rewards: food(rideSystem, 40) },
      { title: "", target: 140, rewards: chests(6) },
      { title: "", target: 180, rewards: card(rideSystem, 4) },
    ],
  },
  {
    ...LANTERNS,
    type: ActivityType.HolidayGift,
    describe: "礼尚往来",
    art: ["present", "pink"],
    tiers: [
      { target: 1, rewards: gold(30_000) },
      { target: 5, rewards: points(50) },
      { target: 10, rewards: chests(3) },
      { target: 20, rewards: food(petSystem, 40) },
    ].map((tier) => ({ ...tier, title: `向好友赠礼${tier.target}次` })),
  },
  {
    ...LANTERNS,
    type: ActivityType.HolidayDraw,
    describe: "天灯祈福",
    art: ["emoji:red-paper-lantern", "violet"],
    p4: DRAW_GOALS.join("|"),
    tiers: [
      ...prizes.map((rewards) => ({ title: "", rewards })),
      { title: "", target: prizes.length, p6: GRAND_BOX, rewards: card(wingSystem, 4) },
    ],
  },
]);

export default defineContent(activities, {
  texts: {
    holiday_score: "佳节积分：<font color=#41ff28>{}</font>",
    holiday_draw_note: "每份好礼只出一次，集齐可开宝匣",
    holiday_draws_earned: "祈福次数已全部获得",
    funny87: "祈福（{}）",
    funny88: "再充值<font color=#41ff28>{}</font>元可得一次祈福",
    funny82: "本轮奖品已全部抽完",
  },
});
