/*
 * Opens the raising of companions' stars at the chapter set in SkgmChapter and supplies its tab
 * name, texts and story icon. The icon goes into the sheet named shikigami, under the same group
 * as the slots' pictures, so its frame name must not clash with theirs.
 */
import { UIConst } from "@/core/ui/UIConst";
import { ShikigamiJump, ShikigamiSwitch } from "@/shikigami/model/protocol";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { atChapter } from "../core/privilegeRows";
import { SkgmChapter } from "./supplies";

const functions = defineFunctions([
  { id: ShikigamiSwitch.Stars, name: "式神升星", opens: atChapter(SkgmChapter.Stars) },
]);

export default defineContent(functions, {
  sheets: {
    shikigami: {
      group: UIConst.SHIKIGAMI,
      frames: { skgm_story: goodsIcon("open-book", "gold") },
    },
  },
  json: { output: { [ShikigamiJump.Stars]: "式神升星" } },
  texts: {
    skgm_tab_stars: "升星",
    skgm_use: "上阵",
    skgm_story: "故事",
    skgm_magic: "秘术",
    shikigami132: "该式神已满星",
    upg_149: "式神",
  },
});
