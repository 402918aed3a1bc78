/*
 * Builds the content of the liqi system from three sets of vessels, which setContent turns into
 * rows. The function that opens the system is defined beside it, and the export merges both with
 * the output label and the texts.
 */
import { liqiSystem } from "@/advance/liqi/liqiSystem";
import { LIQI_JUMP, LIQI_SWITCH } from "@/advance/liqi/protocol";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { atChapter } from "../core/privilegeRows";
import { setContent } from "./shared/setContent";

/**
 * Used for the set and for the function's opening; a separate number in either place could let
 * them drift apart.
 */
const CHAPTER = 63;

/**
 * Sets may differ in size: the first has three pieces, the other two have four, eleven together.
 * No thresholds are given here, unlike in the inherited set.
 */
const content = setContent(liqiSystem, {
  use: "用于点亮、提升礼器。",
  fromChapter: CHAPTER,
  topStar: 10,
  strength: 50,
  jump: LIQI_JUMP,
  sets: [
    {
      name: "祭天礼器",
      art: ["star-lord", "gold"],
      pieces: [
        { name: "苍璧", art: ["jade-disc", "cyan"] },
        { name: "青铜鼎", art: ["cauldron", "bronze"] },
        { name: "云雷爵", art: ["wine-cup", "gold"] },
      ],
    },
    {
      name: "镇海礼器",
      art: ["big-wave", "blue"],
      pieces: [
        { name: "玄圭", art: ["jade-tablet", "blue"] },
        { name: "编钟", art: ["bronze-bell", "blue"] },
        { name: "龙纹尊", art: ["jade-vase", "blue"] },
        { name: "潮音磬", art: ["gong", "blue"] },
      ],
    },
    {
      name: "封山礼器",
      art: ["mountains", "violet"],
      pieces: [
        { name: "赤璋", art: ["broken-tablet", "violet"] },
        { name: "兽面钺", art: ["battle-axe", "violet"] },
        { name: "琥珀印", art: ["jade-seal", "orange"] },
        { name: "岳灵鼓", art: ["drum", "violet"] },
      ],
    },
  ],
});
/**
 * Without a preview, unlike the inherited function.
 */
const functions = defineFunctions([{ id: LIQI_SWITCH, name: "礼器", opens: atChapter(CHAPTER) }]);

export default defineContent(content, functions, {
  json: { output: { [LIQI_JUMP]: "山海礼器" } },
  texts: { liqi_tab: "礼器", liqi_part: "礼器", liqi_attrs: "礼器属性" },
});
