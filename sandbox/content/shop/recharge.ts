/*
 * Supplies the recharge page with its amounts and pictures, and the mini client with its button,
 * banner and packs. The tiers list feeds both the table rows and the picture frames, so an amount
 * added there appears in both. The packs go their own way through definePacks and share only the
 * final merge with the recharge data.
 */
import { Currency } from "@/core/goods/currencies";
import { IconManager } from "@/core/resources/IconManager";
import { FOR_MONEY } from "@/shop/packs/rules";
import { MINI_CLIENT_BANNER, MINI_CLIENT_SWITCH, MiniClientPacks, RechargeJump } from "@/shop/recharge/protocol";
import type { RechargeTier } from "@/shop/recharge/rules";
import { ribbon } from "../art/recipes/badge";
import { banner } from "../art/recipes/banner";
import { treasure } from "../art/recipes/treasure";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { SampleGoods } from "../core/goods/sampleGoods";
import { atChapter } from "../core/privilegeRows";
import { barButtons } from "../mainui/barButtons";
import { definePacks } from "./definePacks";

/**
 * Handed to the treasure recipe as the size of each tier's picture, so that the tiles match
 * whatever lies in them.
 */
const TILE_PICTURE = 104;

/** What lies in the picture of each amount. */
const tiers: (RechargeTier & { art: [subject: string, gems: number] })[] = [
  { yuan: 6, bonus: 0, art: ["coins", 1] },
  { yuan: 30, bonus: 15, art: ["gold-stack", 2] },
  { yuan: 68, bonus: 40, art: ["swap-bag", 3] },
  { yuan: 128, bonus: 90, art: ["chest", 4] },
  { yuan: 198, bonus: 160, art: ["locked-chest", 5] },
  { yuan: 328, bonus: 300, art: ["open-chest", 6] },
  { yuan: 448, bonus: 460, art: ["open-treasure-chest", 7] },
  { yuan: 648, bonus: 780, art: ["imperial-crown", 8] },
];

const functions = defineFunctions([{ id: MINI_CLIENT_SWITCH, name: "微端福利", opens: atChapter(13) }]);

/**
 * The thousands of an id stand for the master type and the last digits count within it, since all
 * these packs share subtype 1. Goods are written as id,count pairs joined by bars: the first pack
 * gives 140000 gold and 7 travel chests. The three sale packs renew weekly, which the text mcg2
 * also tells the player, so the two must change together. The gift sets no renewal.
 */
const packs = definePacks([
  {
    tid: 109_001,
    mastype: MiniClientPacks.Sale,
    sontype: 1,
    name: "微端每周礼",
    price: 0,
    renews: "week",
    goods: `${Currency.gold},140000|${SampleGoods.travelChest},7`,
  },
  {
    tid: 109_002,
    mastype: MiniClientPacks.Sale,
    sontype: 1,
    name: "微端特惠礼",
    buytype: FOR_MONEY,
    price: 6,
    renews: "week",
    goods: `${Currency.point},90|${SampleGoods.treasureChest},2`,
  },
  {
    tid: 109_003,
    mastype: MiniClientPacks.Sale,
    sontype: 1,
    name: "微端尊享礼",
    buytype: FOR_MONEY,
    price: 30,
    renews: "week",
    goods: `${Currency.point},420|${SampleGoods.treasureChest},8`,
  },
  {
    tid: 110_001,
    mastype: MiniClientPacks.Gift,
    sontype: 1,
    name: "微端登录礼",
    price: 0,
    goods: `${Currency.point},50|${Currency.gold},50000|${SampleGoods.treasureChest},1`,
  },
]);

const button = barButtons("top", { mini_client_gift: { art: ["smartphone", "微端", "red"], index: 95 } });
/**
 * Pairs of frame name and picture, ready for Object.fromEntries. The name is built from the
 * amount, so the tier of 30 yuan becomes recharge_30, drawn as a gold stack with 2 gems. Changing
 * an amount also renames its frame.
 */
const pictures = tiers.map(({ yuan, art: [subject, gems] }) => [
  `recharge_${yuan}`,
  treasure(subject, "gold", { size: TILE_PICTURE, gems }),
]);

/**
 * The tier rows are keyed by yuan, so no amount may occur twice. They are copied field by field to
 * keep the art, which only the pictures need, out of the table. The jump id serves as key both in
 * CHARGE_JUMPS and in the output names, which ties the flag and the label to the same destination.
 */
export default defineContent(functions, button, packs, {
  tables: {
    rechargetemp: rowsBy(
      "yuan",
      tiers.map(({ yuan, bonus }) => ({ yuan, bonus })),
    ),
  },
  staticData: { SHOP_CH: 8, CHARGE_JUMPS: { [RechargeJump]: true } },
  sheets: {
    recharge: {
      group: ["RechargeView", "RechargeFrame"],
      frames: { ...Object.fromEntries(pictures), recharge_double: ribbon("首充双倍", "red", 28) },
    },
  },
  files: {
    [IconManager.getBannerImg(MINI_CLIENT_BANNER)]: banner("微端专享", "smartphone", "cyan", {
      subtitle: "登录微端，好礼不断",
    }),
  },
  json: { output: { [RechargeJump]: "充值" } },
  texts: {
    recharge_title: "充值",
    recharge_bonus: "另赠{}仙玉",
    recharge_vip: "贵族",
    mini_client_tab: "微端",
    mini_client_gift: "微端好礼",
    mcg1: "欢迎来到微端，请收下这份见面礼",
    mcg2: "微端专享礼包，每周一更新",
  },
});
