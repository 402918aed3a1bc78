/*
 * Creates three star wheel events, each pairing a prize wheel with a list of tasks. A theme's
 * place in THEMES selects its pair of activity types, its schedule and its button, so these lists
 * have to stay in the same order. The theme's card system decides which cards and food its wheels
 * hold, while the tasks are the same for all three.
 */
import { Deed } from "@/activity/deeds/rules";
import { TREASURES } from "@/activity/universeTreasure/rules";
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { petSystem } from "@/advance/pet/petSystem";
import type { CardSystem } from "@/advance/shared/CardSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import type { Tone } from "../art/color";
import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent } from "../build/defineContent";
import { wheelPointer } from "../draw/wheelPointer";
import { barButtons } from "../mainui/barButtons";
import { card, chests, food, gold, points } from "../shop/growthGoods";
import { calendar } from "./calendar";
import { deedTier } from "./deedTiers";
import { activitiesFrom } from "./defineActivity";

const OPENS_AT = 12;
/**
 * Has to match the prizesOf calls below. A third wheel needs a third call as well as a higher
 * number here.
 */
const WHEELS = 2;

/**
 * Append new themes instead of inserting them, or the ones behind would take over the types,
 * schedules and buttons of their neighbours.
 */
const THEMES: readonly { name: string; button: string; subject: string; tone: Tone; system: CardSystem }[] = [
  { name: "乾坤星轮", button: "星轮", subject: "star-wheel", tone: "violet", system: petSystem },
  { name: "天羽星轮", button: "天羽", subject: "star-swirl", tone: "cyan", system: wingSystem },
  { name: "神兵星轮", button: "神兵", subject: "galaxy", tone: "orange", system: bladeSystem },
];

/** The eight prizes of a wheel, the rare one first. The later wheel is worth more. */
const prizesOf = (wheel: number, system: CardSystem) =>
  [
    card(system, 2 + wheel),
    chests(wheel),
    points(60 * wheel),
    food(system, 20 * wheel),
    chests(3 * wheel),
    gold(50_000 * wheel),
    food(system, 50 * wheel),
    points(20 * wheel),
  ].map((rewards, index) => ({ title: "", p2: Number(index === 0), p3: wheel, rewards }));

/**
 * One shared list, so a change here reaches each theme. The two charge tasks differ in their goal,
 * 6 and 98, and in p4.
 */
const tasks = [
  deedTier(Deed.Login, 1, { p4: 4, unit: "次", rewards: gold(30_000) }),
  deedTier(Deed.Task, 5, { p4: 2, unit: "次", rewards: gold(20_000) }),
  deedTier(Deed.Boss, 10, { p4: 2, unit: "次", rewards: gold(30_000) }),
  deedTier(Deed.Draw, 20, { p4: 2, unit: "次", rewards: gold(40_000) }),
  deedTier(Deed.Charge, 6, { p4: 2, unit: "次", rewards: points(20) }),
  deedTier(Deed.Charge, 98, { p4: 4, unit: "次", rewards: points(60) }),
];

const activities = activitiesFrom(
  OPENS_AT,
  THEMES.flatMap(({ name, subject, tone, system }, index) => {
    // The fallback covers an index past the end of TREASURES. A theme without a pair would get
    // type 0 for both activities, so extend that list before adding a theme.
    const [treasure, earning] = TREASURES[index] ?? [0, 0];
    const schedule = calendar.universeTreasures[index] ?? calendar.everyWeek;
    // Both wheels lie in one flat list of 16 tiers, with p3 telling them apart and p2 set to 1 on
    // the first prize of each. Wheel 1 holds 60 points and 50,000 gold where wheel 2 holds 120 and
    // 100,000, while the card argument goes from 3 to 4. The cast on art keeps it a pair, as a
    // plain array literal would widen here.
    return [
      {
        type: treasure,
        schedule,
        describe: name,
        art: [subject, tone] as [string, Tone],
        p3: WHEELS,
        tiers: [...prizesOf(1, system), ...prizesOf(2, system)],
      },
      { type: earning, schedule, describe: name, tiers: tasks },
    ];
  }),
);

/**
 * Names count from 1 and places from 110, so the second theme becomes uni_treasure2 at place 111.
 */
const buttons = barButtons(
  "top",
  Object.fromEntries(
    THEMES.map(({ button, subject, tone }, index) => [
      `uni_treasure${index + 1}`,
      { art: [subject, button, tone], index: 110 + index, isTemp: 1, chapter: OPENS_AT },
    ]),
  ),
);

export default defineContent(activities, buttons, {
  images: pageScenery({ star_wheel: ["frost", 0.5] }),
  sheets: { unitreasure: { group: "UniTreasureView", frames: { ut_pointer: wheelPointer } } },
  texts: {
    treasure_wheel: "第{}/{}轮　剩余<font color=#41ff28>{}</font>次",
    treasure_draw: "转动星轮",
    prize_rare: "珍",
    treasure_next: "下一轮",
  },
});
