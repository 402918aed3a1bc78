/*
 * Puts two shelves of jade packs on sale: type 26, whose packs wait for a chapter, and type 27,
 * whose packs have a limit that renews weekly. Short tuples in ONCE and WEEKLY hold what differs
 * between packs, and the two maps fill in what a shelf has in common before definePacks takes them
 * all in one list. Each type has its own switch and banner, while a single button serves both.
 */
import { petSystem } from "@/advance/pet/petSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { ConditionType } from "@/core/conditions/ConditionType";
import { Currency } from "@/core/goods/currencies";
import { STAYS_LISTED, XIAN_YU_SWITCHES } from "@/shop/xianyu/rules";
import { immortalJade } from "../art/emblems";
import { banner } from "../art/recipes/banner";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { atChapter } from "../core/privilegeRows";
import { barButtons } from "../mainui/barButtons";
import { definePacks, type PackRecipe } from "./definePacks";
import { card, chests, food, gold, join } from "./growthGoods";

/**
 * The first shelf opens at chapter 15, just when its first pack can be had; the last of its packs
 * waits for chapter 45. The weekly shelf follows at chapter 29.
 */
const functions = defineFunctions([
  { id: XIAN_YU_SWITCHES[26], name: "仙玉礼包", opens: atChapter(15) },
  { id: XIAN_YU_SWITCHES[27], name: "仙玉珍藏", opens: atChapter(29) },
]);
const button = barButtons("top", { xian_yu_pack: { art: [immortalJade, "仙玉礼", "cyan"], index: 81 } });

/** For once each, at prices that the road's own jade pays. */
const ONCE: readonly [name: string, chapter: number, price: number, goods: string][] = [
  ["初入仙途", 15, 60, join(gold(100_000), chests(1))],
  ["驭风而行", 18, 120, join(card(rideSystem, 2), food(rideSystem, 30))],
  ["羽化登仙", 22, 200, join(card(wingSystem, 2), food(wingSystem, 50))],
  ["灵兽为伴", 28, 300, join(card(petSystem, 3), food(petSystem, 60))],
  ["一日千里", 35, 400, join(card(rideSystem, 3), food(rideSystem, 100))],
  ["凤翼九天", 45, 600, join(card(wingSystem, 4), food(wingSystem, 120))],
];

/** They come back every Monday. */
const WEEKLY: readonly [name: string, price: number, limit: number, goods: string][] = [
  ["铜钱宝库", 80, 3, gold(200_000)],
  ["百宝箱匣", 150, 2, chests(6)],
  ["灵兽食匣", 120, 2, food(petSystem, 60)],
  ["天马行囊", 120, 2, food(rideSystem, 60)],
];

/**
 * The first tid of each type, from which the packs count up in list order: 26001 to 26006 and
 * 27001 to 27004. Inserting or moving an entry gives the packs after it other tids, so new ones
 * belong at the end.
 */
const FIRST = { 26: 26_001, 27: 27_001 } as const;
/**
 * The PackRecipe return types make the compiler reject a misspelt field in these literals. Only
 * weekly packs carry limit, renews and p2: three 铜钱宝库 at 80 come to 240 jade a week.
 */
const packs = definePacks([
  ...ONCE.map(
    ([name, chapter, price, goods], index): PackRecipe => ({
      tid: FIRST[26] + index,
      mastype: 26,
      sontype: 1,
      name,
      buytype: Currency.point,
      price,
      type1: ConditionType.Chapter,
      value1: chapter,
      goods,
    }),
  ),
  ...WEEKLY.map(
    ([name, price, limit, goods], index): PackRecipe => ({
      tid: FIRST[27] + index,
      mastype: 27,
      sontype: 1,
      name,
      buytype: Currency.point,
      price,
      limit,
      renews: "week",
      p2: STAYS_LISTED,
      goods,
    }),
  ),
]);

export default defineContent(button, functions, packs, {
  images: {
    "xyp_banner_26.jpg": banner("仙玉礼包", immortalJade, "cyan", { subtitle: "仙途所积，物超所值", opaque: true }),
    "xyp_banner_27.jpg": banner("仙玉珍藏", "crystal-shine", "violet", { subtitle: "每周一更新", opaque: true }),
  },
  texts: {
    xianyu_new: "新品",
    xyp_tab_26: "仙玉礼包",
    xyp_tab_27: "每周珍藏",
    xyp_title_1: "仙玉礼包",
    xyp_title_2: "仙玉珍藏",
  },
});
