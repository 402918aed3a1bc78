/*
 * Sets up six shops that trade in special currencies, with their rows, banners, opening chapters,
 * titles and names. Three of them sell the supplies of a growth system and share the row pattern
 * of growthRows; the other three list their goods by hand. defineShops turns the recipes into
 * tables and banner files, and the export joins these with the switches and the button. A shop and
 * its opening condition are tied only by the ExchangeSwitch id, which has to appear in both lists.
 */
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import type { CardSystem } from "@/advance/shared/CardSystem";
import { UpgradeType } from "@/advance/shared/UpgradeType";
import { talismanSystem } from "@/advance/talisman/talismanSystem";
import { Currency } from "@/core/goods/currencies";
import { SmeltGoods } from "@/items/bag/rules";
import { ExchangeJump, ExchangeSwitch } from "@/shop/exchange/protocol";
import { EXPERIENCE_GOODS, SellType } from "@/shop/goods/rules";
import { itemOf } from "../advance/shared/RowBook";
import { SOUL_CRYSTAL } from "../advance/trumpSouls";
import { banner } from "../art/recipes/banner";
import { pageTitle } from "../art/recipes/lettering";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { SampleGoods } from "../core/goods/sampleGoods";
import { atChapter } from "../core/privilegeRows";
import { ForgingGoods, gemId } from "../items/forging/goods";
import { SampleBoxes } from "../items/sampleBoxes";
import { barButtons } from "../mainui/barButtons";
import { FORCE_DUST, FUSE_STONE, PILLS, ringId } from "../role/soul/supplies";
import { defineShops, type ShopRecipe } from "./defineShops";
import { ShopTag } from "./shopTags";

/**
 * Pays for the smelting shop only.
 */
const { coin } = SmeltGoods;
/**
 * lingqi pays in both the blade and the talisman shop, so a player's spending in one leaves less
 * for the other; fairyism and supmark each serve a single shop.
 */
const { fairyism, lingqi, supmark } = Currency;
const { whetstone, evolutionStone } = ForgingGoods;

/** Food and cards of a growth system, at prices that an evening away pays for. */
function growthRows({ types }: CardSystem, currency: number): ShopRecipe["rows"] {
  // Turns a card's number within the system into its item id. The system passed in needs a grade
  // type: without one, the first row would fall back to type 0 instead of the system's food. Rows
  // 1 to 4 are limited by storaged and cost 18,000 to buy out: 4000 for food, 4000 and 4000 for
  // cards, 6000 for pills. The two dearer cards are limited by storagew and cost 60,000 together.
  const card = (sonType: number) => itemOf(types.card, sonType);
  return {
    1: { sells: [itemOf(types.grade ?? 0), 10], price: [[currency, 800]], storaged: 5 },
    2: { sells: [card(1), 1], price: [[currency, 2000]], storaged: 2 },
    3: { sells: [card(2), 1], price: [[currency, 4000]], storaged: 1 },
    4: { sells: [itemOf(UpgradeType.Pill, 1), 1], price: [[currency, 3000]], storaged: 2 },
    5: { sells: [card(3), 1], price: [[currency, 15_000]], storagew: 2 },
    6: { sells: [card(4), 1], price: [[currency, 30_000]], storagew: 1 },
  };
}

/**
 * The first experience item is sold apart from the rest, as row 1 with its tag. The books take
 * rows 2 to 5, one for each price below. A fifth book would have no price, and its number 6 would
 * be overwritten by the whetstone row that follows the spread.
 */
const [primer = 0, ...books] = EXPERIENCE_GOODS;
/** With the level of their readers, dearer books hold more experience for each coin. */
const bookPrices = [100, 300, 800, 2000];

/**
 * A row's id is the sell type times 1000 plus its number, so shops may reuse small numbers without
 * a clash, while a changed number or sell type would part players from their recorded purchases.
 * The currency of a shop and the prices of its rows are given separately and must agree. In the
 * soul stone shop, row 1 sells 100 dust for the 20 that buy 50 in row 2, hence the bargain tag.
 * The supreme shop sets its own banner id, 5; the others use their sell type.
 */
const shops = defineShops([
  {
    sellType: SellType.Smelting,
    switchId: ExchangeSwitch.Smelting,
    currency: coin,
    art: banner("熔炼商店", "metal-bar", "orange", { subtitle: "旧甲熔尽，换得新资" }),
    rows: {
      1: { sells: [primer, 1], price: [[coin, 30]], storaged: 1, typeicon: ShopTag.Experience },
      ...Object.fromEntries(
        books.map((book, index) => [index + 2, { sells: [book, 1], price: [[coin, bookPrices[index]]], storaged: 1 }]),
      ),
      6: { sells: [whetstone, 10], price: [[coin, 40]], storaged: 5 },
      7: { sells: [gemId(1, 1), 2], price: [[coin, 60]], storaged: 3 },
      8: { sells: [gemId(2, 1), 2], price: [[coin, 60]], storaged: 3 },
      9: { sells: [evolutionStone, 2], price: [[coin, 150]], storaged: 3 },
    },
  },
  {
    sellType: SellType.Ride,
    switchId: ExchangeSwitch.Ride,
    currency: fairyism,
    art: banner("坐骑兑换", "horse-head", "jade", { subtitle: "一夜清修，换千里良驹" }),
    rows: growthRows(rideSystem, fairyism),
  },
  {
    sellType: SellType.Blade,
    switchId: ExchangeSwitch.Blade,
    currency: lingqi,
    art: banner("飞剑兑换", "winged-sword", "cyan", { subtitle: "聚天地灵气，养一口飞剑" }),
    rows: growthRows(bladeSystem, lingqi),
  },
  {
    sellType: SellType.Talisman,
    switchId: ExchangeSwitch.Talisman,
    currency: lingqi,
    art: banner("法器兑换", "bronze-bell", "gold", { subtitle: "聚天地灵气，祭一件法器" }),
    rows: growthRows(talismanSystem, lingqi),
  },
  {
    sellType: SellType.SoulStone,
    switchId: ExchangeSwitch.SoulStone,
    currency: FUSE_STONE,
    art: banner("魂石商店", "spark-spirit", "violet", { subtitle: "以魂养魂，生生不息" }),
    rows: {
      1: { sells: [FORCE_DUST, 100], price: [[FUSE_STONE, 20]], storagew: 1, typeicon: ShopTag.Bargain },
      2: { sells: [FORCE_DUST, 50], price: [[FUSE_STONE, 20]], storaged: 5 },
      3: { sells: [SOUL_CRYSTAL, 2], price: [[FUSE_STONE, 10]], storaged: 5 },
      4: { sells: [PILLS[0] ?? 0, 1], price: [[FUSE_STONE, 15]], storaged: 2 },
      5: { sells: [ringId(1, 3), 1], price: [[FUSE_STONE, 25]], storaged: 1 },
      6: { sells: [ringId(2, 3), 1], price: [[FUSE_STONE, 25]], storaged: 1 },
      7: { sells: [ringId(1, 4), 1], price: [[FUSE_STONE, 60]], storagew: 1 },
      8: { sells: [ringId(2, 4), 1], price: [[FUSE_STONE, 60]], storagew: 1 },
    },
  },
  {
    sellType: SellType.Supreme,
    switchId: ExchangeSwitch.Supreme,
    currency: supmark,
    banner: 5,
    art: banner("至尊商店", "jade-seal", "red", { subtitle: "周礼月礼，皆附至尊印记" }),
    rows: {
      1: { sells: [evolutionStone, 5], price: [[supmark, 4]], storagew: 5 },
      2: { sells: [SampleGoods.treasureChest, 1], price: [[supmark, 8]], storagew: 5 },
      3: { sells: [SOUL_CRYSTAL, 5], price: [[supmark, 10]], storagew: 5 },
      4: { sells: [SampleBoxes.supplyChoice, 1], price: [[supmark, 12]], storagew: 3 },
      5: { sells: [SampleBoxes.weaponChoice, 1], price: [[supmark, 60]], storagem: 1 },
      6: { sells: [SampleGoods.curio(10), 1], price: [[supmark, 100]], storagel: 1 },
    },
  },
]);

/**
 * The shops open one by one, from smelting in chapter 6 to soul stones in chapter 26. A shop added
 * above needs an entry here under the same switch.
 */
const functions = defineFunctions([
  { id: ExchangeSwitch.Smelting, name: "熔炼商店", opens: atChapter(6) },
  { id: ExchangeSwitch.Supreme, name: "至尊商店", opens: atChapter(12) },
  { id: ExchangeSwitch.Ride, name: "坐骑兑换", opens: atChapter(16) },
  { id: ExchangeSwitch.Talisman, name: "法器兑换", opens: atChapter(18) },
  { id: ExchangeSwitch.Blade, name: "飞剑兑换", opens: atChapter(20) },
  { id: ExchangeSwitch.SoulStone, name: "魂石商店", opens: atChapter(26) },
]);
/**
 * The button has a chapter of its own, 11, which no switch above changes: it lies after the
 * smelting shop's opening in chapter 6 and before the supreme shop's in chapter 12.
 */
const button = barButtons("top", { exchangeShop: { art: ["abacus", "兑换", "jade"], index: 6, chapter: 11 } });

/**
 * The name of each shop is written out four times: on its banner, in its switch, as a page title
 * and in the output names here. A new name has to be entered in all four, while the short labels
 * in the texts stand apart.
 */
export default defineContent(functions, shops, button, {
  sheets: {
    shop: {
      frames: {
        shop_smelt_title: pageTitle("熔炼商店"),
        shop_title_10: pageTitle("坐骑兑换"),
        shop_title_11: pageTitle("飞剑兑换"),
        shop_title_12: pageTitle("法器兑换"),
        shop_soul_title: pageTitle("魂石商店"),
        shop_supreme_title: pageTitle("至尊商店"),
      },
    },
  },
  json: {
    output: {
      [ExchangeJump.Smelting]: "熔炼商店",
      [ExchangeJump.Ride]: "坐骑兑换",
      [ExchangeJump.Blade]: "飞剑兑换",
      [ExchangeJump.Talisman]: "法器兑换",
      [ExchangeJump.SoulStone]: "魂石商店",
      [ExchangeJump.Supreme]: "至尊商店",
    },
  },
  texts: {
    exchange_smelting: "熔炼",
    exchange_growth: "养成",
    exchange_soul_stone: "魂石",
    exchange_supreme: "至尊",
    exchange_ride: "坐骑",
    exchange_blade: "飞剑",
    exchange_talisman: "法器",
  },
});
