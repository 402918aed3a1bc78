import { Currency } from "@/core/goods/currencies";
import { IconManager } from "@/core/resources/IconManager";
import { GOD_SUIT_STEPS_CONDITION } from "@/role/suits/protocol";
import { GOD_SUIT } from "@/role/suits/steps/families";
import { FOR_MONEY, PackType } from "@/shop/packs/rules";
import { TARGET_BANNERS } from "@/shop/target/targetPacks";
import { banner } from "../art/recipes/banner";
import { defineContent } from "../build/defineContent";
import { materialsOf } from "../role/suits/stepSuits";
import { definePacks } from "./definePacks";
import { chests, gold, join, points } from "./growthGoods";

const materials = (count: number) => `${materialsOf(GOD_SUIT).step},${count}`;
const LINE = GOD_SUIT.packLine ?? 0;

/** The steps of the god suit, the currency and the price, and what they earn. */
const TARGETS: readonly [steps: number, buytype: number, price: number, goods: string][] = [
  [3, FOR_MONEY, 0, join(materials(5), gold(50_000))],
  [8, Currency.gold, 100_000, join(materials(10), chests(2))],
  [16, Currency.point, 100, join(materials(20), chests(3))],
  [30, Currency.point, 200, join(materials(40), chests(5))],
  [50, FOR_MONEY, 30, join(materials(100), chests(10), points(300))],
];

const packs = definePacks(
  TARGETS.map(([steps, buytype, price, goods], index) => ({
    tid: PackType.Target * 1000 + LINE * 10 + index + 1,
    mastype: PackType.Target,
    sontype: LINE,
    buytype,
    price,
    type1: GOD_SUIT_STEPS_CONDITION,
    value1: steps,
    goods,
  })),
);

const bannerOf = (line: number) => IconManager.getBannerImg(TARGET_BANNERS[line] ?? 0);

export default defineContent({
  tables: packs,
  files: {
    [bannerOf(1)]: banner("等级目标", "upgrade", "blue", { subtitle: "步步高升，次次有礼" }),
    [bannerOf(LINE)]: banner("天神目标", "angel-outfit", "gold", { subtitle: "神装进阶，好礼相随" }),
  },
  texts: { mt_tab: "目标礼包", mt_title: "目标礼包", godsuit_total_steps: "天神套装总阶数达到{}阶" },
});
