/*
 * Defines a ticket draw whose prizes rise floor by floor, with its activities, drop, button and
 * pictures. The rows of the grand table decide the number of floors; previews, their keys and the
 * seals are derived from it by index. The activities are built first, because the ticket names
 * them as its sources through their finished table. The opening chapter is shared by the function
 * and the drop, and the default export joins all the parts.
 */
import { ActivityType } from "@/activity/model/ActivityType";
import { Currency } from "@/core/goods/currencies";
import { formatGoodsList } from "@/core/goods/goodsList";
import { IconManager } from "@/core/resources/IconManager";
import { UIConst } from "@/core/ui/UIConst";
import {
  HARMONY_BANNER,
  HARMONY_DRAW_JUMP,
  HARMONY_DRAW_SWITCH,
  HARMONY_LUCK,
  HARMONY_TICKET,
} from "@/draw/harmony/protocol";
import { floorOddsKey } from "@/draw/shared/floors";
import { SourceJump } from "@/items/tips/protocol";
import { SHADOW_JUMP } from "@/pve/darkShadow/areas/protocol";
import { Line } from "@/role/suits/luohou/lines";
import { type DropTemp, LEVELS_PER_CHAPTER } from "@/world/drops/rules";
import { activitySources } from "../activity/activitySources";
import { calendar } from "../activity/calendar";
import { defineActivities } from "../activity/defineActivity";
import { itemOf } from "../advance/shared/RowBook";
import { glow } from "../art/filters";
import { halo } from "../art/gradients";
import { emblem } from "../art/icon";
import { rays } from "../art/ornaments";
import { picture } from "../art/picture";
import { banner } from "../art/recipes/banner";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { raisedText } from "../art/recipes/lettering";
import { pageScenery } from "../art/recipes/pageScenery";
import { circle } from "../art/svg";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { atChapter } from "../core/privilegeRows";
import { barButtons } from "../mainui/barButtons";
import { materialOf } from "../role/suits/newGodSuit";
import { chests, gold, join, points } from "../shop/growthGoods";

/**
 * Used as a chapter for the function and, multiplied by the levels per chapter, as the first level
 * at which the ticket drops.
 */
const OPENS_AT = 80;
/**
 * Read at floor - 1, so the string must have a character for each row of the grand table.
 */
const NUMERALS = [..."一二三四五"];
/**
 * The side of a seal in the picture's own units. The emblem and the dark disc behind it share the
 * height 0.42 of 200, which is 84, and must move together.
 */
const STEP = 200;

/**
 * A pair in the order id, count. The grand table below lists bare ids and gives each a count of 1
 * in its closing map.
 */
type Goods = readonly [tid: number, count: number];

/** Treasures and artifacts, floor by floor rarer; the first of each is what the floor is known for. */
const GRAND: readonly (readonly Goods[])[] = [
  [itemOf(360, 1), itemOf(360, 2), itemOf(346, 1), itemOf(320, 2)],
  [itemOf(360, 3), itemOf(360, 4), itemOf(346, 2), itemOf(320, 3)],
  [itemOf(360, 5), itemOf(360, 6), itemOf(346, 3), itemOf(320, 6)],
  [itemOf(360, 7), itemOf(360, 8), itemOf(320, 8), itemOf(320, 9)],
  [itemOf(360, 11), itemOf(360, 9), itemOf(346, 4), itemOf(360, 10)],
].map((floor) => floor.map((tid) => [tid, 1] as const));
/**
 * Each count is a multiple of the floor, which therefore has to start at 1; floor 0 would give
 * nothing but zeros. Floor 3 brings 3 of item 376, 60 of the suit material, 60 points, 15 of item
 * 361, 60 of item 344 and 180,000 gold.
 */
const ordinary = (floor: number): readonly Goods[] => [
  [itemOf(376), floor],
  [materialOf(Line.Harmony), 20 * floor],
  [Currency.point, 20 * floor],
  [itemOf(361), 5 * floor],
  [itemOf(344), 20 * floor],
  [Currency.gold, 60_000 * floor],
];
const list = (goods: readonly Goods[]) => formatGoodsList(goods.map(([tid, count]) => ({ tid, count })));
/**
 * The text form "id,count", which serves both the activity rewards and the veteran goods in the
 * config.
 */
const tickets = (count: number) => `${HARMONY_TICKET},${count}`;

const functions = defineFunctions([{ id: HARMONY_DRAW_SWITCH, name: "鸿蒙秘藏", opens: atChapter(OPENS_AT) }]);
const drops: DropTemp[] = [{ id: 33181, fromLevel: OPENS_AT * LEVELS_PER_CHAPTER, chance: 4, goods: [HARMONY_TICKET] }];
const button = barButtons("top", { harmony_draw: { art: ["yin-yang", "秘藏", "jade"], index: 32 } });

/**
 * The ticket numbers of the charge tiers stand in a list of their own, matched by position: 128
 * has index 3 and brings 10 tickets, chests(4) and points(80). Adding a tier means extending that
 * list as well, or the new one gives a single ticket. In the second activity the counts are
 * computed: a target of 100 has index 3 and brings 7 tickets, 8 of item 376 and 400,000 gold.
 */
const activities = defineActivities([
  {
    type: ActivityType.HarmonyDrawCharge,
    schedule: calendar.everyWeek,
    restType: 1,
    describe: "鸿蒙日充",
    art: ["coins", "jade"],
    tiers: [
      [6, 0],
      [30, 0],
      [68, 0],
      [128, 30],
      [328, 68],
    ].map(([p1 = 0, p2], index) => ({
      title: "",
      p1,
      p2,
      rewards: join(tickets([1, 3, 6, 10, 25][index] ?? 1), chests(1 + index), points(20 * (index + 1))),
    })),
  },
  {
    type: ActivityType.HarmonyDrawTreasure,
    schedule: calendar.harmonyTreasure,
    describe: "鸿蒙寻宝",
    art: ["yin-yang", "violet"],
    tiers: [10, 30, 60, 100, 160].map((target, index) => ({
      title: `累计抽取鸿蒙秘藏${target}次`,
      target,
      rewards: join(tickets(1 + 2 * index), `${itemOf(376)},${2 * (index + 1)}`, gold(100_000 * (index + 1))),
    })),
  },
]);

/**
 * Needs the activities' finished table, so it cannot move above them. The result is used twice, as
 * a jump in the ticket and as links in the export.
 */
const sources = activitySources(HARMONY_TICKET, activities.tables.funnytemp);
/**
 * The sources are joined with commas into one string, while the place where the ticket is spent is
 * a single jump, named in the json output at the end.
 */
const goods = defineGoods([
  {
    tid: HARMONY_TICKET,
    name: "鸿蒙玉简",
    qua: 6,
    desc: "刻有鸿蒙初开之景，可在鸿蒙秘藏中抽取一次，目标礼包中亦有。",
    jumpid: [SourceJump.Road, SHADOW_JUMP, sources.jumpid].join(),
    fucjumpid: HARMONY_DRAW_JUMP,
    art: goodsIcon("tied-scroll", "jade", { precious: true }),
  },
]);

/** The seal of a floor, which glows brighter from floor to floor. */
const badge = (floor: number) =>
  picture(STEP, STEP, () => [
    rays(STEP / 2, STEP / 2, STEP / 2, 0x9ff0d8, 10 + 2 * floor),
    circle(STEP / 2, STEP / 2, STEP / 2, { fill: halo(0x5fd8b8, 0.35 + 0.1 * floor) }),
    // The dark half, which the silhouette leaves out.
    circle(STEP / 2, STEP * 0.42, 57, { fill: 0x0b3029 }),
    glow(0xd8fff0, 6, emblem("yin-yang", STEP / 2, STEP * 0.42, 128, "jade")),
    raisedText(`${NUMERALS[floor - 1]}重`, STEP / 2, STEP * 0.93, "gold", { size: 30, font: "heavySerif" }),
  ]);

/**
 * Each floor has a grand and a plain list under keys that end in its number from 1. lucktemp names
 * them in pairs, with a comma inside a floor and a bar between floors, and previewtemp holds the
 * lists themselves, so a prefix has to be changed in both. The cost text reads as draws, ticket,
 * amount: one for one and ten for ten.
 */
export default defineContent(functions, goods, activities, sources.links, button, {
  tables: {
    droptemp: rowsBy("id", drops),
    lucktemp: {
      [HARMONY_LUCK]: {
        type: HARMONY_LUCK,
        cost1: `1,${HARMONY_TICKET},1|10,${HARMONY_TICKET},10`,
        preview: GRAND.map((_, index) => `hmd_grand_${index + 1},hmd_plain_${index + 1}`).join("|"),
      },
    },
    previewtemp: Object.fromEntries(
      GRAND.flatMap((floor, index) => [
        [`hmd_grand_${index + 1}`, list(floor)],
        [`hmd_plain_${index + 1}`, list(ordinary(index + 1))],
      ]),
    ),
  },
  config: { [floorOddsKey(HARMONY_LUCK)]: "30,40", VETERAN_HARMONY_GOODS: tickets(45) },
  files: {
    [IconManager.getBannerImg(HARMONY_BANNER.charge)]: banner("鸿蒙日充", "coins", "jade", {
      subtitle: "每日有礼，玉简随行",
    }),
    [IconManager.getBannerImg(HARMONY_BANNER.treasure)]: banner("鸿蒙寻宝", "yin-yang", "violet", {
      subtitle: "秘藏常开，礼上加礼",
    }),
  },
  images: pageScenery({ harmony_draw: ["forest", 0.35] }),
  sheets: {
    harmonydraw: {
      group: UIConst.HARMONYDRAW,
      frames: {
        ...Object.fromEntries(GRAND.map((_, index) => [`hmd_step_${index + 1}`, badge(index + 1)])),
        hmd_preview: goodsIcon("scroll-unfurled"),
        hmd_target: goodsIcon("flying-flag", "red"),
      },
    },
  },
  json: { output: { [HARMONY_DRAW_JUMP]: "鸿蒙秘藏" } },
  texts: {
    dsa_10: "第{}重",
    hmd_tab: "秘藏",
    hmd_title: "鸿蒙秘藏",
    hmd_charge: "日充",
    hmd_treasure: "寻宝",
    hmd_draws: "累计抽取鸿蒙秘藏{}次",
  },
});
