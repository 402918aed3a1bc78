/*
 * Defines a lantern draw paid with tickets: its odds and guarantee, the packs that bring tickets,
 * the ticket itself, the function that opens it, a button and the art of its page. The shared
 * helpers turn the draw and the packs into rows, and the export merges these with the texts and
 * pictures. The prize lists are declared once and used for the pools, the guarantee and the
 * preview, so that they can't drift apart.
 */
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { petSystem } from "@/advance/pet/petSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import { talismanSystem } from "@/advance/talisman/talismanSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { DayPacks } from "@/draw/dayPacks/protocol";
import { LuckType } from "@/draw/shared/protocol";
import { DRAW_SHOP_JUMP } from "@/draw/shop/protocol";
import { TEN_DAY_JUMP, TEN_DAY_ODDS, TEN_DAY_PACK_JUMP, TEN_DAY_SWITCH, TEN_DAY_TICKET } from "@/draw/tenDay/protocol";
import { SkgmType } from "@/shikigami/model/protocol";
import { itemOf } from "../advance/shared/RowBook";
import { alpha, shades } from "../art/color";
import { redLantern } from "../art/festive";
import { blur, glow } from "../art/filters";
import { halo, metal, vertical } from "../art/gradients";
import { rays } from "../art/ornaments";
import { picture } from "../art/picture";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { pageScenery } from "../art/recipes/pageScenery";
import { circle, ellipse, path, rect, times } from "../art/svg";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { atChapter } from "../core/privilegeRows";
import { ForgingGoods, gemId } from "../items/forging/goods";
import { barButtons } from "../mainui/barButtons";
import { companionCard } from "../shikigami/roster";
import { chests, join, points } from "../shop/growthGoods";
import { defineDayPacks } from "./shared/defineDayPacks";
import { defineDraw } from "./shared/defineDraw";

const OPENS_AT = 52;
/**
 * Stands both in the guarantee of the draw and in the configuration at the end, which thus always
 * give the same number.
 */
const CERTAIN_AFTER = 60;
const BIG_REWARD = 702;

const { whetstone, evolutionStone } = ForgingGoods;
/**
 * The three top prizes. They fill the rarest pool and the guarantee with one of each, so a change
 * here alters both, and the preview too.
 */
const grand = [itemOf(rideSystem.types.card, 4), itemOf(wingSystem.types.card, 4), companionCard(12)] as const;
const fine = [
  itemOf(petSystem.types.card, 3),
  itemOf(bladeSystem.types.card, 3),
  itemOf(talismanSystem.types.card, 3),
  itemOf(SkgmType.Card, 4),
] as const;

/**
 * The chances, 8 + 32 + 160 + 300 + 500, must make 1000, or defineOdds throws while the content is
 * being built. The preview is a list of item ids, 11 in all, not of keys, and leaves out some
 * goods of the lower pools.
 */
const draw = defineDraw({
  type: LuckType.TenDay,
  oddsName: TEN_DAY_ODDS,
  prices: { 1: [TEN_DAY_TICKET, 1], 10: [TEN_DAY_TICKET, 10] },
  pools: [
    { quality: 7, chance: 8, goods: grand.map((tid) => [tid, 1]) },
    { quality: 6, chance: 32, goods: fine.map((tid) => [tid, 1]) },
    {
      quality: 5,
      chance: 160,
      goods: [
        [evolutionStone, 8],
        [itemOf(223), 3],
      ],
    },
    {
      quality: 4,
      chance: 300,
      goods: [
        [itemOf(167), 15],
        [itemOf(169), 15],
        [itemOf(171), 15],
      ],
    },
    {
      quality: 3,
      chance: 500,
      goods: [
        [whetstone, 15],
        [gemId(1, 1), 3],
      ],
    },
  ],
  guarantees: [{ id: BIG_REWARD, draws: CERTAIN_AFTER, goods: grand.map((tid) => [tid, 1]) }],
  preview: [...grand, ...fine, evolutionStone, itemOf(223), itemOf(167), gemId(1, 1)].join(","),
});

/**
 * The big pack takes the first id of the series and the ten others follow it. The first of these
 * is free and holds 3 tickets; the rest cost 6 and hold 4, which makes 39 tickets in the ten. Days
 * count from 0 here, so the second, fourth and so on hold chests, the others points.
 */
const packs = defineDayPacks(DayPacks.TenDay, {
  name: "十夜灯礼",
  art: [redLantern, "red"],
  big: { price: 68, goods: join(`${TEN_DAY_TICKET},20`, points(680)) },
  days: times(10, (day) => ({
    price: day === 0 ? 0 : 6,
    goods: join(`${TEN_DAY_TICKET},${day === 0 ? 3 : 4}`, day % 2 ? chests(2) : points(60)),
  })),
});

/**
 * The ticket leads to the packs first and then to the draw shop, where it is also sold.
 */
const goods = defineGoods([
  {
    tid: TEN_DAY_TICKET,
    name: "许愿灯签",
    qua: 5,
    desc: "挂上灯签，可点亮一盏十夜灯。",
    jumpid: `${TEN_DAY_PACK_JUMP},${DRAW_SHOP_JUMP}`,
    fucjumpid: TEN_DAY_JUMP,
    art: goodsIcon(redLantern, "red", { precious: true }),
  },
]);
/**
 * The function opens by chapter, under the same switch that its id names.
 */
const functions = defineFunctions([{ id: TEN_DAY_SWITCH, name: "十夜灯会", opens: atChapter(OPENS_AT) }]);
const button = barButtons("top", { ten_day: { art: [redLantern, "灯会", "red"], index: 30 } });

/**
 * Tones of the lantern below: the three together shade its body, and the dark one alone draws the
 * ribs.
 */
const { light, base, dark } = shades("red");
const gold = metal("gold");

/** On a cord, with a window of light for what it holds. */
const lantern = picture(104, 158, () => [
  path("M52 0 V43", { stroke: 0xe8ac3c, strokeWidth: 2.5 }),
  circle(52, 86, 51, { fill: halo(0xffb45c, 0.55) }),
  glow(alpha(0xff8a3c, 0.6), 6, ellipse(52, 86, 44, 40, { fill: vertical(light, base, dark) })),
  times(5, (rib) =>
    ellipse(52, 86, 44 - Math.abs(rib - 2) * 0.1 - rib * 8.5, 40, { fill: "none", stroke: alpha(dark, 0.45) }),
  ),
  circle(52, 86, 33, { fill: alpha(0xfff0c4, 0.85) }),
  rect(32, 42, 40, 9, { rx: 3, fill: gold }),
  rect(32, 122, 40, 9, { rx: 3, fill: gold }),
  times(5, (thread) => path(`M${40 + thread * 6} 131 v${thread % 2 ? 22 : 16}`, { stroke: 0xf4704a, strokeWidth: 2 })),
]);

/**
 * The branch starts at -10 and ends at 550 on a canvas of 540, so its ends are cut off by the
 * edges and it seems to go on past them.
 */
const branch = picture(540, 130, () => [
  blur(
    1,
    path("M-10 40 C90 90 180 96 270 62 C350 34 450 90 550 40 V22 C450 70 350 14 270 44 C180 76 90 66 -10 12Z", {
      fill: 0x2a1410,
    }),
  ),
  path("M-10 30 C90 80 180 88 270 54 C350 26 450 82 550 32", { stroke: 0x6a3a24, strokeWidth: 5, fill: "none" }),
  times(26, (index) => {
    // 26 blossoms at steps of 21 run from 8 to 533, just within the width.
    const x = 8 + index * 21;
    // A sine wave lets the blossoms sway by up to 18, roughly as the branch does, and the
    // remainder by 3 drops them by 0, 9 or 18 so that they don't form a line. The result stays
    // between 30 and 84. No chance is involved, so the picture comes out the same each time.
    const y = 48 + Math.sin(index * 0.62) * 18 + (index % 3) * 9;
    return [
      times(5, (petal) => {
        // Five petals, 72 degrees apart. Adding the index, in radians, turns each blossom
        // differently from its neighbour.
        const turn = (petal * 2 * Math.PI) / 5 + index;
        // Neighbouring petals are about 5.9 apart with a radius of 4.4, so they overlap into one
        // flower. The yellow centre is drawn after them, to lie on top.
        return circle(x + Math.cos(turn) * 5, y + Math.sin(turn) * 5, 4.4, { fill: index % 2 ? 0xffb7c8 : 0xff8fa8 });
      }),
      circle(x, y, 2.4, { fill: 0xfff0b0 }),
    ];
  }),
]);

/**
 * Light to go behind something else: the halo fades out at 178, close to the edge at 180, and the
 * thin ring at 138 lies over the rays.
 */
const ring = picture(360, 360, () => [
  circle(180, 180, 178, { fill: halo(0xffb45c, 0.5) }),
  rays(180, 180, 170, 0xffd890, 20),
  circle(180, 180, 138, { fill: "none", stroke: alpha(0xffd890, 0.5), strokeWidth: 2 }),
]);

/**
 * The guarantee is turned into text because configuration values are strings. The names under
 * output belong to the two jumps, to the draw and to its packs.
 */
export default defineContent(functions, draw, goods, packs, button, {
  tables: {},
  config: { TEN_DAY_BAODI: String(CERTAIN_AFTER), VETERAN_TEN_DAY_GOODS: `${TEN_DAY_TICKET},33` },
  images: pageScenery({ ten_day: ["dusk", 0.55] }),
  sheets: {
    tendaydraw: { group: "TenDayDrawFrame", frames: { td_lantern: lantern, td_branch: branch, td_halo: ring } },
  },
  texts: {
    td_title: "十夜灯会",
    td_packs: "灯礼",
    td_one: "点一盏",
    td_ten: "点十盏",
    td_source: "获取灯签",
  },
  json: { output: { [TEN_DAY_JUMP]: "十夜灯会", [TEN_DAY_PACK_JUMP]: "灯会礼包" } },
});
