/*
 * Gives each currency a goods row and an icon, so that it can be shown like any other item. The
 * record holds what is written by hand for a currency field, and the ids are joined to it only at
 * the end, before defineGoods builds rows and files. Sources and uses are given as jump ids from
 * the features concerned, so a changed id there carries over to these rows.
 */
import { CURRENCY_FIELDS, Currency, type CurrencyField } from "@/core/goods/currencies";
import { ACHIEVEMENT_JUMP } from "@/guide/achievement/protocol";
import { DailyJump } from "@/guide/daily/protocol";
import { SIGN_JUMP } from "@/guide/welfare/protocol";
import { HUNTER_JUMP } from "@/guild/hunter/protocol";
import { SourceJump } from "@/items/tips/protocol";
import { CampJump } from "@/pve/camps/protocol";
import { OFFLINE_JUMP } from "@/pve/offline/protocol";
import { WORLD_JUMP } from "@/pve/world/protocol";
import { MineJump } from "@/pvp/mine/protocol";
import { ExchangeJump } from "@/shop/exchange/protocol";
import { ShopJump } from "@/shop/frame/protocol";
import { RechargeJump } from "@/shop/recharge/protocol";
import { AUCTION_JUMP } from "@/social/auction/protocol";
import { copperCoin, immortalJade } from "../../art/emblems";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { defineContent } from "../../build/defineContent";
import { defineGoods, type GoodsRecipe } from "./defineGoods";

/**
 * Made into text because jumpid is text: it stands alone for two currencies and as one of several
 * sources for a third.
 */
const WHILE_AWAY = String(OFFLINE_JUMP);

/**
 * Typed by CurrencyField, so a new field does not compile until it has an entry here. jumpid lists
 * sources, joined by commas; fucjumpid is the one place of use; outsrc describes a source in
 * words. defineGoods throws if the only source equals the place of use, so ore, with one source,
 * needs its mine and its shop to have different ids.
 */
const CURRENCIES: Record<CurrencyField, Omit<GoodsRecipe, "tid">> = {
  gold: {
    name: "铜钱",
    qua: 3,
    desc: "三界通用的钱币，处处都用得上。",
    jumpid: [SourceJump.Road, CampJump.gold].join(),
    art: goodsIcon(copperCoin, "gold"),
  },
  point: {
    name: "仙玉",
    qua: 5,
    desc: "贵重的货币，可购买各种珍品。",
    jumpid: [WORLD_JUMP, SIGN_JUMP, ACHIEVEMENT_JUMP, RechargeJump].join(","),
    art: goodsIcon(immortalJade, "cyan"),
  },
  gp: {
    name: "经验",
    qua: 3,
    desc: "积累经验可以提升等级。",
    jumpid: [SourceJump.Road, CampJump.exp].join(),
    art: goodsIcon("upgrade", "green"),
  },
  fairyism: {
    name: "仙缘",
    qua: 4,
    desc: "冥冥中的机缘，可在兑换商店换取坐骑所需。",
    jumpid: WHILE_AWAY,
    fucjumpid: ExchangeJump.Ride,
    art: goodsIcon("lotus", "pink"),
  },
  lingqi: {
    name: "灵气",
    qua: 4,
    desc: "天地间的精华，可在兑换商店换取飞剑与法器所需。",
    jumpid: WHILE_AWAY,
    fucjumpid: ExchangeJump.Talisman,
    art: goodsIcon("whirlwind", "jade"),
  },
  minestoen: {
    name: "矿石",
    qua: 3,
    desc: "从灵矿中采得的原石，可在矿石商店换取珍品。",
    jumpid: String(MineJump.Mine),
    fucjumpid: MineJump.Shop,
    art: goodsIcon("ore", "silver"),
  },
  fcul: {
    name: "修为",
    qua: 4,
    desc: "日积月累的道行，用于突破境界。",
    jumpid: [DailyJump.Tasks, WHILE_AWAY, SIGN_JUMP].join(),
    art: goodsIcon("yin-yang", "violet"),
  },
  lingyu: {
    name: "灵玉",
    qua: 5,
    desc: "拍卖行中竞价所用的美玉。",
    outsrc: "红包、友人来信",
    fucjumpid: AUCTION_JUMP,
    art: goodsIcon("jade-disc", "jade"),
  },
  diamond: {
    name: "仙晶",
    qua: 6,
    desc: "藏于奇珍宝匣的稀有结晶，可在神秘商店换取珍品。",
    jumpid: String(SourceJump.ChapterBoss),
    outsrc: "开启奇珍宝匣",
    fucjumpid: ShopJump.Mystical,
    art: goodsIcon("cut-diamond", "violet", { precious: true }),
  },
  supmark: {
    name: "至尊印记",
    qua: 6,
    desc: "商城每周、每月的礼包中所附的印记，可在至尊商店换取珍品。",
    jumpid: `${ShopJump.Week},${ShopJump.Month}`,
    fucjumpid: ExchangeJump.Supreme,
    art: goodsIcon("jade-seal", "red", { precious: true }),
  },
  sect_dd_count: {
    name: "猎妖令",
    qua: 4,
    desc: "持令可随仙盟猎妖一次。",
    outsrc: "用尽后稍待些时候，猎妖营自会送来",
    fucjumpid: HUNTER_JUMP,
    art: goodsIcon("bow-arrow", "jade"),
  },
};

/**
 * The order comes from CURRENCY_FIELDS, not from the record above. The field name links the two:
 * "gold" takes its id from Currency.gold and its name, quality and icon from the gold entry. No
 * recipe sets a surplus, so none of them yields a smelting row.
 */
const goods = defineGoods(CURRENCY_FIELDS.map((field) => ({ tid: Currency[field], ...CURRENCIES[field] })));

export default defineContent(goods);
