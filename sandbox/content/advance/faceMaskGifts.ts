/*
 * Defines the limited packs that the masks' track can earn and tells the grade rows which pack
 * belongs to them. Both sides read the same list and take ids from idOf, so a grade's row and the
 * pack it points to agree. The lookup runs while the grade rows are being built.
 */
import { faceMaskSystem } from "@/advance/faceMask/faceMaskSystem";
import { FaceMaskResult } from "@/advance/faceMask/protocol";
import { Currency } from "@/core/goods/currencies";
import { HOUR_SECONDS } from "@/core/time/units";
import { PackType } from "@/shop/packs/rules";
import { PushTime } from "@/shop/push/pushPacks";
import { defineContent } from "../build/defineContent";
import { definePacks } from "../shop/definePacks";
import { card, food, join } from "../shop/growthGoods";

interface GradeGift {
  grade: number;
  /**
   * Which outcome at that grade earns the gift: filling its experience or breaking through to it.
   */
  result: number;
  name: string;
  desc: string;
  price: number;
  goods: string;
}

/** What the masks' track earns the right to buy, once it has filled a grade or broken through to one. */
const GIFTS: readonly GradeGift[] = [
  {
    grade: 2,
    result: FaceMaskResult.Filled,
    name: "点睛礼包",
    desc: "经验圆满，只欠点睛一笔",
    price: 60,
    goods: food(faceMaskSystem, 20),
  },
  {
    grade: 5,
    result: FaceMaskResult.BrokeThrough,
    name: "千面贺礼",
    desc: "突破之喜，白狐来贺",
    price: 120,
    goods: join(card(faceMaskSystem, 2, 2), food(faceMaskSystem, 20)),
  },
  {
    grade: 9,
    result: FaceMaskResult.Filled,
    name: "点睛大礼包",
    desc: "经验圆满，画龙点睛",
    price: 160,
    goods: food(faceMaskSystem, 60),
  },
  {
    grade: 12,
    result: FaceMaskResult.BrokeThrough,
    name: "万相贺礼",
    desc: "突破之喜，夜叉来贺",
    price: 240,
    goods: join(card(faceMaskSystem, 3, 2), food(faceMaskSystem, 40)),
  },
];

const line = faceMaskSystem.giftGroup ?? 0;
/**
 * The last digit is the place in the list, from 1, so reordering the gifts changes their ids, and
 * a tenth would run into the next line's range. The lookup is by identity; a copied gift would not
 * be found and would end in 0.
 */
const idOf = (gift: GradeGift): number => PackType.Push * 1000 + line * 10 + GIFTS.indexOf(gift) + 1;

/** The `p5` of a grade's row. */
export function gradeGift(grade: number): string | undefined {
  // Takes the first match, so a second gift for the same grade would not be reached.
  const gift = GIFTS.find((each) => each.grade === grade);
  // Grades without a gift yield undefined. Grade 5 yields the BrokeThrough result, a comma and the
  // id that ends in 2.
  return gift && `${gift.result},${idOf(gift)}`;
}

/**
 * Each pack lasts four hours and is priced in Currency.point.
 */
export default defineContent(
  definePacks(
    GIFTS.map((gift) => ({
      tid: idOf(gift),
      mastype: PackType.Push,
      sontype: line,
      name: gift.name,
      desc: gift.desc,
      icon: "pack_growth",
      buytype: Currency.point,
      price: gift.price,
      p1: PushTime.Earned,
      p3: 300,
      p6: "growth",
      duration: 4 * HOUR_SECONDS,
      goods: gift.goods,
    })),
  ),
  {
    texts: { facemask_8: "面具经验圆满，点睛礼包限时开启" },
  },
);
