/*
 * Defines the betrothal token and the couple's coin, along with the gifts that can be pledged with
 * tokens. Their jump fields lead the player to where they are earned or spent.
 */
import { COUPLE_COIN } from "@/couple/model/rules";
import { PVP_JUMP } from "@/couple/pvp/protocol";
import { COUPLE_SHOP_JUMP } from "@/couple/shop/protocol";
import { COUPLE_TASKS_JUMP } from "@/couple/tasks/protocol";
import { TRIAL_JUMP } from "@/couple/trial/protocol";
import { BETROTHAL_TOKEN, type BetrothalGift, COUPLE_WALL_JUMP } from "@/couple/wall/rules";
import { luckyKnot } from "../art/emblems";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { defineContent } from "../build/defineContent";
import { defineGoods } from "../core/goods/defineGoods";
import { gold, points, prize } from "../guide/daily/prizes";

/**
 * Gives an object for prize, unlike the shop offers, which write goods as text.
 */
const coins = (count: number) => ({ tid: COUPLE_COIN, count });

const goods = defineGoods([
  {
    tid: BETROTHAL_TOKEN,
    name: "姻缘红绳",
    qua: 5,
    desc: "月老亲手所结。征缘或求亲时许下的聘礼，都由它编成。",
    outsrc: "良缘礼包、仙侣花铺、阿绫的请托",
    jumpid: String(COUPLE_SHOP_JUMP),
    fucjumpid: COUPLE_WALL_JUMP,
    art: goodsIcon(luckyKnot, "red"),
  },
  {
    tid: COUPLE_COIN,
    name: "连理花",
    qua: 4,
    desc: "两人同心时开的花，可在仙侣花铺兑换。",
    jumpid: [COUPLE_TASKS_JUMP, TRIAL_JUMP, PVP_JUMP].join(),
    fucjumpid: COUPLE_SHOP_JUMP,
    art: goodsIcon("peach-blossom", "violet"),
  },
]);

/**
 * Keyed by gift number. The tokens rise 1, 3, 9, the same amounts that the three marriage packs
 * contain, so change both together.
 */
const BETROTHAL_GIFTS: Record<number, BetrothalGift> = {
  1: { name: "红绳之约", tokens: 1, goods: prize(gold(50_000), coins(50)) },
  2: { name: "玉佩之盟", tokens: 3, goods: prize(gold(150_000), coins(180), points(50)) },
  3: { name: "凤冠之礼", tokens: 9, goods: prize(gold(500_000), coins(600), points(200)) },
};

/**
 * Goods are written here as tid,count pairs separated by a bar.
 */
export default defineContent(goods, {
  staticData: { BETROTHAL_GIFTS },
  config: { VETERAN_COUPLE_GOODS: `${BETROTHAL_TOKEN},20|${COUPLE_COIN},2000` },
});
