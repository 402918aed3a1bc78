/*
 * Offers four packs whose price is promised back after three days. They form a chain: each one
 * after the first names its predecessor in after, so they are bought in order. The first costs
 * gold and the others jade, at 300, 680 and 1280. The third and fourth also ask for SuperVip 1 and
 * 2, which agrees with the privileges listed for those grades in vipPages.ts.
 */
import { petSystem } from "@/advance/pet/petSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { Element } from "@/battle/formulas/elements";
import { ConditionType } from "@/core/conditions/ConditionType";
import { Currency } from "@/core/goods/currencies";
import { SkgmType } from "@/shikigami/model/protocol";
import { ZERO_PACKS, ZERO_PACKS_SWITCH } from "@/shop/zero/rules";
import { itemOf } from "../advance/shared/RowBook";
import { ingots } from "../art/emblems";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { atChapter } from "../core/privilegeRows";
import { barButtons } from "../mainui/barButtons";
import { mailTexts } from "../social/mail/mailTexts";
import { definePacks } from "./definePacks";
import { card, chests, food, join } from "./growthGoods";
import { offerBackdrop } from "./offerBackdrop";

const functions = defineFunctions([{ id: ZERO_PACKS_SWITCH, name: "零元购", opens: atChapter(16) }]);
const button = barButtons("top", { zero_pack: { art: [ingots, "零元购", "gold"], index: 80, isSpec: 1 } });

/**
 * Spread first into each pack, so that a field written in the pack itself would win over the
 * shared one.
 */
const SERIES = { mastype: ZERO_PACKS, sontype: 1, icon: "pack_zero", name: "零元购", p3: 1 } as const;
/**
 * The same scheme as in xianYuPacks.ts, where type 26 starts at 26001. The after fields are
 * reckoned from it too, so a pack that moves must take its link along.
 */
const FIRST = ZERO_PACKS * 1000 + 1;

/** What a player has saved by then pays for each, and comes back. */
const packs = definePacks([
  {
    ...SERIES,
    tid: FIRST,
    p1: 1,
    buytype: Currency.gold,
    price: 200_000,
    desc: "先付铜钱，三日后如数奉还",
    goods: join(card(petSystem, 2), food(petSystem, 30)),
  },
  {
    ...SERIES,
    tid: FIRST + 1,
    p1: 2,
    after: FIRST,
    buytype: Currency.point,
    price: 300,
    desc: "先付仙玉，三日后如数奉还",
    goods: join(card(rideSystem, 3), food(rideSystem, 60)),
  },
  {
    ...SERIES,
    tid: FIRST + 2,
    p1: 3,
    after: FIRST + 1,
    buytype: Currency.point,
    price: 680,
    type1: ConditionType.SuperVip,
    value1: 1,
    desc: "先付仙玉，三日后如数奉还",
    goods: join(card(wingSystem, 4), food(wingSystem, 100), chests(5)),
  },
  {
    ...SERIES,
    tid: FIRST + 3,
    p1: 4,
    after: FIRST + 2,
    buytype: Currency.point,
    price: 1280,
    type1: ConditionType.SuperVip,
    value1: 2,
    desc: "先付仙玉，三日后如数奉还",
    goods: join(`${itemOf(SkgmType.Card, Element.Shadow)},1`, chests(8)),
  },
]);

/**
 * The three days stand as plain words in the descriptions of the packs and in this mail. A
 * different delay means rewording all of them.
 */
export default defineContent(button, functions, packs, {
  images: { "offer_zero.jpg": offerBackdrop("gold", "two-coins") },
  texts: {
    ...mailTexts({ zero_refund: ["零元购返还", "三日之期已到，零元购所付的价款已如数奉还。"] }),
    zeropack_title: "零元购",
    zeropack_order: "购买前一份后开启",
    zeropack_refund: "距返还还有：<font color=#41ff28>{}</font>",
  },
});
