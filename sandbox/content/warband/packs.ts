/*
 * Builds three families of shop packs and hands them to definePacks as one list: weekly packs by
 * sign-in step, weekly packs by the band's grade, and packs by the beast's grade. Tuples hold what
 * varies between packs, and the maps add what a family shares. Each tid is worked out from a
 * pack's place, so moving an entry gives its tid to another pack. The sign-in preview and the
 * banners are added beside the packs.
 */
import { Currency } from "@/core/goods/currencies";
import { IconManager } from "@/core/resources/IconManager";
import { FOR_MONEY } from "@/shop/packs/rules";
import { BEAST_GRADES_BANNER, EUDEMON_LINE, TARGET_BANNERS } from "@/shop/target/targetPacks";
import { BEAST_EXP, BEAST_SPEED_UP, SKIN_POINT } from "@/warband/beast/rules";
import { BAND_TOKEN } from "@/warband/draw/protocol";
import {
  BAND_GRADE_CONDITION,
  BAND_JUMP,
  BAND_PACKS,
  BAND_PACKS_JUMP,
  BEAST_GRADE_CONDITION,
  GRADE_PACKS,
  SIGN_IN_GOODS,
} from "@/warband/model/rules";
import { banner } from "../art/recipes/banner";
import { defineContent } from "../build/defineContent";
import { prize, spirits, whetstones } from "../guide/daily/prizes";
import { definePacks } from "../shop/definePacks";
import { BandHerb } from "./furnace";

const food = (count: number) => ({ tid: BEAST_EXP, count });
const herbs = (count: number) => ({ tid: BandHerb.grass, count });
const furnaceTime = (count: number) => ({ tid: BEAST_SPEED_UP, count });
const souls = (count: number) => ({ tid: SKIN_POINT, count });

/** For each step of sign-ins, what the packs of a week hold of the usual amount. The first is free. */
const STEPS = [1, 2, 3];
/**
 * Three steps of four packs. The tid offsets run 0 to 3, 10 to 13 and 20 to 23, so a step has room
 * for ten packs before it runs into the next. Only the contents grow with the step: the last pack
 * holds 40 food at the first step and 120 at the third, for the same price of 12.
 */
const memberPacks = STEPS.flatMap((size, step) =>
  [
    { name: "同袍心意", buytype: FOR_MONEY, price: 0, goods: prize(food(2 * size), souls(size)) },
    { name: "同袍口粮", buytype: Currency.gold, price: 100_000, goods: prize(food(5 * size), whetstones(10 * size)) },
    { name: "同袍行囊", buytype: Currency.point, price: 100, goods: prize(food(12 * size), souls(6 * size)) },
    { name: "同袍重宝", buytype: FOR_MONEY, price: 12, goods: prize(food(40 * size), souls(30 * size), spirits(size)) },
  ].map((pack, index) => ({
    tid: BAND_PACKS * 1000 + step * 10 + index,
    mastype: BAND_PACKS,
    sontype: step + 1,
    renews: "week" as const,
    ...pack,
  })),
);

/** From these grades of the band on, one more pack a week. */
const GRADES: readonly [grade: number, name: string, price: number, goods: string][] = [
  [4, "四级队礼", 60, prize(food(12), souls(6))],
  [6, "六级队礼", 90, prize(food(20), souls(12))],
  [8, "八级队礼", 120, prize(food(28), souls(18), spirits(1))],
  [10, "十级队礼", 150, prize(food(40), souls(25), spirits(2))],
];
/**
 * Offsets start at 101, clear of the member packs, which share the same thousand and end at 23.
 * The pair of type1 and value1 carries the condition and the grade it asks for.
 */
const gradePacks = GRADES.map(([value1, name, price, goods], index) => ({
  tid: BAND_PACKS * 1000 + 101 + index,
  mastype: BAND_PACKS,
  sontype: GRADE_PACKS,
  renews: "week" as const,
  name,
  buytype: Currency.point,
  price,
  type1: BAND_GRADE_CONDITION,
  value1,
  goods,
}));

/**
 * Food doubles from 10 to 80 over the first four grades, then reaches 150 at grade 15. The first
 * entry costs nothing.
 */
const TARGETS: readonly [grade: number, buytype: number, price: number, goods: string][] = [
  [1, FOR_MONEY, 0, prize(food(10), souls(10))],
  [3, Currency.gold, 200_000, prize(food(20), whetstones(20))],
  [6, Currency.point, 150, prize(food(40), souls(20))],
  [10, Currency.point, 300, prize(food(80), souls(40))],
  [15, FOR_MONEY, 30, prize(food(150), souls(100), spirits(5))],
];
/**
 * These rows set no renews, unlike the two weekly families. Their tids run from 1 to 5 within the
 * thousand of EUDEMON_LINE.
 */
const beastPacks = TARGETS.map(([value1, buytype, price, goods], index) => ({
  tid: EUDEMON_LINE * 1000 + index + 1,
  mastype: EUDEMON_LINE,
  sontype: 1,
  buytype,
  price,
  type1: BEAST_GRADE_CONDITION,
  value1,
  goods,
}));

/**
 * The furnace time given at sign-in is counted in seconds, so 1800 is half an hour, as long as
 * three grass herbs take. A line without an entry in TARGET_BANNERS falls back to banner number 0.
 */
export default defineContent(definePacks([...memberPacks, ...gradePacks, ...beastPacks]), {
  tables: {
    previewtemp: {
      [SIGN_IN_GOODS]: prize(food(5), souls(5), herbs(2), furnaceTime(1800), { tid: BAND_TOKEN, count: 10 }),
    },
  },
  json: { output: { [BAND_JUMP]: "战队", [BAND_PACKS_JUMP]: "战队礼包" } },
  files: {
    [IconManager.getBannerImg(BAND_PACKS)]: banner("战队礼包", "swords-emblem", "blue", {
      subtitle: "同袍常来，礼包更丰",
    }),
    [IconManager.getBannerImg(TARGET_BANNERS[EUDEMON_LINE] ?? 0)]: banner("神兽目标", "paw", "violet", {
      subtitle: "神兽成长，好礼相随",
    }),
    [IconManager.getBannerImg(BEAST_GRADES_BANNER)]: banner("神兽升级", "paw", "gold", {
      subtitle: "每升一级，皆有奖励",
    }),
  },
});
