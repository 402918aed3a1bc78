/*
 * Provides what the gallery's sample screens refer to: one herb, its preview entry, help text,
 * link names and a market banner. The ids come from the gallery tool's own list, so screens and
 * content agree on them. The herb names two jump ids, and both have a link name in the output
 * table here.
 */
import { banner } from "@sandbox/content/art/recipes/banner";
import { goodsIcon } from "@sandbox/content/art/recipes/goodsIcon";
import { defineContent } from "@sandbox/content/build/defineContent";
import { Currency } from "@/core/goods/currencies";
import {
  SAMPLE_CAVE_JUMP,
  SAMPLE_HELP,
  SAMPLE_HERB,
  SAMPLE_MARKET_JUMP,
  SAMPLE_PREVIEW,
} from "../../../tools/gallery/screens/sampleIds";
import { defineGoods } from "../core/goods/defineGoods";

/**
 * The jump ids are joined with a comma into one string; adding a third also calls for its name in
 * the output table below.
 */
const goods = defineGoods([
  {
    tid: SAMPLE_HERB,
    name: "九叶灵草",
    qua: 4,
    desc: "坐骑最爱的灵草。",
    jumpid: `${SAMPLE_MARKET_JUMP},${SAMPLE_CAVE_JUMP}`,
    art: goodsIcon("emoji:herb"),
  },
]);

/**
 * Spreading the string gives one numeral per day, and the index counts from zero: the first pair
 * is gallery_day_1 with 第一天, the last gallery_day_7.
 */
const days = [..."一二三四五六七"].map((day, index) => [`gallery_day_${index + 1}`, `第${day}天`]);

/** For the gallery's sample screens, which players never see. */
export default defineContent(goods, {
  texts: {
    gallery_mount: "坐骑",
    gallery_growth: "进阶",
    gallery_goals: "目标",
    gallery_bonds: "羁绊",
    gallery_market: "仙市",
    gallery_note: "公告",
    ...Object.fromEntries(days),
  },
  tables: { previewtemp: { [SAMPLE_PREVIEW]: `${Currency.point},60|${SAMPLE_HERB},5` } },
  json: {
    output: { [SAMPLE_MARKET_JUMP]: "仙市购买", [SAMPLE_CAVE_JUMP]: "材料副本" },
    desc: {
      [SAMPLE_HELP]: [
        "1. 消耗<font color=#41ff28>九叶灵草</font>可为坐骑进阶。",
        "2. 每满十星提升一阶，并解锁新的外观，属性永久生效。",
        "3. 灵草可在仙市购买，或在材料副本中获得。",
      ].join("\n"),
    },
  },
  sheets: {
    gallery_market: {
      group: "SampleMarketFrame",
      frames: { gallery_market: banner("云中仙市", "emoji:herb", "jade", { subtitle: "奇珍异草，应有尽有" }) },
    },
  },
});
