/*
 * Defines a race that moves through six advancement systems, along with the gifts, stage goals,
 * server goals, offers and daily rewards that surround it. Each track becomes a race with its own
 * shifted schedule, while the other activities use the plain soaring schedule and so accompany
 * whichever track is running. The race tiers and the reward previews are both drawn from
 * SOARING_LISTS, which keeps what is shown in step with what is given. The switch, the button and
 * the activities share one opening chapter.
 */
import { ActivityType } from "@/activity/model/ActivityType";
import { GoalKind, SOARING_LISTS, SOARING_SWITCH, SoaringKind } from "@/activity/soaring/rules";
import { artifactSystem } from "@/advance/artifact/artifactSystem";
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { enlivenerSystem } from "@/advance/enlivener/enlivenerSystem";
import { petSystem } from "@/advance/pet/petSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import type { CardSystem } from "@/advance/shared/CardSystem";
import { talismanSystem } from "@/advance/talisman/talismanSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { itemOf } from "../advance/shared/RowBook";
import { skillIcon } from "../art/recipes/skillIcon";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { atChapter } from "../core/privilegeRows";
import { barButtons } from "../mainui/barButtons";
import { card, chests, gold, join, points } from "../shop/growthGoods";
import { calendar } from "./calendar";
import { type ActivityRecipe, activitiesFrom } from "./defineActivity";
import { raceGift, raceSteps } from "./raceSteps";

const OPENS_AT = 13;
/**
 * Goes into p2 of the gift activity. The offer activity, whose tiers have values of 6 and 30,
 * leaves p2 out.
 */
const FOR_POINTS = 1;
const LEAST_SCORE = 300;
/**
 * Serves both as p2 of the daily activity and as its last target, so it has to stay above the 800
 * of the step before it.
 */
const DAILY_GOAL = 2000;
/**
 * Keep these rising, since the races take the last one, 10,000, as their p3.
 */
const STAGES = [100, 500, 1500, 4000, 10_000];

const functions = defineFunctions([{ id: SOARING_SWITCH, name: "飞升冲榜", opens: atChapter(OPENS_AT) }]);
const button = barButtons("top", {
  soaring: { art: ["sunrise", "飞升", "orange"], index: 82, chapter: OPENS_AT, isTemp: 1 },
});

/** The tracks take turns, on this server and across servers. */
const TRACKS: readonly [system: CardSystem, kind: number, type: number][] = [
  [wingSystem, SoaringKind.Wings, ActivityType.SoaringRank],
  [rideSystem, SoaringKind.Mount, ActivityType.SoaringCrossRank],
  [bladeSystem, SoaringKind.Blade, ActivityType.SoaringRank],
  [talismanSystem, SoaringKind.Talisman, ActivityType.SoaringCrossRank],
  [artifactSystem, SoaringKind.Artifact, ActivityType.SoaringRank],
  [enlivenerSystem, SoaringKind.Enlivener, ActivityType.SoaringCrossRank],
];
/**
 * The base rhythm that the races are spread over. Changing it in the calendar moves the races and
 * the activities around them together.
 */
const { firstDay, every } = calendar.soaring;

/**
 * Takes a track's place in TRACKS as its turn, so reordering the tracks changes both their dates
 * and their ids.
 */
const races = TRACKS.map(([{ types }, kind, type], turn): ActivityRecipe => {
  // A type without a list still gets a race, but its tiers then hold nothing beyond the race gift.
  const list = SOARING_LISTS[type];
  // Counts how often this type has come up. The two types alternate in TRACKS, so turns 0 and 1
  // give 1, turns 2 and 3 give 2, and turns 4 and 5 give 3. Two tracks of the same type side by
  // side would break this and give two races the same id.
  const time = Math.floor(turn / 2) + 1;
  // The first race of a type keeps the plain type as its id and brings the art. Later ones leave
  // the art undefined.
  const isFirst = time === 1;
  // A later id appends the count as a digit: a type of 500 on its third time would become 5003.
  // The schedule's own firstDay and every must follow the spread, or the shared values would win.
  // If every were 7, turn 2 would start 14 days after the first race and return after 6 * 7 = 42
  // days.
  return {
    type,
    id: isFirst ? type : type * 10 + time,
    schedule: { ...calendar.soaring, firstDay: firstDay + turn * every, every: TRACKS.length * every },
    describe: "飞升冲榜",
    art: isFirst ? ["honour-roll", "orange"] : undefined,
    p1: itemOf(types.grade ?? 0),
    p2: LEAST_SCORE,
    p3: STAGES.at(-1),
    p4: String(kind),
    tiers: [raceGift(join(points(30), chests(1))), ...(list ? raceSteps(list).tiers : [])],
  };
});

/**
 * Even places pay points and gold, odd places pay chests, and size lifts the whole ladder. With
 * size 2, index 0 gives 40 points and 20,000 gold, index 1 gives 3 chests, and index 2 gives 80
 * points and 60,000 gold.
 */
const steps = (goals: readonly number[], size: number) =>
  goals.map((target, index) => ({
    title: "",
    target,
    rewards: index % 2 ? chests(size + index) : join(points(20 * (size + index)), gold(20_000 * (index + 1))),
  }));

/**
 * A goal for the whole server together with the price of its reward. The price sits in p2 here,
 * not in value as in the gift tiers, and the first offer below sets it to 0.
 */
const serverOffer = (kind: number, goal: number, price: number, rewards: string) => ({
  title: "",
  p2: price,
  p3: kind,
  p4: goal,
  rewards,
});

const activities = activitiesFrom(OPENS_AT, [
  ...races,
  {
    type: ActivityType.SoaringGift,
    schedule: calendar.soaring,
    describe: "飞升礼包",
    art: ["present", "red"],
    p2: FOR_POINTS,
    tiers: [
      { title: "飞升贺礼", value: 0, rewards: join(gold(30_000), chests(1)) },
      { title: "飞升小礼", value: 60, limit: 5, rewards: chests(2) },
      { title: "飞升大礼", value: 280, limit: 3, p8: "14,2", rewards: join(chests(8), gold(100_000)) },
      { title: "飞升厚礼", value: 680, p8: "14,4", rewards: join(chests(15), card(petSystem, 4)) },
    ],
  },
  {
    type: ActivityType.SoaringSteps,
    schedule: calendar.soaring,
    describe: "阶段目标",
    art: ["mountain-road", "jade"],
    tiers: steps(STAGES, 2),
  },
  {
    type: ActivityType.SoaringTeamBuy,
    schedule: calendar.soaring,
    describe: "全民冲榜",
    art: ["three-friends", "violet"],
    tiers: [
      serverOffer(GoalKind.Racers, 5, 0, chests(2)),
      serverOffer(GoalKind.ServerScore, 20_000, 80, chests(5)),
      serverOffer(GoalKind.GiftsBought, 3, 120, join(chests(6), gold(100_000))),
      serverOffer(GoalKind.ServerScore, 80_000, 240, join(chests(12), points(60))),
    ],
  },
  {
    type: ActivityType.SoaringOffer,
    schedule: calendar.soaring,
    describe: "飞升特惠",
    art: ["price-tag", "orange"],
    tiers: [
      { title: "小试身手", value: 6, limit: 2, rewards: join(points(60), chests(3)) },
      { title: "一飞冲天", value: 30, limit: 2, rewards: join(points(300), chests(10)) },
    ],
  },
  {
    type: ActivityType.SoaringCharge,
    schedule: calendar.soaring,
    describe: "飞升累充",
    art: ["gold-stack", "gold"],
    tiers: [6, 30, 98, 198].map((yuan, index) => ({
      title: "",
      target: yuan,
      rewards: join(points(yuan * 3), chests(index + 1)),
    })),
  },
  {
    type: ActivityType.SoaringFeedback,
    schedule: calendar.soaring,
    restType: 1,
    describe: "每日回馈",
    art: ["sunrise", "cyan"],
    p2: DAILY_GOAL,
    tiers: steps([50, 200, 800, DAILY_GOAL], 1),
  },
]);

/**
 * Previews of the lists are merged into a fresh object, and where two lists share a key the later
 * one wins. In the texts, the empty braces are filled by position, so a rewording must keep their
 * number and order.
 */
export default defineContent(functions, activities, button, {
  tables: {
    previewtemp: Object.assign({}, ...Object.values(SOARING_LISTS).map((list) => raceSteps(list).previews)),
  },
  sheets: {
    soaring: {
      group: "SoaringFrame",
      frames: {
        soaring_type1: skillIcon("broadsword", "silver", 96),
        soaring_type2: skillIcon("feathered-wing", "cyan", 96),
        soaring_type3: skillIcon("horse-head", "gold", 96),
        soaring_type4: skillIcon("winged-sword", "blue", 96),
        soaring_type5: skillIcon("bronze-bell", "jade", 96),
        soaring_type6: skillIcon("water-drop", "pink", 96),
      },
    },
  },
  texts: {
    soaring_rank: "飞升冲榜",
    soaring_totals: "全服积分：<font color=#41ff28>{}</font>　我的积分：<font color=#41ff28>{}</font>",
    soaring01: "活动期间每使用一个{}，得{}点积分",
    soaring02: "冲榜积分",
    soaring03: "积分达到{}，可领取全部阶段目标奖励",
    soaring07: '积分达到{}<font color="{}">（{}/{}）</font>',
    soaring09_10: '全服积分达到{}<font color="{}">（{}/{}）</font>',
    soaring09_12: '全服{}人参与冲榜<font color="{}">（{}/{}）</font>',
    soaring09_13: '购买{}份飞升礼包<font color="{}">（{}/{}）</font>',
    bmskgm6: "前往使用",
  },
});
