/*
 * Defines two daily packs, one pack pushed to the player as an offer, and a voucher that can stand
 * in for a payment of 6 yuan. Packs list their goods as `id,count` pairs joined by `|`. The texts
 * cover limits, locked or expired packs and the outcome of a payment.
 */
import { ConditionType } from "@/core/conditions/ConditionType";
import { Currency } from "@/core/goods/currencies";
import { PillKind } from "@/core/goods/goodsKinds";
import { ShopJump } from "@/shop/frame/protocol";
import { FOR_MONEY, PackType } from "@/shop/packs/rules";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { defineContent } from "../build/defineContent";
import { limitText } from "../core/formats";
import { defineGoods } from "../core/goods/defineGoods";
import { SampleGoods } from "../core/goods/sampleGoods";
import { definePacks } from "./definePacks";
import { SamplePack, SIX_YUAN_TICKET } from "./samplePacks";

/**
 * `as const` keeps `renews` the literal "day"; as a plain string it would no longer fit a type
 * that lists the allowed periods.
 */
const DAILY = { mastype: PackType.DayShop, sontype: 1, renews: "day" } as const;

const packs = definePacks([
  {
    ...DAILY,
    tid: SamplePack.dailyGold,
    name: "每日铜钱袋",
    buytype: Currency.point,
    price: 20,
    limit: 3,
    goods: `${Currency.gold},50000`,
  },
  {
    ...DAILY,
    tid: SamplePack.dailyChests,
    name: "每日行囊",
    buytype: FOR_MONEY,
    price: 6,
    goods: `${Currency.point},60|${SampleGoods.travelChest},3`,
  },
  {
    tid: SamplePack.timedOffer,
    name: "云游补给礼包",
    icon: "pack_travel",
    desc: "行万里路，先备行囊",
    p6: "travel",
    mastype: PackType.Push,
    sontype: 1,
    buytype: FOR_MONEY,
    price: 30,
    p1: 1,
    p2: 128,
    duration: 7200,
    type1: ConditionType.Chapter,
    value1: 20,
    goods: `${Currency.point},300|${SampleGoods.treasureChest},5`,
  },
]);

/**
 * The 6 in `p2`, in the name and in the description must agree. `jumpid` leads to the Mystical
 * shop, whose rows include this ticket, so it should stay on sale there.
 */
const tickets = defineGoods([
  {
    tid: SIX_YUAN_TICKET,
    name: "6元代金券",
    qua: 5,
    desc: "购买售价为6元的商品时，可代替付款。",
    jumpid: String(ShopJump.Mystical),
    p1: PillKind.RechargeVoucher,
    p2: 6,
    art: goodsIcon("ticket", "gold"),
  },
]);

export default defineContent(tickets, packs, {
  texts: {
    recharge24: "是否使用一张{}元代金券购买？",
    pack_locked: "尚未满足购买条件",
    pack_sold_out: "已售罄",
    pack_limit_once: limitText("限购"),
    pack_limit_day: limitText("每日限购"),
    pack_limit_halfWeek: limitText("本期限购"),
    pack_limit_week: limitText("每周限购"),
    pack_limit_month: limitText("每月限购"),
    pack_expired: "礼包不在售卖时间内",
    payment_done: "支付成功",
    payment_credited: "支付成功，所购之物已不可得，折为{}仙玉",
    payment_unfinished: "支付未完成",
  },
});
