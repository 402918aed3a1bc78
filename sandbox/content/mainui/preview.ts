/*
 * Sets up the previews of coming functions and the popup that announces an opened one. It defines
 * the switch with its range of chapters, the goods of the function pack, and the texts and
 * pictures, and joins them into one content module.
 */
import { Currency } from "@/core/goods/currencies";
import { DEMON_DISPLAY_SWITCH } from "@/guide/novice/protocol";
import { PREVIEW_SWITCH } from "@/mainui/preview/protocol";
import { lettering } from "../art/recipes/lettering";
import { medallion } from "../art/recipes/medallion";
import { defineContent } from "../build/defineContent";
import { defineFunctions, FUNCTION_PACK_GOODS } from "../core/defineFunctions";
import { SampleGoods } from "../core/goods/sampleGoods";
import { allOf, atChapter } from "../core/privilegeRows";
import { PALACE_CHAPTER } from "../pvp/skyPalace/chapters";

/** After this chapter the daily tasks take the previews' place. */
const LAST_PREVIEW_CHAPTER = PALACE_CHAPTER;

/**
 * `p1` is written after the spread so that it is kept whatever the condition for chapter 1
 * contains; it carries the last chapter of the previews.
 */
const functions = defineFunctions([
  { id: PREVIEW_SWITCH, name: "功能预告", opens: { anyOf: [{ ...allOf(atChapter(1)), p1: LAST_PREVIEW_CHAPTER }] } },
]);

/**
 * The goods text separates entries with `|` and a good from its count with a comma: 20000 gold,
 * then two travel chests. The demon display's text and picture share a key built from its switch,
 * so both follow if the switch changes.
 */
export default defineContent(functions, {
  tables: {
    previewtemp: { [FUNCTION_PACK_GOODS]: `${Currency.gold},20000|${SampleGoods.travelChest},2` },
  },
  texts: {
    openFunc14: "第{}关",
    func_preview_title: "功能预告",
    func_preview_goal: "开启{}",
    func_opened: "已于第{}关开启",
    [`func_open_${DEMON_DISPLAY_SWITCH}`]: "群妖现世，携葫芦前去收妖吧",
    func_open_later: "知道了",
    func_open_go: "前往",
  },
  sheets: {
    func_open: {
      group: "FuncOpenPop",
      frames: {
        func_open_title: lettering("功能开启", { clouds: true }),
        [`func_open_${DEMON_DISPLAY_SWITCH}`]: medallion("covered-jar", "", { size: 120, tone: "violet" }),
      },
    },
  },
});
