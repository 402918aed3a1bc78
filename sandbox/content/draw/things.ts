/*
 * Turns one list of box recipes into the table rows, preview lists, pictures, tag ribbons and
 * texts of eight treasure boxes. Each output is mapped from the same list and takes its keys from
 * a box's position, which is what ties a row to its preview and its frames. The boxes fall into
 * two halls, and the hall decides both the place where a box is listed and the coin it costs. The
 * two coin goods are defined before the boxes, because the box descriptions read the coin names
 * back from them.
 */
import { Currency } from "@/core/goods/currencies";
import { formatGoodsList } from "@/core/goods/goodsList";
import { UIConst } from "@/core/ui/UIConst";
import { GoldGoods } from "@/draw/gold/protocol";
import { DRAW_JUMP } from "@/draw/hub/protocol";
import { BoxCoin, type BoxHall, BoxHalls, THING_BOX_TYPE } from "@/draw/things/protocol";
import { DailyJump } from "@/guide/daily/protocol";
import { SkgmType } from "@/shikigami/model/protocol";
import { itemOf } from "../advance/shared/RowBook";
import type { Tone } from "../art/color";
import { atResolution } from "../art/picture";
import { backdrop } from "../art/recipes/backdrop";
import { ribbon } from "../art/recipes/badge";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineGoods } from "../core/goods/defineGoods";
import { ForgingGoods } from "../items/forging/goods";
import { wheelPointer } from "./wheelPointer";

/**
 * Key of the first box; the box at index i has 33141 + i, so the eight boxes take 33141 to 33148.
 * The same number serves as the row's tid, as its p3 and as the key of its preview list, so the
 * three have to move together.
 */
const FIRST_KEY = 33141;
const { whetstone, evolutionStone } = ForgingGoods;

/**
 * What has to be decided by hand for one box; ids, icon strings and the description are derived
 * from it. Leaving out the tag drops both the second half of the icon string and the ribbon frame.
 */
interface BoxRecipe {
  name: string;
  art: string;
  tone: Tone;
  tag?: string;
  /** The draw hub's, if nothing else is said. */
  hall?: BoxHall;
  /**
   * Price of one opening, in the coin of the box's hall. It is written after the coin's tid in p5
   * and again in the description, while aDay goes to p1 and to the same description.
   */
  coins: number;
  aDay: number;
  goods: readonly (readonly [tid: number, count: number])[];
}

/**
 * Gives one entry for each of the six listed types, all of the same sonType: cards(3) yields six
 * pairs with a count of 1. The const assertion keeps each pair a tuple; without it TypeScript
 * would widen it to number[] and the goods field would reject it.
 */
const cards = (sonType: number, count = 1) =>
  [153, 168, 170, 172, 174, 176].map((type) => [itemOf(type, sonType), count] as const);

/**
 * The order is part of the data: moving or inserting a box renumbers the ones after it, their keys
 * and their frames alike. The first four name no hall and so fall to the draws hall, the last four
 * belong to tasks. Every box needs at least four goods, since its description has the player put
 * four on the wheel; the shortest list here has six.
 */
const BOXES: readonly BoxRecipe[] = [
  {
    name: "青木灵匣",
    art: "locked-chest",
    tone: "jade",
    coins: 10,
    aDay: 3,
    goods: [
      [Currency.gold, 100_000],
      [whetstone, 30],
      [evolutionStone, 5],
      [GoldGoods.ticket, 2],
      [itemOf(167), 30],
      [itemOf(169), 30],
      [itemOf(171), 30],
      [itemOf(173), 30],
    ],
  },
  {
    name: "碧水灵匣",
    art: "chest",
    tone: "blue",
    coins: 30,
    aDay: 2,
    goods: [
      ...cards(2),
      [itemOf(SkgmType.Card, 1), 1],
      [itemOf(SkgmType.Card, 2), 1],
      [GoldGoods.ticket, 6],
      [Currency.point, 100],
    ],
  },
  {
    name: "赤霞灵匣",
    art: "chest",
    tone: "red",
    tag: "荐",
    coins: 80,
    aDay: 1,
    goods: [
      ...cards(3),
      [itemOf(SkgmType.Card, 3), 2],
      [itemOf(SkgmType.Card, 4), 2],
      [GoldGoods.ticket, 15],
      [Currency.point, 300],
    ],
  },
  {
    name: "天机灵匣",
    art: "locked-chest",
    tone: "violet",
    tag: "珍",
    coins: 200,
    aDay: 1,
    goods: [...cards(4), [itemOf(SkgmType.Card, 5), 3], [GoldGoods.ticket, 40]],
  },
  {
    name: "荒山藏宝",
    art: "chest",
    tone: "bronze",
    hall: BoxHalls.tasks,
    coins: 10,
    aDay: 3,
    goods: [
      [Currency.gold, 80_000],
      [Currency.point, 40],
      [whetstone, 40],
      [evolutionStone, 6],
      [itemOf(167), 20],
      [itemOf(169), 20],
    ],
  },
  {
    name: "沉舟秘藏",
    art: "locked-chest",
    tone: "blue",
    hall: BoxHalls.tasks,
    coins: 25,
    aDay: 2,
    goods: [...cards(1), [Currency.gold, 250_000], [Currency.point, 100], [evolutionStone, 15]],
  },
  {
    name: "古墓遗珍",
    art: "chest",
    tone: "jade",
    tag: "荐",
    hall: BoxHalls.tasks,
    coins: 60,
    aDay: 1,
    goods: [...cards(2), [Currency.point, 250], [evolutionStone, 40]],
  },
  {
    name: "帝陵重宝",
    art: "locked-chest",
    tone: "gold",
    tag: "珍",
    hall: BoxHalls.tasks,
    coins: 150,
    aDay: 1,
    goods: [...cards(3), [Currency.point, 600]],
  },
];

/**
 * Kept in a constant because the box descriptions look a coin's name up in its goodstemp table by
 * the hall's coin. A hall paying with a coin that is not defined here would get the word
 * "undefined" in its description.
 */
const goods = defineGoods([
  {
    tid: BoxCoin.seal,
    name: "灵匣印",
    qua: 4,
    desc: "每次召灵可得一枚，集齐后可开启灵匣。",
    jumpid: String(DRAW_JUMP),
    art: goodsIcon("jade-seal", "violet"),
  },
  {
    tid: BoxCoin.mapPiece,
    name: "藏宝残图",
    qua: 4,
    desc: "藏于每日活跃宝箱，拼齐后可前往寻宝。",
    jumpid: String(DailyJump.Tasks),
    art: goodsIcon("treasure-map", "bronze"),
  },
]);

/**
 * The third box shows how the parts meet: tid 33143, icon "3,tag_3", p1 of 1 and a p5 ending in
 * ",80", with frames lskgmbox_3 and lskgmbox_tag_3. A box without a tag, such as the first, has
 * the plain icon "1", and flatMap adds no ribbon frame for it. The frame suffixes and the icon
 * strings both count from 1, while the keys count from index 0.
 */
export default defineContent(goods, {
  config: { VETERAN_BOX_COINS: `${BoxCoin.seal},36|${BoxCoin.mapPiece},12` },
  tables: {
    indulgencegifttemp: rowsBy(
      "tid",
      BOXES.map(({ name, coins, aDay, tag, hall = BoxHalls.draws }, index) => ({
        tid: FIRST_KEY + index,
        mastype: THING_BOX_TYPE,
        sontype: hall.place,
        name,
        icon: tag ? `${index + 1},tag_${index + 1}` : String(index + 1),
        p1: aDay,
        p3: FIRST_KEY + index,
        p5: `${hall.coin},${coins}`,
        desc: `集齐<font color=#41ff28>${coins}</font>枚${goods.tables.goodstemp[hall.coin]?.name}即可开启，每日可开${aDay}次。<br>从以下物品中任选四件放上转盘，四件中选几率均等。`,
      })),
    ),
    previewtemp: Object.fromEntries(
      BOXES.map(({ goods: held }, index) => [
        FIRST_KEY + index,
        formatGoodsList(held.map(([tid, count]) => ({ tid, count }))),
      ]),
    ),
  },
  images: {
    "scenery_treasure.jpg": atResolution(backdrop("dusk", { height: 756, seed: "treasure", dim: 0.55 }), 0.75),
  },
  sheets: {
    lskgmbox: {
      group: [UIConst.LOTTERY_SKGM, "TrMapView", "FFPuppetView"],
      frames: {
        ...Object.fromEntries(
          BOXES.map(({ art, tone }, index) => [
            `lskgmbox_${index + 1}`,
            goodsIcon(art, tone, { size: 112, precious: true }),
          ]),
        ),
        ...Object.fromEntries(
          BOXES.flatMap(({ tag }, index) => (tag ? [[`lskgmbox_tag_${index + 1}`, ribbon(tag, "red", 26)]] : [])),
        ),
        lskgmbox_pointer: wheelPointer,
      },
    },
  },
  texts: {
    lottery31: "最多可选择{}件",
    lottery_box_note_1: "每次召灵得灵匣印一枚，集满即可开匣",
    lottery_box_note_2: "每日活跃宝箱中藏有残图，拼齐即可寻宝",
    lottery_map: "寻宝",
    lottery_box_left: "今日还可开启{}次",
    lottery_box_choice: "已选{}/{}件放上转盘，中选几率均等",
    lottery_box_choose: "请先选择{}件物品",
    lottery_box_done: "今日开启次数已尽",
    lottery_box_open: "开启",
  },
});
