/*
 * Declares the couples' duel as data: map, function switch, ticket item, reward tables, lantern
 * pictures, effects and texts, all handed to defineContent in the default export. BOXES is read
 * twice, once for the reward rows and once for the list of win targets, so both keep the same
 * order. Weekly ranking rewards come from crossing SEASON_PRIZES with RANK_COINS by place. The
 * protocol and rules constants used as keys are imported from the game, so both sides name the
 * same rows.
 */
import { Currency } from "@/core/goods/currencies";
import { BeautyType } from "@/couple/beauties/protocol";
import { COUPLE_COIN } from "@/couple/model/rules";
import { LightEffect } from "@/couple/pvp/lightEffects";
import { PVP_JUMP, PVP_SCENE, PVP_SWITCH, PVP_TICKET } from "@/couple/pvp/protocol";
import { PVP_RANK_REWARDS, PVP_WIN } from "@/couple/pvp/rules";
import { RingType } from "@/couple/ring/protocol";
import { COUPLE_SHOP_JUMP } from "@/couple/shop/protocol";
import { itemOf } from "../advance/shared/RowBook";
import { flame } from "../art/effects/flame";
import { ringBurst } from "../art/effects/ringBurst";
import { halo, metal, vertical } from "../art/gradients";
import { type Picture, picture } from "../art/picture";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { circle, path, rect } from "../art/svg";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { inOrder } from "../core/inOrder";
import { atChapter } from "../core/privilegeRows";
import { evolutionStones, gold, points, prize, whetstones } from "../guide/daily/prizes";
import { mailTexts } from "../social/mail/mailTexts";
import { effectSheets } from "../widgets/effects/effectSheets";
import { mapContent } from "../world/maps/mapContent";
import { coupleArena } from "./arena";
import { COUPLE_CHAPTER } from "./chapters";

/**
 * Goes both to the arena builder and to CP_PVP_MAP at the bottom, so the map that is built and the
 * map the game is told of stay the same.
 */
const DUEL_MAP = 31_450;
const coins = (count: number) => ({ tid: COUPLE_COIN, count });

/**
 * The duel opens 24 chapters after COUPLE_CHAPTER and moves along when that constant changes.
 */
const functions = defineFunctions([{ id: PVP_SWITCH, name: "同心对决", opens: atChapter(COUPLE_CHAPTER + 24) }]);
const maps = mapContent(coupleArena(DUEL_MAP, PVP_SCENE, "同心对决"));

const ticket = defineGoods([
  {
    tid: PVP_TICKET,
    name: "同心帖",
    qua: 4,
    desc: "递上此帖，便可与别家仙侣切磋一轮。",
    outsrc: "成亲后每日获得、同心对决、仙侣花铺",
    jumpid: String(COUPLE_SHOP_JUMP),
    fucjumpid: PVP_JUMP,
    art: goodsIcon("scroll-unfurled", "pink", { mark: "同" }),
  },
]);

/** A paper lantern, burning or burnt out. */
function lantern(isLit: boolean): Picture {
  // One choice sets all three paints, so a lantern cannot mix lit and burnt-out colours. The lit
  // rim is a metal paint, the other rim a flat grey; both work as stroke and as fill.
  const [light, dark, rim] = isLit ? [0xffe9a8, 0xe8483c, metal("gold")] : [0x6a6478, 0x34304a, 0x8a84a0];
  // For a burnt-out lantern the first entry is false instead of a circle, which leaves out the
  // glow. The glow comes first so that it lies behind the paper body. The body runs from x 9 to
  // 49, centred on 29, half the width of 58, and the two caps at y 10 and 53 overlap its ends at
  // 14 and 56.
  return picture(
    58,
    72,
    isLit && circle(29, 36, 29, { fill: halo(0xffc04a, 0.8) }),
    path("M29 2V12M29 58V70", { stroke: rim, strokeWidth: 2.5 }),
    rect(9, 14, 40, 42, { rx: 17, fill: vertical(light, dark), stroke: rim, strokeWidth: 2 }),
    path("M19 16V54M29 14V56M39 16V54", { stroke: dark, strokeWidth: 1.2, opacity: 0.5 }),
    [10, 53].map((y) => rect(18, y, 22, 6, { rx: 2, fill: rim })),
  );
}

/**
 * The position gives the row its key: index 0 becomes 499_1, and the box for 3 wins is 499_2.
 * Inserting a box in the middle renumbers those after it. Keep the wins rising, as the target list
 * is written out in this order.
 */
const BOXES: readonly [wins: number, goods: string][] = [
  [1, prize(coins(30), gold(50_000))],
  [3, prize(coins(60), whetstones(20))],
  [5, prize(coins(100), points(50))],
  [8, prize(coins(150), evolutionStones(6))],
  [12, prize(coins(250), points(120))],
  [16, prize(coins(400), evolutionStones(15))],
];

/**
 * Coins by place, the first place first. It runs parallel to the counts of each season below; a
 * sixth count without a sixth entry here would pay 0 coins.
 */
const RANK_COINS = [1000, 800, 600, 400, 200];
/** What the places of a week earn besides coins: jade, thread for the ring, or a beauty's favour. */
const SEASON_PRIZES: readonly { tid: number; counts: readonly number[] }[] = [
  { tid: Currency.point, counts: [500, 350, 250, 150, 80] },
  { tid: itemOf(RingType.Ring), counts: [600, 450, 300, 200, 100] },
  { tid: itemOf(BeautyType.Beauty, 4), counts: [5, 4, 3, 2, 1] },
];

/**
 * Season rows count both season and place from 1. The third place of the second season has the key
 * ending in _2_3 and holds 600 coins plus 300 of the ring's item. The box targets become
 * "1,3,5,8,12,16". In previewtemp a later spread wins if two keys coincide. The text cppvp1 speaks
 * of three lanterns in words, so it has to change together with lives.
 */
export default defineContent(maps, functions, ticket, {
  tables: {
    previewtemp: {
      ...Object.fromEntries(BOXES.map(([, goods], box) => [`499_${box + 1}`, goods])),
      [PVP_WIN]: prize(coins(15), gold(20_000)),
      ...Object.fromEntries(
        SEASON_PRIZES.flatMap(({ tid, counts }, season) =>
          counts.map((count, index) => [
            `${PVP_RANK_REWARDS.preview}_${season + 1}_${index + 1}`,
            prize(coins(RANK_COINS[index] ?? 0), { tid, count }),
          ]),
        ),
      ),
    },
  },
  staticData: { CP_PVP_MAP: DUEL_MAP },
  config: {
    CP_PVP_CONF: inOrder({
      switchId: PVP_SWITCH,
      ticket: PVP_TICKET,
      tickets: 1,
      price: 30,
      forSale: 3,
      lives: 3,
      score: 10,
    }),
    CP_PVP_BOX_TARGET: BOXES.map(([wins]) => wins).join(","),
  },
  animations: effectSheets({
    [LightEffect.UI_DENG_01]: flame("gold", { size: 40 }),
    [LightEffect.UI_DENG_02]: ringBurst("gold", { size: 110 }),
    [LightEffect.UI_DENG_03]: ringBurst(0x8a84a0, { size: 90 }),
  }),
  sheets: { cppvp: { group: "screens", frames: { cppvp_img_4: lantern(true), cppvp_img_5: lantern(false) } } },
  json: { output: { [PVP_JUMP]: "同心对决" } },
  texts: {
    ...mailTexts({
      couple_pvp_box: ["同心对决宝箱", "一轮胜满{}场的宝箱尚未开启，特随信奉上。"],
      couple_pvp_run: ["未竟的对决", "姻缘已断，这一轮同心对决未能打完，所用的同心帖随信奉还。"],
    }),
    cp_pvp: "对决",
    cppvp1:
      "与仙侣携手，同别家仙侣二对二切磋。<br/>每轮有三盏同心灯，每败一场熄灭一盏，灯尽则一轮结束。<br/>每胜一场，下一对对手便更强。一轮最多的胜场可开启宝箱，并计入本周排行，奖励每周轮换。",
    cppvp2: "本轮已胜 <font color=#f5c65a>{}</font> 场",
    cppvp3: "同心灯",
    cppvp4: "开始一轮",
    cppvp5: "对决积分",
    cppvp7: "花费{}仙玉购买{}？<br/>今日还可购买 {}/{} 次",
    cppvp9: "棋差一着，一盏同心灯熄灭了",
    cppvp_ends: "本周对决余时 {}",
    cppvp10: "养精蓄锐，再来一轮吧",
    cppvp11: "获得积分 <font color=#f5c65a>{}</font>",
    cppvp12: "本轮胜场",
    cppvp13: "消耗{}张{}，开始新的一轮？",
    cppvp_won: "心有灵犀，携手取胜",
    cppvp_versus: "对",
    cppvp_fallen: "倒下",
    cppvp_busy: "仙侣正在切磋，请稍候",
    cppvp_begun: "新的一轮已经开启",
    co30: "今日购买次数已用完",
    fairyroad23: "最高胜场",
  },
});
