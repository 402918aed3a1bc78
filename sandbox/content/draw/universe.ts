/*
 * Defines two related lotteries, each paid with its own goods, which share one opening chapter and
 * one set of five steps. The grand prizes of each step are listed by hand, while the ordinary ones
 * are computed from the step number. Those ordinary lists go into the preview table under
 * generated keys, and the config names the same keys, so both sides are built by the same helper.
 * Dropping of the two kinds of goods starts at the chapter in which the lottery opens.
 */
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { fireSystem } from "@/advance/fire/fireSystem";
import { petSystem } from "@/advance/pet/petSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import { talismanSystem } from "@/advance/talisman/talismanSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { Currency } from "@/core/goods/currencies";
import { formatGoodsList } from "@/core/goods/goodsList";
import { UIConst } from "@/core/ui/UIConst";
import { LOTTERY_JUMP, LOTTERY_SWITCH, LotteryGoods, SUIT_LOTTERY_JUMP } from "@/draw/universe/protocol";
import { SourceJump } from "@/items/tips/protocol";
import { SkgmType } from "@/shikigami/model/protocol";
import { type DropTemp, LEVELS_PER_CHAPTER } from "@/world/drops/rules";
import { itemOf } from "../advance/shared/RowBook";
import { atResolution } from "../art/picture";
import { backdrop, type Mood } from "../art/recipes/backdrop";
import { textBadge } from "../art/recipes/badge";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { times } from "../art/svg";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { inOrder } from "../core/inOrder";
import { atChapter } from "../core/privilegeRows";
import { ForgingGoods } from "../items/forging/goods";
import { barButtons } from "../mainui/barButtons";

/**
 * Used twice: for the opening condition and, turned into a level, for the drops. Changing it here
 * keeps the goods from dropping before the lottery can be entered.
 */
const OPENS_AT = 33;
/**
 * Number of steps of both lotteries. The generated previews and badges follow it by themselves,
 * but the two grand prize lists and the five numerals of the badges do not. A sixth step would get
 * a badge with empty text and no grand prizes until those are extended.
 */
const STEPS = 5;

const { universe, godSuit } = LotteryGoods;
const { whetstone, evolutionStone } = ForgingGoods;

/** From step to step the grand prizes are rarer, and the others come in larger amounts. */
const UNIVERSE_GRAND = [
  [itemOf(wingSystem.types.card, 2), itemOf(petSystem.types.card, 2)],
  [itemOf(rideSystem.types.card, 3), itemOf(fireSystem.types.card, 2)],
  [itemOf(SkgmType.Card, 5), itemOf(talismanSystem.types.card, 3)],
  [itemOf(petSystem.types.card, 4), itemOf(bladeSystem.types.card, 4)],
  [itemOf(rideSystem.types.card, 4), itemOf(wingSystem.types.card, 4), itemOf(fireSystem.types.card, 4)],
];
/**
 * Row n holds the grand prizes of step n, as in the list above it. Rows are joined with "|" and
 * their tids with commas, so the first becomes "300192005,300192006".
 */
const GOD_SUIT_GRAND = [
  [300192005, 300192006],
  [300192007, 300192008],
  [300192009, 300192010],
  [300192011, 300192012],
  [300192021, 300192023],
];

/**
 * Lets callers write bare tid and count pairs and turns them into the objects that formatGoodsList
 * takes.
 */
const list = (...goods: [tid: number, count: number][]) =>
  formatGoodsList(goods.map(([tid, count]) => ({ tid, count })));
/**
 * The index counts from 0 and the key from 1, so keyOf("suit_a", 0) is "lottery_suit_a_1". Table
 * and config both get their keys here, which is what keeps them equal.
 */
const keyOf = (strip: string, index: number) => `lottery_${strip}_${index + 1}`;
/**
 * Builds the preview rows of one strip. The callback receives the step from 1 to 5, not the index,
 * so amounts can simply be multiplied: 20_000 * step gives 60,000 gold at step 3, and nothing
 * comes out as zero.
 */
const perStep = (strip: string, prizes: (step: number) => string) =>
  Object.fromEntries(times(STEPS, (index) => [keyOf(strip, index), prizes(index + 1)]));
/**
 * The keys of one strip in step order, joined with commas for the config. The strip name must be
 * one that is also passed to perStep, or the config would point at previews that do not exist.
 */
const keysOf = (strip: string) => times(STEPS, (index) => keyOf(strip, index)).join(",");

/**
 * Each lottery has its own goods, and fucjumpid sends the player to the matching one: universe to
 * LOTTERY_JUMP, godSuit to SUIT_LOTTERY_JUMP. The amounts needed for one draw, a hundred and one,
 * are stated here in words and again as the first numbers in UNIVERSE_ODDS.
 */
const goods = defineGoods([
  {
    tid: universe,
    name: "星河沙",
    qua: 4,
    desc: "每一百粒可在乾坤宝库中抽取一次。",
    jumpid: String(SourceJump.Road),
    fucjumpid: LOTTERY_JUMP,
    art: goodsIcon("powder", "blue"),
  },
  {
    tid: godSuit,
    name: "天工令",
    qua: 5,
    desc: "凭此令可在神装宝库中抽取一次。",
    jumpid: String(SourceJump.Road),
    fucjumpid: SUIT_LOTTERY_JUMP,
    art: goodsIcon("anvil", "orange", { mark: "令" }),
  },
]);

const functions = defineFunctions([{ id: LOTTERY_SWITCH, name: "乾坤宝库", opens: atChapter(OPENS_AT) }]);
/**
 * Drops are bounded by level rather than chapter, so the opening chapter is converted once and
 * shared by both rows.
 */
const fromLevel = OPENS_AT * LEVELS_PER_CHAPTER;
/**
 * The first row repeats the same tid five times, so it lists five pieces of universe, against the
 * single godSuit in the second, which also has a much lower chance.
 */
const drops: DropTemp[] = [
  { id: 33102, fromLevel, chance: 60, goods: [universe, universe, universe, universe, universe] },
  { id: 33103, fromLevel, chance: 3, goods: [godSuit] },
];
const button = barButtons("top", { LOTTERY: { art: ["open-treasure-chest", "宝库", "blue"], index: 27 } });
const scene = (mood: Mood) =>
  atResolution(backdrop(mood, { height: 756, seed: "lottery", dim: 0.6, pagoda: true }), 0.75);

/**
 * Config strings that cover both lotteries put universe first and godSuit second, separated by
 * "|". In UNIVERSE_EXPEND the last number of each group is nine times the one before it: 450 to
 * 50, and 540 to 60. The suit lottery splits its ordinary prizes over two strips, so it needs both
 * NORMAL1 and NORMAL2. In suit_b the last prize stays at 1 while the others grow with the step.
 * The step badges pick their numeral by index from a five-character string.
 */
export default defineContent(functions, goods, button, {
  tables: {
    droptemp: rowsBy("id", drops),
    previewtemp: {
      ...perStep("universe", (step) =>
        list(
          [Currency.gold, 20_000 * step],
          [whetstone, 10 * step],
          [evolutionStone, step],
          [itemOf(167), 5 * step],
          [itemOf(169), 5 * step],
          [itemOf(223), step],
        ),
      ),
      ...perStep("suit_a", (step) =>
        list([Currency.gold, 20_000 * step], [300192001, step], [300192002, step], [300192003, step]),
      ),
      ...perStep("suit_b", (step) =>
        list([whetstone, 10 * step], [evolutionStone, step], [300192004, step], [300130810, 1]),
      ),
    },
  },
  config: {
    UNIVERSE_EXPEND: `${universe},${Currency.point},50,450|${godSuit},${Currency.point},60,540`,
    UNIVERSE_ODDS: "100,15,40|1,15,40",
    UNIVERSE_DAILY: inOrder({ aDay: 50, eachVipGrade: 10 }),
    UNIVERSE_PREVIEW: UNIVERSE_GRAND.map((prizes) => prizes.join(",")).join("|"),
    UNIVERSE_PREVIEW1: GOD_SUIT_GRAND.map((prizes) => prizes.join(",")).join("|"),
    UNIVERSE_PREVIEW_NORMAL: keysOf("universe"),
    UNIVERSE_PREVIEW_NORMAL1: keysOf("suit_a"),
    UNIVERSE_PREVIEW_NORMAL2: keysOf("suit_b"),
    VETERAN_LOTTERY_GOODS: `${universe},4250|${godSuit},23`,
  },
  images: { "scenery_universe.jpg": scene("frost"), "scenery_god_suit.jpg": scene("inferno") },
  sheets: {
    lottery: {
      group: UIConst.LOTTERY,
      frames: {
        ...Object.fromEntries(
          times(STEPS, (index) => [
            `lottery_step${index + 1}`,
            textBadge([..."壹贰叁肆伍"][index] ?? "", "violet", { shape: "flower", size: 72 }),
          ]),
        ),
        lottery_preview: goodsIcon("scroll-unfurled"),
      },
    },
  },
  json: { output: { [LOTTERY_JUMP]: "乾坤宝库", [SUIT_LOTTERY_JUMP]: "神装宝库" } },
  texts: {
    lottery05: "第{}重",
    lottery07: "大奖",
    lottery10: "神装第{}重",
    lottery11: "神装宝库",
    lottery_universe_tab: "乾坤",
    lottery_suit_tab: "神装",
    lottery_universe_title: "乾坤宝库",
    lottery_left: "今日还可抽取<font color=#41ff28>{}</font>次",
    lottery_none_left: "今日次数已尽，提升贵族等级可增加次数",
    lottery_day_over: "今日次数已尽",
    lottery_too_few: "今日次数不足",
    lottery_raise_vip: "今日次数不足，是否前往提升贵族等级以增加次数？",
    lottery_grand_odds: "每次抽取有{}%概率获得大奖，{}次之内必得",
    lottery_obtained: "已获得",
  },
});
