/*
 * Defines the treasury, a fixed stock of prizes from which draws are paid in an old coin. The
 * prize slots are kept as tuples and flattened into one config string at the end, next to the
 * prices. The coin, the opening condition and the bar button are built as separate pieces and
 * merged with the rest in the final call. The shelves and the hall are drawn in code as layered
 * shapes, so the order of the shapes decides what covers what.
 */
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { petSystem } from "@/advance/pet/petSystem";
import { Currency } from "@/core/goods/currencies";
import { UIConst } from "@/core/ui/UIConst";
import { GoldGoods } from "@/draw/gold/protocol";
import { LampGoods } from "@/draw/lamps/protocol";
import { TREASURY_COIN, TREASURY_JUMP, TREASURY_SWITCH } from "@/draw/treasury/protocol";
import { ESCORT_JUMP } from "@/fairy/escort/protocol";
import { RoadJump } from "@/fairy/road/protocol";
import { WANDERING_JUMP } from "@/fairy/wandering/protocol";
import { DailyJump } from "@/guide/daily/protocol";
import { ARENA_JUMP } from "@/pvp/arena/protocol";
import { itemOf } from "../advance/shared/RowBook";
import { alpha, darken, shades, type Tone } from "../art/color";
import { halo, metal, vertical } from "../art/gradients";
import { luckyCloud, rays } from "../art/ornaments";
import { picture } from "../art/picture";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { pageScenery } from "../art/recipes/pageScenery";
import { circle, path, rect, times } from "../art/svg";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { inOrder } from "../core/inOrder";
import { atChapter } from "../core/privilegeRows";
import { ForgingGoods, gemId } from "../items/forging/goods";
import { barButtons } from "../mainui/barButtons";
import { companionCard } from "../shikigami/roster";

/**
 * Chapter at which the treasury opens; it reaches the game only through atChapter in the function
 * below.
 */
const OPENS_AT = 56;
const { whetstone, evolutionStone } = ForgingGoods;

/** The great prizes first, then what fills the shelves. */
const POOL: readonly [tid: number, count: number, drops: number][] = [
  [companionCard(12), 1, 1],
  [itemOf(petSystem.types.card, 4), 1, 1],
  [itemOf(bladeSystem.types.card, 3), 1, 2],
  [Currency.point, 50, 3],
  [GoldGoods.ticket, 2, 5],
  [LampGoods.oil, 1, 5],
  [evolutionStone, 5, 6],
  [itemOf(223), 2, 6],
  [itemOf(167), 15, 7],
  [itemOf(169), 15, 7],
  [itemOf(171), 15, 7],
  [whetstone, 15, 8],
  [gemId(1, 1), 3, 8],
];

/**
 * The id has to be TREASURY_SWITCH, the constant shared with the game's own code, for the opening
 * condition to apply to the treasury.
 */
const functions = defineFunctions([{ id: TREASURY_SWITCH, name: "藏宝阁", opens: atChapter(OPENS_AT) }]);
const button = barButtons("top", { treasury: { art: ["pagoda", "藏宝阁", "jade"], index: 33 } });
/**
 * A bare join() puts commas between the four places where the coin is earned, giving one string
 * such as "a,b,c,d". The place where it is spent, the road shop, stands apart in fucjumpid.
 */
const goods = defineGoods([
  {
    tid: TREASURY_COIN,
    name: "仙途通宝",
    qua: 5,
    desc: "仙途上通行的古钱，仙途商店与藏宝阁皆认此钱。",
    jumpid: [DailyJump.Tasks, WANDERING_JUMP, ARENA_JUMP, ESCORT_JUMP].join(),
    fucjumpid: RoadJump.Shop,
    art: goodsIcon("two-coins", "jade"),
  },
]);

/**
 * Draws one shelf, either plain or for a great prize. Shapes are painted in array order: panel,
 * rays, glow, then the ledge on top. For a plain shelf the rays entry is the value false rather
 * than a shape, and the glow drops from 0.6 to 0.25.
 */
const shelf = (tone: Tone, isGreat: boolean) =>
  picture(92, 118, () => {
    // The light shade colours the rays and the glow, the dark one only outlines the ledge, so a
    // shelf follows its tone throughout except for the fixed dark panel.
    const { light, dark } = shades(tone);
    return [
      rect(2, 2, 88, 114, {
        rx: 10,
        fill: vertical(alpha(0x16303a, 0.92), alpha(0x0a1820, 0.92)),
        stroke: metal(tone),
        strokeWidth: 2.5,
      }),
      isGreat && rays(46, 46, 44, light, 14),
      circle(46, 46, 42, { fill: halo(light, isGreat ? 0.6 : 0.25) }),
      path("M8 82 H84 L78 92 H14Z", { fill: metal(tone), stroke: dark }),
    ];
  });

/** A hall of red columns under a roof, with light on its altar. */
const hall = picture(540, 320, () => {
  // Here x is the left edge of the shaft, not its middle. The shaft is 30 wide and the gold cap
  // and foot are 42, so they start 6 to the left and stick out 6 on either side.
  const column = (x: number) => [
    rect(x, 66, 30, 236, { fill: vertical(0x9c3028, 0x5c1614) }),
    rect(x + 5, 66, 5, 236, { fill: alpha(0xffc0a0, 0.35) }),
    rect(x - 6, 296, 42, 14, { rx: 3, fill: metal("gold") }),
    rect(x - 6, 60, 42, 12, { rx: 3, fill: metal("gold") }),
  ];
  // Painted from back to front: glow and rays, columns, roof, tile lines, clouds. The roof comes
  // after the columns so that it covers their upper ends. Columns at 14 and 496 leave the same
  // margin of 14 on both sides, since 496 + 30 = 526 in a width of 540. The tile lines follow the
  // roof's curve: the middle one, tile 13, is 10 + 26 = 36 high, while tiles 0 and 26 are only 10.
  return [
    circle(270, 200, 230, { fill: halo(0xffd27a, 0.45) }),
    rays(270, 190, 220, 0xffd890, 22),
    column(14),
    column(496),
    path("M-10 52 C80 52 150 30 270 8 C390 30 460 52 550 52 L550 70 H-10Z", {
      fill: vertical(0x2f8a78, 0x12443e),
      stroke: metal("gold"),
      strokeWidth: 3,
    }),
    times(27, (tile) =>
      path(`M${tile * 20} 70 v-${10 + 26 * (1 - Math.abs(tile - 13) / 13)}`, { stroke: darken(0x2f8a78, 0.35) }),
    ),
    luckyCloud(90, 300, 130, vertical(0xfffaec, 0xd8c8a0), alpha(0x8a6a30, 0.6)),
    luckyCloud(450, 300, -130, vertical(0xfffaec, 0xd8c8a0), alpha(0x8a6a30, 0.6)),
  ];
});

/**
 * TREASURY_POOL writes each slot as "tid,count,drops" and puts "|" between slots, so the field
 * order of the POOL tuples is also the order in the string. Ten draws cost 90 against 100 bought
 * singly. The rules text charges the single price when fewer than ten prizes are left, so taking
 * the last nine costs 9 × 10 = 90 as well. That text and the prices are written separately and
 * must be changed together.
 */
export default defineContent(functions, goods, button, {
  config: {
    IMMORTAL_THOUSE_PRICE: inOrder({ oneDraw: 10, tenDraws: 90, newPool: 60 }),
    TREASURY_POOL: POOL.map((slot) => slot.join(",")).join("|"),
    VETERAN_TREASURY_GOODS: `${TREASURY_COIN},800`,
  },
  images: pageScenery({ treasury: ["forest", 0.5, "hall"] }),
  sheets: {
    treasury: {
      group: UIConst.Treasury,
      frames: { tr_shelf: shelf("bronze", false), tr_shelf_great: shelf("gold", true), tr_hall: hall },
    },
  },
  texts: {
    treasury_title: "藏宝阁",
    treasury_one: "寻宝1次",
    treasury_ten: "寻宝{}次",
    treasury_free: "免费换新",
    treasury_left: "阁中尚余<font color=#41ff28>{}</font>份珍宝，取尽后可免费换新",
    crossarena82: "换新（{}通宝）",
  },
  json: {
    output: { [TREASURY_JUMP]: "藏宝阁" },
    desc: {
      TREASURY: [
        "阁中珍宝数量固定，每次寻宝随机取走一份，取过的不再出现。",
        "剩余不足十份时，可一次取尽，按单次价格计算。",
        "珍宝取尽后可免费换新，也可花费通宝提前换新。",
      ].join("\n"),
    },
  },
});
