/*
 * Builds the content of the inherited system: one set of six jade slips, the function that opens
 * it, and its guide, tab icons and labels. The set must be built first, because the function's
 * preview reads its reward from the goods rows that setContent returns. The export then merges
 * both with the remaining tables and texts.
 */
import { inheritedSystem } from "@/advance/inherited/inheritedSystem";
import { INHERITED_JUMP, INHERITED_SWITCH, INHERITED_TAB } from "@/advance/inherited/protocol";
import { formatGoodsList } from "@/core/goods/goodsList";
import { GuideId } from "@/core/guide/GuideId";
import { chengFoTabIcon } from "@/guide/chengfo/tabIcon";
import { jadeSlip } from "../art/keepsakes";
import { medallion } from "../art/recipes/medallion";
import { tabIcons } from "../art/recipes/tabIcons";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { atChapter } from "../core/privilegeRows";
import { guideList } from "../guide/guideList";
import { setContent } from "./shared/setContent";

/**
 * Shared by the set, the function and the guide, so that they move together.
 */
const CHAPTER = 57;

/**
 * The last threshold, 10, equals topStar, so raise them together if the final step is to stay at
 * full stars. A slip's tone is written twice, for the drawing and for the icon around it.
 */
const content = setContent(inheritedSystem, {
  use: "研读后，对应的传承更进一层。",
  fromChapter: CHAPTER,
  topStar: 10,
  thresholds: [1, 3, 5, 8, 10],
  strength: 80,
  jump: INHERITED_JUMP,
  sets: [
    {
      name: "万法归宗",
      art: ["enlightenment", "gold"],
      pieces: [
        { name: "剑道玉简", art: [jadeSlip("sword-altar", "cyan"), "cyan"] },
        { name: "丹道玉简", art: [jadeSlip("cauldron", "orange"), "orange"] },
        { name: "符道玉简", art: [jadeSlip("rune-stone", "orange"), "orange"] },
        { name: "阵道玉简", art: [jadeSlip("yin-yang", "blue"), "blue"] },
        { name: "器道玉简", art: [jadeSlip("anvil", "red"), "red"] },
        { name: "心道玉简", art: [jadeSlip("meditation", "jade"), "jade"] },
      ],
    },
  ],
});
/**
 * Object keys are strings, hence Number. Spreading a missing goods table gives an empty object,
 * and so an empty reward instead of an error.
 */
const slips = Object.keys({ ...content.tables?.goodstemp }).map((tid) => ({ tid: Number(tid), count: 1 }));
const functions = defineFunctions([
  {
    id: INHERITED_SWITCH,
    name: "传承",
    opens: atChapter(CHAPTER),
    preview: { desc: "先贤遗泽，薪火相传", reward: formatGoodsList(slips), art: medallion("tied-scroll", "") },
  },
]);

/**
 * The guide sits one chapter after the opening: 57 + 1 = 58.
 */
export default defineContent(content, functions, {
  tables: {
    chapter_guide: guideList({ [CHAPTER + 1]: { gid: GuideId.Inherited } }),
  },
  files: Object.fromEntries(tabIcons(chengFoTabIcon, INHERITED_TAB, "tied-scroll", "orange")),
  json: { output: { [INHERITED_JUMP]: "先贤传承" } },
  texts: { inherited_tab: "传承", inherited_part: "传承玉简", inherited_attrs: "传承属性" },
});
