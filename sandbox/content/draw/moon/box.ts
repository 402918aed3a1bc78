/*
 * Defines the moon box and its wheel: prizes, odds, prices, the two currencies, bar buttons, drops
 * and texts. `SUITS` is the source for most of it. Each suit's place in that list, counted from 1,
 * becomes part of the keys for its prize lists, odds, name and unlocking order. The odds string
 * names prize lists instead of holding them, so the keys written by `previews` and `oddsOf` must
 * match. Box and wheel feed each other: the box can give wheel coins, and each wheel holds box
 * tickets.
 */
import { artifactSystem } from "@/advance/artifact/artifactSystem";
import { fashionSystem } from "@/advance/fashion/fashionSystem";
import { Currency } from "@/core/goods/currencies";
import { formatGoodsList, type GoodsAmount } from "@/core/goods/goodsList";
import { MOON_JUMP, MOON_LUCK, MOON_PACK_JUMP, MoonGoods, MoonSwitch } from "@/draw/moon/protocol";
import { SourceJump } from "@/items/tips/protocol";
import { PlatformAwardPre } from "@/platform/bridge/rules";
import { TIME_JUMP } from "@/pve/timePlay/protocol";
import { type DropTemp, LEVELS_PER_CHAPTER } from "@/world/drops/rules";
import { itemOf } from "../../advance/shared/RowBook";
import { fullMoon } from "../../art/keepsakes";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { times } from "../../art/svg";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { defineGoods } from "../../core/goods/defineGoods";
import { atChapter } from "../../core/privilegeRows";
import { barButtons } from "../../mainui/barButtons";

/**
 * Also moves the later suits, which unlock 6 and 12 chapters after this one, as well as the level
 * from which tickets drop and the value of `MOONBOX_READY`.
 */
export const MOON_OPENS = 41;
const ANNOUNCED_FROM = 37;
const { ticket, wheelCoin } = MoonGoods;

type Goods = readonly [tid: number, count: number];

interface Suit {
  name: string;
  /** The chapter that unlocks it. */
  chapter: number;
  /**
   * Bare tids, since a grand prize is a single piece. The order counts: the place, from 1, is
   * written into the preview as its third field.
   */
  grand: readonly number[];
  rare: readonly Goods[];
  plain: readonly Goods[];
  /**
   * Six prizes for each suit, the number that the wheel's texts and rules promise the player.
   */
  wheel: readonly Goods[];
}

/**
 * The same for all suits, hence one shared `mb_fine` row in place of one per suit.
 */
const FINE: readonly Goods[] = [
  [wheelCoin, 1],
  [Currency.point, 30],
];

/**
 * Append new suits at the end: inserting or reordering changes the numbers in the generated keys,
 * and with them the picture frames, which are numbered by hand in art.ts.
 */
const SUITS: readonly Suit[] = [
  {
    name: "霓裳",
    chapter: MOON_OPENS,
    grand: [
      itemOf(fashionSystem.types.card, 4),
      itemOf(artifactSystem.types.card, 4),
      itemOf(fashionSystem.types.card, 3),
      itemOf(artifactSystem.types.card, 3),
    ],
    rare: [
      [itemOf(fashionSystem.types.card, 2), 1],
      [itemOf(artifactSystem.types.card, 2), 1],
    ],
    plain: [
      [itemOf(155), 20],
      [itemOf(158), 20],
      [Currency.gold, 50_000],
    ],
    wheel: [
      [itemOf(fashionSystem.types.card, 2), 1],
      [itemOf(155), 60],
      [Currency.point, 100],
      [ticket, 3],
      [itemOf(158), 60],
      [Currency.gold, 200_000],
    ],
  },
  {
    name: "异灵",
    chapter: MOON_OPENS + 6,
    grand: [itemOf(319, 5), itemOf(310, 4), itemOf(319, 4), itemOf(310, 3)],
    rare: [
      [itemOf(319, 3), 1],
      [itemOf(310, 2), 1],
    ],
    plain: [
      [itemOf(308), 10],
      [itemOf(319, 101), 10],
      [Currency.gold, 60_000],
    ],
    wheel: [
      [itemOf(310, 2), 1],
      [itemOf(319, 103), 10],
      [Currency.point, 120],
      [ticket, 3],
      [itemOf(308), 40],
      [Currency.gold, 250_000],
    ],
  },
  {
    name: "幻容",
    chapter: MOON_OPENS + 12,
    grand: [itemOf(379, 4), itemOf(241, 4), itemOf(240, 4), itemOf(379, 3)],
    rare: [
      [itemOf(379, 2), 1],
      [itemOf(241, 2), 1],
    ],
    plain: [
      [itemOf(378), 10],
      [itemOf(236, 901), 10],
      [Currency.gold, 70_000],
    ],
    wheel: [
      [itemOf(379, 2), 1],
      [itemOf(378), 40],
      [Currency.point, 150],
      [ticket, 4],
      [itemOf(236, 901), 40],
      [Currency.gold, 300_000],
    ],
  },
];

const list = (goods: readonly Goods[]) => formatGoodsList(goods.map(([tid, count]): GoodsAmount => ({ tid, count })));

/** The chance of the grand prize is that of who has no luck yet; see MOONLIGHT_LUCK_UP. */
const CHANCES = { grand: 20, rare: 80, fine: 300, plain: 600 };

/**
 * Five rows per suit. The first shows all prizes but the grand ones, seven for suit 1: two rare,
 * two fine and three plain. The second lists the grand prizes with count 1 and their place, so its
 * entries have three fields where the other lists come from `list`. The last two repeat the rare
 * and plain prizes as separate pools for `oddsOf` to name.
 */
const previews = SUITS.flatMap(({ grand, rare, plain, wheel }, index) => {
  const suit = index + 1;
  return [
    [`363_${suit}_1`, list([...rare, ...FINE, ...plain])],
    [`363_${suit}_2`, grand.map((tid, place) => `${tid},1,${place + 1}`).join("|")],
    [`414_${suit}`, list(wheel)],
    [`mb_${suit}_rare`, list(rare)],
    [`mb_${suit}_plain`, list(plain)],
  ];
});
/**
 * Each pool reads quality, chance, preview key. Suit 1 gives
 * `7,20,363_1_2|5,80,mb_1_rare|4,300,mb_fine|3,600,mb_1_plain`. The chances add up to 1000, so the
 * grand prize starts at 2 percent, the same 2 that opens `MOONLIGHT_LUCK_UP`; change both
 * together.
 */
const oddsOf = (suit: number) =>
  [
    [7, CHANCES.grand, `363_${suit}_2`],
    [5, CHANCES.rare, `mb_${suit}_rare`],
    [4, CHANCES.fine, "mb_fine"],
    [3, CHANCES.plain, `mb_${suit}_plain`],
  ]
    .map((pool) => pool.join(","))
    .join("|");

/**
 * `jumpid` holds several targets parted by commas, which is what `join()` gives by default, while
 * `fucjumpid` is a single one.
 */
const goods = defineGoods([
  {
    tid: ticket,
    name: "月华珠",
    qua: 5,
    desc: "凝月华而成，可开启月光宝盒一次。",
    jumpid: [SourceJump.Road, TIME_JUMP, MOON_PACK_JUMP].join(),
    fucjumpid: MOON_JUMP,
    art: goodsIcon(fullMoon, "blue", { precious: true }),
  },
  {
    tid: wheelCoin,
    name: "桂花钱",
    qua: 5,
    desc: "月娘最爱的信物，可转动月轮一次。宝盒、礼包与揽月之路皆可得。",
    jumpid: `${MOON_PACK_JUMP},${MOON_JUMP}`,
    fucjumpid: MOON_JUMP,
    art: goodsIcon("two-coins", "gold", { mark: "桂" }),
  },
]);

/**
 * Only the draw carries an opening chapter; the other five entries are declared without one.
 */
const functions = defineFunctions([
  { id: MoonSwitch.Draw, name: "月光宝盒", opens: atChapter(MOON_OPENS) },
  { id: MoonSwitch.Wheel, name: "月轮" },
  { id: MoonSwitch.Packs, name: "月下礼包" },
  { id: MoonSwitch.Track, name: "揽月之路" },
  { id: MoonSwitch.TimeTreasure, name: "时光珍藏" },
  { id: MoonSwitch.Upgrade, name: "望月进阶" },
]);
/**
 * `moon_box_pre` has its own chapter, 37, four before the box opens, so that it can be announced
 * ahead. The indexes continue from the 28 and 29 used for the top bar in lucky.ts.
 */
const buttons = barButtons("top", {
  moon_box: { art: ["moon", "宝盒", "blue"], index: 30 },
  moon_box_pre: { art: ["moon-orbit", "望月", "cyan"], index: 31, chapter: ANNOUNCED_FROM },
});
const drops: DropTemp[] = [{ id: 33180, fromLevel: MOON_OPENS * LEVELS_PER_CHAPTER, chance: 3, goods: [ticket] }];

/**
 * Prices read draws, tid, amount. Ten draws at once cost 480 of `Currency.point` instead of 500,
 * whereas tickets give no discount. `MOONLIGHT_LUCK_ORDER` comes out as `1,41|2,47|3,53`, suit
 * number and chapter. `mb_fine` is added here by hand because it belongs to no single suit, yet
 * the odds of every suit refer to it.
 */
export default defineContent(functions, goods, buttons, {
  tables: {
    droptemp: rowsBy("id", drops),
    lucktemp: {
      [MOON_LUCK]: {
        type: MOON_LUCK,
        cost1: `1,${Currency.point},50|10,${Currency.point},480`,
        cost2: `1,${ticket},1|10,${ticket},10`,
        preview: times(SUITS.length, (index) => `363_${index + 1}_1`).join(","),
      },
    },
    previewtemp: { ...Object.fromEntries(previews), mb_fine: list(FINE), [PlatformAwardPre.moonBox]: `${ticket},5` },
  },
  config: {
    MOONLIGHT_LUCK_UP: "2,3,4,6,9,14,25,50,100",
    MOONLIGHT_LUCK_ORDER: SUITS.map(({ chapter }, index) => `${index + 1},${chapter}`).join("|"),
    ...Object.fromEntries(SUITS.map((_, index) => [`MOONLIGHT_LUCK_PREVIEW${index + 1}`, oddsOf(index + 1)])),
    VETERAN_MOON_GOODS: `${ticket},35|${wheelCoin},12`,
  },
  staticData: { MOONBOX_READY: MOON_OPENS },
  json: {
    output: { [MOON_JUMP]: "月光宝盒", [MOON_PACK_JUMP]: "月下礼包" },
    desc: {
      MOON_BOX: [
        "选定一套珍品，再从中择一件大奖，即可开启宝盒。",
        "开盒越久未得大奖，大奖的概率越高；得到大奖后，概率重新累积。",
        "套装随章节解锁，可随时更换，已累积的概率不变。",
      ].join("\n"),
      MOON_WHEEL: [
        "每次转动月轮消耗一枚桂花钱，必得一件奖品。",
        "每套珍品各有一个月轮，轮上六件奖品各得一次。",
        "六件尽得之后，可免费重置月轮。",
      ].join("\n"),
    },
  },
  texts: {
    ...Object.fromEntries(SUITS.map(({ name }, index) => [`mb_suit_${index + 1}`, name])),
    cond8: "第{}关解锁",
    lottery44: "是否花费{}仙玉购买？",
    mb_title: "宝盒",
    mb_packs: "礼包",
    mb_track: "揽月",
    mb_time_treasure: "时光",
    mb_upgrade: "望月",
    mb_treasure: "盛会",
    mb_2: "选择大奖",
    mb_3: "开启宝盒时，有机会获得选定的大奖",
    mb_4: "全部贵族奖励",
    mb_5: "激活后立即可领",
    mb_6: "获取月华珠",
    mb_7: "开一次",
    mb_8: "开十次",
    mb_9: "选择套装",
    mb_12: "大奖概率 <font color=#41ff28>{}%</font>，未得大奖时逐步提升",
    mb_14: "当前正是这套珍品",
    mb_15: "已更换套装",
    mb_17: "开启宝盒{}次",
    mb_goal: "{}次",
    mb_odds_note: "以上为当前单次开启的概率，未得大奖时逐步提升。",
    mb_22: "第{}关开启月光宝盒（<font color='{}'>{}</font>/{}）",
    mb_gift: "轻点领取望月之礼",
    mb_change: "更换",
    mb_change_suit: "换套装",
    mb_wheel: "月轮",
    mb_wheel_note: "六件奖品各得一次，尽得之后可重置",
    mb_wheel_over: "轮上奖品已尽，请先重置",
    mb_vip: "激活特权",
  },
});
