/*
 * Turns each entry of HOLIDAYS into four activities: daily tasks that earn a score, stages that
 * reward the score, gifts to friends and a draw of nine prizes. `holiday` builds them from the
 * entry and its turn, and the turn decides the ids, pictures and schedule. The three systems of an
 * entry are spread over the rewards, so that swapping their order changes which one pays the big
 * prizes.
 */
import { Deed } from "@/activity/deeds/rules";
import { GRAND_BOX } from "@/activity/holiday/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import { artifactSystem } from "@/advance/artifact/artifactSystem";
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { petSystem } from "@/advance/pet/petSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import type { CardSystem } from "@/advance/shared/CardSystem";
import { talismanSystem } from "@/advance/talisman/talismanSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { sequence } from "@/core/utils/lists";
import type { Tone } from "../art/color";
import { redLantern } from "../art/festive";
import type { Subject } from "../art/icon";
import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent } from "../build/defineContent";
import { card, chests, food, gold, points } from "../shop/growthGoods";
import { calendar } from "./calendar";
import { deedTier } from "./deedTiers";
import { type ActivityRecipe, defineActivities } from "./defineActivity";

interface Holiday {
  /**
   * Written to `p5` of all four activities. The links in news.ts spell out the same 11 and 13, so
   * a changed group must be changed there too.
   */
  group: number;
  /**
   * Names both the tasks and the stages, though the stages drop the art. The greeting travels
   * along as the third part of `art`.
   */
  tasks: [name: string, subject: Subject, tone: Tone, greeting: string];
  draw: [name: string, subject: Subject, tone: Tone];
  /** Whose cards and food it gives. */
  systems: readonly [first: CardSystem, second: CardSystem, third: CardSystem];
}

/** In turn, each behind a button of its own. */
const HOLIDAYS: readonly Holiday[] = [
  {
    group: 11,
    tasks: ["佳节历", "asian-lantern", "red", "做任务攒积分，佳节礼更丰"],
    draw: ["天灯祈福", redLantern, "violet"],
    systems: [petSystem, rideSystem, wingSystem],
  },
  {
    group: 13,
    tasks: ["狂欢历", "calendar", "orange", "做任务攒积分，狂欢不停歇"],
    draw: ["花火祈福", "firecrackers", "blue"],
    systems: [talismanSystem, bladeSystem, artifactSystem],
  },
];

const DAYS = 5;
/**
 * Four tasks a day over five days at 10 each make 200, while the last stage asks for 180, which
 * leaves room to miss two tasks.
 */
const TASK_SCORE = 10;
/** What must have been paid for each of the nine draws. */
const DRAW_GOALS = [6, 30, 68, 128, 198, 328, 488, 648, 998];

/**
 * There must be as many prizes as DRAW_GOALS has entries, as each draw takes one of them. The
 * final box reads its target from the length of this list, but the goals do not follow by
 * themselves.
 */
const prizesOf = ([first, second, third]: Holiday["systems"]) => [
  card(first, 4),
  chests(8),
  points(200),
  food(second, 60),
  food(third, 60),
  chests(3),
  gold(200_000),
  points(88),
  food(first, 60),
];

/**
 * Targets and most rewards scale with the day: day 3 asks for 12 tasks, 9 bosses and 15 draws, and
 * pays 30 points, `chests(1)`, 60,000 gold and 15 food.
 */
const tasksOfDay = (day: number, system: CardSystem) => {
  const ofDay = { p3: day, p4: TASK_SCORE, unit: "分" };
  return [
    deedTier(Deed.Login, day, { ...ofDay, rewards: points(10 * day) }),
    deedTier(Deed.Task, 4 * day, { ...ofDay, rewards: chests(1) }),
    deedTier(Deed.Boss, 3 * day, { ...ofDay, rewards: gold(20_000 * day) }),
    deedTier(Deed.Draw, 5 * day, { ...ofDay, rewards: food(system, 5 * day) }),
  ];
};

function holiday({ group, tasks, draw, systems }: Holiday, turn: number): ActivityRecipe[] {
  const [first, second, third] = systems;
  const prizes = prizesOf(systems);
  const common = (type: number, [describe, ...art]: Holiday["tasks" | "draw"]) => {
    // The first holiday uses the type itself as its id; later ones append a digit. With a type of
    // 50, the second holiday would get 502. Moving an entry in HOLIDAYS therefore changes its ids.
    const id = turn === 0 ? type : type * 10 + turn + 1;
    // Only later holidays name pictures of their own, by their id.
    const pictures = turn === 0 ? {} : { backicon: String(id), backbanner: String(id) };
    // A holiday without an entry of its own in `calendar.holidays` runs on the weekly schedule.
    return { type, id, p5: group, schedule: calendar.holidays[turn] ?? calendar.everyWeek, describe, art, ...pictures };
  };
  // The stages set `art` to undefined after the spread; placed before it, the art from `common`
  // would win.
  return [
    {
      ...common(ActivityType.HolidayTasks, tasks),
      tiers: sequence(DAYS, 1).flatMap((day) => tasksOfDay(day, third)),
    },
    {
      ...common(ActivityType.HolidayStages, tasks),
      art: undefined,
      tiers: [
        { title: "", target: 30, rewards: points(50) },
        { title: "", target: 60, rewards: chests(3) },
        { title: "", target: 100, rewards: food(second, 40) },
        { title: "", target: 140, rewards: chests(6) },
        { title: "", target: 180, rewards: card(second, 4) },
      ],
    },
    {
      ...common(ActivityType.HolidayGift, ["礼尚往来", "present", "pink"]),
      tiers: [
        { target: 1, rewards: gold(30_000) },
        { target: 5, rewards: points(50) },
        { target: 10, rewards: chests(3) },
        { target: 20, rewards: food(first, 40) },
      ].map((tier) => ({ ...tier, title: `向好友赠礼${tier.target}次` })),
    },
    {
      ...common(ActivityType.HolidayDraw, draw),
      p4: DRAW_GOALS.join("|"),
      tiers: [
        ...prizes.map((rewards) => ({ title: "", rewards })),
        { title: "", target: prizes.length, p6: GRAND_BOX, rewards: card(third, 4) },
      ],
    },
  ];
}

/**
 * `flatMap` passes the index as the second argument, and that index is the `turn`.
 */
const activities = defineActivities(HOLIDAYS.flatMap(holiday));

export default defineContent(activities, {
  images: pageScenery({ holiday: ["frost", 0.45] }),
  texts: {
    holiday_score: "佳节积分：<font color=#41ff28>{}</font>",
    holiday_draw_note: "每份好礼只出一次，集齐可开宝匣",
    holiday_draws_earned: "祈福次数已全部获得",
    holiday_draws_mailed: "祈福已结束，剩余次数的好礼将随信送达",
    funny87: "祈福（{}）",
    funny88: "再充值<font color=#41ff28>{}</font>元可得一次祈福",
    funny89: "佳节安康！许个愿，求一份福缘吧",
    funny82: "奖品已全部抽完",
  },
});
