/*
 * Defines the events that reward paying: daily and weekly rebates, a shop of floors opened by the
 * sum paid, and a ladder of amounts where the player picks one of three packs. The ladder's
 * amounts drive its tiers, its packs and its box pictures, which are matched to each other by
 * position in the list. The export joins activities, the shop's currency, packs and pictures into
 * one piece of content.
 */
import { EXCHANGE_POINT, FLOORS } from "@/activity/floorExchange/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import { boxPicture } from "@/activity/tieredCharge/boxPicture";
import { BOX_PLACES } from "@/activity/tieredCharge/boxPlaces";
import { V9_PACK_TYPE } from "@/activity/tieredCharge/rules";
import { petSystem } from "@/advance/pet/petSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { ConditionType } from "@/core/conditions/ConditionType";
import { sequence } from "@/core/utils/lists";
import type { Tone } from "../art/color";
import { emblem } from "../art/icon";
import { luckyCloud } from "../art/ornaments";
import { picture, place } from "../art/picture";
import { backdrop } from "../art/recipes/backdrop";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { defineContent } from "../build/defineContent";
import { defineGoods } from "../core/goods/defineGoods";
import { definePacks } from "../shop/definePacks";
import { card, chests, food, gold, join, points } from "../shop/growthGoods";
import { calendar } from "./calendar";
import { defineActivities } from "./defineActivity";
import { floorFiles } from "./floorArt";

/**
 * Position links the parts: the second amount, 98, has p1 2 in its tier and sontype 2 in its
 * packs. Putting an amount in the middle renumbers those after it, pack ids included.
 */
const V9_AMOUNTS = [30, 98, 198, 328, 648];
/**
 * The third pack's description spells out this grade by hand, so the two have to change together.
 */
const V9_GRADE = 9;
/** What each floor of the exchange asks to have been paid, in yuan. */
const FLOOR_NEEDS = [0, 6, 30, 98, 198, 328, 648];

const goods = defineGoods([
  {
    tid: EXCHANGE_POINT,
    nbtype: 0,
    name: "登楼积分",
    qua: 5,
    desc: "珍宝楼中兑换奇珍所用，活动期间充值或登录可得。",
    outsrc: "活动期间充值、登录",
    fucjumpid: ActivityType.FloorExchange,
    art: goodsIcon("two-coins", "gold", { mark: "楼" }),
  },
]);

const choices = V9_AMOUNTS.flatMap((yuan, index) => {
  // The id keeps the last digit for the place and the tens for the amount, so the third pack of 98
  // yuan ends in 23; places must stay below 10 to keep ids apart. Each pack also gets three points
  // per yuan, whichever is picked.
  const pack = (place: number, name: string, rewards: string) => ({
    tid: V9_PACK_TYPE * 1000 + (index + 1) * 10 + place,
    mastype: V9_PACK_TYPE,
    sontype: index + 1,
    name,
    goods: join(rewards, points(yuan * 3)),
  });
  // Only the third choice carries a condition; the other two are open to anyone who has reached
  // the amount.
  return [
    pack(1, "灵骑之选", food(rideSystem, yuan * 2)),
    pack(2, "仙翼之选", food(wingSystem, yuan * 2)),
    {
      ...pack(3, "贵族之选", join(card(petSystem, 4), chests(index + 3))),
      type1: ConditionType.SuperVip,
      value1: V9_GRADE,
      desc: "VIP9可选",
    },
  ];
});

/**
 * Limits stay fixed while p3 and most rewards grow with the floor. The card stops growing at floor
 * 3, where 1 + floor reaches the cap of 4. The floor itself is added as value by the caller.
 */
const floorGoods = (floor: number) => [
  { title: "", p3: 30 * floor, limit: 5, rewards: chests(floor) },
  { title: "", p3: 20 * floor, limit: 10, rewards: gold(20_000 * floor) },
  { title: "", p3: 50 * floor, limit: 3, rewards: food(petSystem, 20 * floor) },
  { title: "", p3: 60 * floor, limit: 3, rewards: food(wingSystem, 20 * floor) },
  { title: "", p3: 80 * floor, limit: 2, rewards: points(40 * floor) },
  { title: "", p3: 100 * floor, limit: 1, rewards: card(rideSystem, Math.min(4, 1 + floor)) },
];

/**
 * Rounding up matters only for a rate with a fraction; at the rate 3, 68 yuan gives 204 points.
 */
const paidGoals = (amounts: readonly number[], rate: number) =>
  amounts.map((yuan) => ({ title: `累计充值${yuan}元`, target: yuan, rewards: points(Math.ceil(yuan * rate)) }));

/**
 * Daily and weekly rebates share a type, so the weekly one has an id of its own, and it leaves out
 * the restType of the daily one. FLOOR_NEEDS is matched to floors by position, so it needs one
 * amount for each of FLOORS. The ladder's tiers have empty rewards because their prizes are the
 * packs.
 */
const activities = defineActivities([
  {
    type: ActivityType.DayCharge,
    schedule: calendar.everyWeek,
    restType: 1,
    describe: "每日累充",
    art: ["coins", "orange"],
    featuresPrize: true,
    tiers: [6, 30, 98].map((yuan, index) => ({
      title: "",
      target: yuan,
      rewards: join(chests(index + 1), points(yuan * 2)),
    })),
  },
  {
    type: ActivityType.Rebate,
    schedule: calendar.everyWeek,
    restType: 1,
    describe: "每日返利",
    art: ["gold-stack", "red"],
    tiers: paidGoals([6, 30, 68], 3),
  },
  {
    id: 100_131,
    type: ActivityType.Rebate,
    schedule: calendar.everyWeek,
    describe: "每周返利",
    tiers: paidGoals([30, 98, 328, 648], 5),
  },
  {
    type: ActivityType.FloorExchange,
    schedule: calendar.floorExchange,
    describe: "珍宝楼",
    p4: FLOOR_NEEDS.join(","),
    art: ["pagoda", "violet"],
    tiers: sequence(FLOORS, 1).flatMap((floor) => floorGoods(floor).map((tier) => ({ ...tier, value: floor }))),
  },
  {
    type: ActivityType.TieredCharge,
    schedule: calendar.chargeTiers,
    describe: "登峰自选",
    art: ["mountain-road", "cyan"],
    tiers: V9_AMOUNTS.map((yuan, index) => ({ title: `${yuan}元自选礼`, target: yuan, p1: index + 1, rewards: "" })),
  },
]);

const packs = definePacks(choices);

const SCENE = 500;
/** From a box's corner to the middle of the cloud on which it stands. */
const CLOUD = { across: 60, down: 98, width: 150 };

/** Clouds that lead up a mountain, one for each box. */
const cloudSteps = picture(SCENE, SCENE, () => [
  place(backdrop("mystic", { width: SCENE, height: SCENE, pagoda: false, seed: "v9", dim: 0.3 }), SCENE / 2, SCENE / 2),
  BOX_PLACES.map(({ x, y }) => luckyCloud(x + CLOUD.across, y + CLOUD.down, CLOUD.width, 0x8f7fc4, 0xd8ccf0)),
]);

const BOX_SIDE = 96;
/**
 * One tone per amount, in the same order; an amount beyond the fifth would fall back to gold.
 */
const BOX_TONES: readonly Tone[] = ["jade", "cyan", "violet", "red", "gold"];

const box = (subject: "locked-chest" | "open-chest", tone: Tone) =>
  picture(BOX_SIDE, BOX_SIDE, () => emblem(subject, BOX_SIDE / 2, BOX_SIDE / 2, 0.9 * BOX_SIDE, tone));

/**
 * Each amount gets a closed and an open box in the same tone. The keys come from boxPicture, so
 * whoever asks for a picture must pass one of these amounts.
 */
const boxes = Object.fromEntries(
  V9_AMOUNTS.flatMap((yuan, index) => {
    const tone = BOX_TONES[index] ?? "gold";
    return [
      [boxPicture(yuan), box("locked-chest", tone)],
      [boxPicture(yuan, "open"), box("open-chest", tone)],
    ];
  }),
);

export default defineContent(activities, goods, packs, {
  files: { ...floorFiles, ...boxes },
  images: { "v9_mountain.jpg": cloudSteps },
  texts: {
    funny106: "免费领取",
    floor_name: "{}层",
    floor_points: "登楼积分：<font color=#41ff28>{}</font>",
    floor_locked: "累计充值<font color=#41ff28>{}</font>元开启此层",
    v9_paid: "活动期间已充值：<font color=#41ff28>{}</font>元",
    recharge27: "累计充值 <font color={}>{}/{}</font> 元，任选一份",
    recharge28: "自选豪礼",
    recharge29: "选取",
    turnup090: "尚未满足选取条件",
  },
});
