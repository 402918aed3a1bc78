/*
 * Defines four goods of the sky palace and names three of its pages. Each good pairs its wording
 * and picture with jumps into the palace, and the finished list goes into the content exported at
 * the end.
 */
import { MineJump } from "@/pvp/mine/protocol";
import { DRAW_TOKEN, SHOP_COIN } from "@/pvp/skyPalace/draw/protocol";
import { PALACE_DRAW_JUMP, PALACE_JUMP, PALACE_SHOP_JUMP } from "@/pvp/skyPalace/palace";
import { POOL_JUMP } from "@/pvp/skyPalace/pool/rules";
import { SEAT_TICKET, THRONE_TOKEN, THRONE_VIP } from "@/pvp/skyPalace/seats/rules";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { defineContent } from "../../build/defineContent";
import { defineGoods } from "../../core/goods/defineGoods";

/**
 * The jumpid is text because it can hold several jumps: the last good joins shop, mine and pool
 * with commas, while the others turn a single id into a string. The fucjumpid holds one bare id.
 */
const goods = defineGoods([
  {
    tid: THRONE_TOKEN,
    name: "问鼎诏",
    qua: 6,
    desc: `VIP${THRONE_VIP}以上的仙友持此诏书，可向天帝发起一次挑战。`,
    jumpid: String(PALACE_SHOP_JUMP),
    fucjumpid: PALACE_JUMP,
    art: goodsIcon("tied-scroll", "gold", { precious: true }),
  },
  {
    tid: SEAT_TICKET,
    name: "争位令",
    qua: 5,
    desc: "在天宫宝座之争中使用，增加一次挑战次数。",
    jumpid: String(PALACE_SHOP_JUMP),
    fucjumpid: PALACE_JUMP,
    art: goodsIcon("command-token", "violet"),
  },
  {
    tid: SHOP_COIN,
    name: "凌霄玉符",
    qua: 5,
    desc: "参与天宫诸事所得，可在天宫宝阁兑换珍品。",
    jumpid: String(PALACE_JUMP),
    fucjumpid: PALACE_SHOP_JUMP,
    art: goodsIcon("rune-stone", "jade"),
  },
  {
    tid: DRAW_TOKEN,
    name: "天宫玉钥",
    qua: 5,
    desc: "可在天宫秘藏中开启一次宝匣。",
    jumpid: [PALACE_SHOP_JUMP, MineJump.Mine, POOL_JUMP].join(),
    fucjumpid: PALACE_DRAW_JUMP,
    art: goodsIcon("key", "cyan", { precious: true }),
  },
]);

/**
 * Keyed by jump id, so these names follow the constants if their numbers change.
 */
export default defineContent(goods, {
  json: { output: { [PALACE_JUMP]: "天宫", [PALACE_SHOP_JUMP]: "天宫宝阁", [PALACE_DRAW_JUMP]: "天宫秘藏" } },
});
