/*
 * Defines the packs of the weekly and the monthly shop, and draws the banners for these two and
 * the daily one. Each recipe starts from the shared fields of its period, adds its own price and
 * goods, and goes through definePacks in the final merge. That merge also names the shops' jump
 * targets.
 */
import { wingSystem } from "@/advance/wings/wingSystem";
import { Currency } from "@/core/goods/currencies";
import { IconManager } from "@/core/resources/IconManager";
import { RoundBanner, RoundPacks, ShopJump } from "@/shop/frame/protocol";
import { FOR_MONEY } from "@/shop/packs/rules";
import { itemOf } from "../advance/shared/RowBook";
import { PAID_WINGS } from "../advance/wings";
import { banner } from "../art/recipes/banner";
import { defineContent } from "../build/defineContent";
import { goodsText } from "../core/goods/boxContents";
import { SampleGoods } from "../core/goods/sampleGoods";
import { ForgingGoods } from "../items/forging/goods";
import { definePacks, type PackRecipe } from "./definePacks";

/**
 * The names stand for currency ids here, to be paired with amounts in goodsText; gold is not a
 * function that makes goods, as it is in some neighbouring content.
 */
const { gold, point, supmark } = Currency;
const { whetstone, evolutionStone } = ForgingGoods;
const { travelChest, treasureChest } = SampleGoods;

/**
 * Master type and renewal travel together, so a recipe that spreads this cannot land in the weekly
 * shop with another period by accident.
 */
const WEEK = { mastype: RoundPacks.Week, renews: "week" } as const;
const MONTH = { mastype: RoundPacks.Month, renews: "month" } as const;
/**
 * A free pack is a money pack at price 0. It takes subtype 0, and the paid ones of the same period
 * take 1 and 2, so the last digit of an id is the subtype plus one: 29001 has 0, 29003 has 2.
 */
const FREE = { sontype: 0, buytype: FOR_MONEY, price: 0 };

/**
 * The day has two packs of its own. What is free comes by the week, so that no shop calls every morning; its marks are
 * enough for a prize.
 */
const recipes: PackRecipe[] = [
  {
    ...WEEK,
    ...FREE,
    tid: 29001,
    name: "每周好礼",
    goods: goodsText([supmark, 24], [point, 30], [gold, 70_000], [whetstone, 35], [treasureChest, 1]),
  },
  {
    ...WEEK,
    tid: 29002,
    sontype: 1,
    name: "每周锻造礼包",
    buytype: point,
    price: 100,
    limit: 2,
    goods: goodsText([supmark, 5], [whetstone, 80], [evolutionStone, 10]),
  },
  {
    ...WEEK,
    tid: 29003,
    sontype: 2,
    name: "每周珍宝礼包",
    buytype: FOR_MONEY,
    price: 30,
    goods: goodsText([supmark, 20], [point, 300], [treasureChest, 5]),
  },
  {
    ...MONTH,
    ...FREE,
    tid: 30001,
    name: "每月好礼",
    goods: goodsText([supmark, 30], [point, 100], [treasureChest, 2]),
  },
  {
    ...MONTH,
    tid: 30002,
    sontype: 1,
    name: "每月行者礼包",
    buytype: point,
    price: 300,
    limit: 2,
    goods: goodsText([supmark, 15], [travelChest, 15], [evolutionStone, 20]),
  },
  {
    ...MONTH,
    tid: 30003,
    sontype: 2,
    name: "每月至尊礼包",
    buytype: FOR_MONEY,
    price: 98,
    goods: goodsText([itemOf(wingSystem.types.card, PAID_WINGS), 1], [supmark, 80], [point, 1000], [treasureChest, 15]),
  },
];

/**
 * The banner subtitles promise a change on Mondays and on the first of the month, so they have to
 * agree with the renewals set in WEEK and MONTH. The mystical shop gets a name here, while the
 * weekly and monthly ones are also entered in CHARGE_JUMPS.
 */
export default defineContent(definePacks(recipes), {
  files: {
    [IconManager.getBannerImg(RoundBanner.Day)]: banner("每日商店", "sunrise", "orange", {
      subtitle: "日日特惠，零点更新",
    }),
    [IconManager.getBannerImg(RoundBanner.Week)]: banner("每周商店", "calendar", "blue", {
      subtitle: "周周有礼，周一更新",
    }),
    [IconManager.getBannerImg(RoundBanner.Month)]: banner("每月商店", "moon", "cyan", {
      subtitle: "月月有礼，一日更新",
    }),
  },
  json: { output: { [ShopJump.Mystical]: "神秘商店", [ShopJump.Week]: "每周商店", [ShopJump.Month]: "每月商店" } },
  staticData: { CHARGE_JUMPS: { [ShopJump.Week]: true, [ShopJump.Month]: true } },
});
