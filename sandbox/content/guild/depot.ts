/*
 * Builds the content of the guild depot: two chests, what they hold, the daily offers that sell
 * them for depot points, the switches of the depot's pages and their texts. A chest's id is the
 * thread through it all: contents lists its goods under that id, contentsKey turns the id into the
 * preview key, and the offers put it in p6 and in their goods. A new chest therefore needs an
 * entry in contents, in goods and in the offers.
 */
import { Currency } from "@/core/goods/currencies";
import { TipButton } from "@/core/goods/goodsKinds";
import { DepotSwitch } from "@/guild/depot/protocol";
import { DEPOT_GIFTS, GUILD_CHEST } from "@/guild/depot/rules";
import { DEPOT_COIN, GUILD_LEVEL_CONDITION } from "@/guild/model/rules";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { contentsKey, goodsText } from "../core/goods/boxContents";
import { defineGoods } from "../core/goods/defineGoods";
import { atChapter } from "../core/privilegeRows";
import { ForgingGoods } from "../items/forging/goods";
import { definePacks } from "../shop/definePacks";
import { DonationGoods } from "./donationGoods";

/**
 * Kept here because the depot's rules supply an id for the other chest alone.
 */
const TREASURE_BOX = 500110054;
const { whetstone, evolutionStone } = ForgingGoods;

/**
 * Keyed by chest id. These lists become the preview rows below, and the chests' descriptions
 * repeat the main contents in words, so change both together.
 */
const contents = {
  [GUILD_CHEST]: goodsText([whetstone, 20], [evolutionStone, 2], [DonationGoods.stone, 1]),
  [TREASURE_BOX]: goodsText([evolutionStone, 8], [DonationGoods.timber, 1], [Currency.point, 20]),
};

/**
 * Each p9 is built with the same contentsKey call as the preview rows, id and "fixed" alike. If
 * the two differed, the chest would point at a row that is not there.
 */
const goods = defineGoods([
  {
    tid: GUILD_CHEST,
    name: "盟库宝箱",
    qua: 4,
    desc: "打开可得强化材料与青石。",
    sect: "0,80,0",
    outsrc: "仙盟仓库",
    p8: TipButton.Use,
    p9: contentsKey(GUILD_CHEST, "fixed"),
    art: goodsIcon("locked-chest", "jade"),
  },
  {
    tid: TREASURE_BOX,
    name: "盟库珍匣",
    qua: 5,
    desc: "打开可得进化灵石、灵檀与仙玉。",
    outsrc: "仙盟仓库",
    p8: TipButton.Use,
    p9: contentsKey(TREASURE_BOX, "fixed"),
    art: goodsIcon("open-treasure-chest", "violet"),
  },
]);

/** The chests that a guild's level opens: the box, the level, the price in depot points and how many a day brings. */
const gifts = definePacks(
  [
    [GUILD_CHEST, 1, 80, 2],
    [TREASURE_BOX, 4, 200, 1],
  ].map(([box = 0, level = 0, price = 0, limit = 0], index) => ({
    tid: 31_801 + index,
    mastype: DEPOT_GIFTS,
    sontype: index + 1,
    buytype: DEPOT_COIN,
    price,
    limit,
    type1: GUILD_LEVEL_CONDITION,
    value1: level,
    renews: "day" as const,
    p5: index + 1,
    p6: box,
    goods: `${box},1`,
  })),
);

/**
 * The depot opens at chapter 22, the same number as GUILD_CHAPTER in guilds.ts but written out
 * here, so moving one does not move the other. Bids and their shop share chapter 26, and the spare
 * page stays disabled.
 */
const functions = defineFunctions([
  { id: DepotSwitch.Depot, name: "仙盟仓库", opens: atChapter(22) },
  { id: DepotSwitch.Bids, name: "仙盟竞拍", opens: atChapter(26) },
  { id: DepotSwitch.BidShop, name: "竞拍商店", opens: atChapter(26) },
  { id: DepotSwitch.Spare, name: "仙盟仓库备用页", disabled: true },
]);

/**
 * Object.entries hands back the chest ids as strings, hence Number before contentsKey. The offers
 * passed in beside the goods are numbered by position: the first gets tid 31801 with sontype and
 * p5 of 1, the second 31802 with 2, so reordering them changes their ids.
 */
export default defineContent(functions, goods, gifts, {
  tables: {
    previewtemp: Object.fromEntries(
      Object.entries(contents).map(([box, list]) => [contentsKey(Number(box), "fixed"), list]),
    ),
  },
  images: pageScenery({ guild_depot: ["night", 0.6, "hall"] }),
  texts: {
    family209: "熔炼",
    family210: "捐献",
    family217: "仓库积分",
    depot_no_records: "还没有人捐献或取用",
    family218: "只看本境",
    family221: "{}　{}捐献了",
    family222: "{}　{}取走了",
    family346: "<u>{}</u>",
    family_depot_gone: "此物已不在仓库中",
    family_depot_take: "以仓库积分换取此物？",
    family_box_renews: "今日已换完，{}后更新",
    family_depot_donate_hint: "捐献用不上的装备，换取仓库积分",
    family_depot_points: "可得积分：<font color=#41ff28>{}</font>",
    family_depot_choose: "请先选择装备",
    family_depot_full: "仓库还剩{}个空位，放不下这么多",

    // Smelting
    family224: "熔炼值：<font color=#41ff28>{}</font>",
    family228: "一键选择",
    family229: "熔炼",
    family230: "此物并非装备，确定要熔炼吗？",
    family308: "只有盟主和副盟主可以熔炼",
    family349: "筛选",
    family_smelt_preview: "攒满得宝箱，存入仓库",
    family_smelt_rebirth: "不限境界",
    family_smelt_rebirth_none: "未转生",
    family_smelt_rebirth_to: "{}及以下",
    family_smelt_quality: "不限品质",
    family_smelt_quality_to: "{}及以下",
  },
});
