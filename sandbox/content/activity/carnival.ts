/*
 * Defines a four-day festival whose daily tasks pay a collectable point on top of their ordinary
 * reward. Each day yields one set of task tiers, and five milestone tiers with plain targets
 * follow them in the same activity. The point is registered as a good that leads back to the
 * event, so the reward strings and the goods table share one id.
 */
import { CARNIVAL_POINT } from "@/activity/carnival/rules";
import { Deed } from "@/activity/deeds/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { petSystem } from "@/advance/pet/petSystem";
import { sequence } from "@/core/utils/lists";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent } from "../build/defineContent";
import { defineGoods } from "../core/goods/defineGoods";
import { card, chests, food, join, points } from "../shop/growthGoods";
import { calendar } from "./calendar";
import { deedTier } from "./deedTiers";
import { defineActivities } from "./defineActivity";

const DAYS = 4;

const goods = defineGoods([
  {
    tid: CARNIVAL_POINT,
    name: "狂欢点",
    qua: 5,
    desc: "全民狂欢的任务所得，可点亮狂欢好礼。狂欢结束后收回。",
    outsrc: "全民狂欢任务",
    fucjumpid: ActivityType.Carnival,
    art: goodsIcon("firecrackers", "orange"),
  },
]);

/**
 * Four tasks a day over four days, at 10 points each, come to 160, so the last milestone of 140
 * leaves room to miss two tasks.
 */
const withPoints = (rewards: string) => join(`${CARNIVAL_POINT},10`, rewards);

/**
 * Goals other than the login grow by a fixed step: day 3 asks for 15 bosses, 6 refinings and 15
 * tasks. The day goes into both p3 and p5 of each tier.
 */
const tasksOfDay = (day: number) => {
  const ofDay = { p3: day, p5: day };
  return [
    deedTier(Deed.Login, day, { ...ofDay, rewards: withPoints(points(15)) }),
    deedTier(Deed.Boss, 5 * day, { ...ofDay, rewards: withPoints(chests(1)) }),
    deedTier(Deed.Refine, 2 * day, { ...ofDay, rewards: withPoints(food(petSystem, 10)) }),
    deedTier(Deed.Task, 5 * day, { ...ofDay, rewards: withPoints(food(bladeSystem, 10)) }),
  ];
};

const activities = defineActivities([
  {
    type: ActivityType.Carnival,
    schedule: calendar.carnival,
    describe: "全民狂欢",
    art: ["firecrackers", "orange"],
    tiers: [
      ...sequence(DAYS, 1).flatMap(tasksOfDay),
      { title: "", target: 20, rewards: chests(2) },
      { title: "", target: 50, rewards: points(100) },
      { title: "", target: 80, rewards: chests(5) },
      { title: "", target: 110, rewards: food(bladeSystem, 80) },
      { title: "", target: 140, rewards: card(bladeSystem, 4) },
    ],
  },
]);

export default defineContent(activities, goods, {
  images: pageScenery({ carnival: ["inferno", 0.6] }),
  texts: { carnival_points: "狂欢点：<font color=#41ff28>{}</font>" },
});
