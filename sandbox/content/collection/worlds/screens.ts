/*
 * Supplies the texts, background scenes, number font and small frames for the pages of the worlds.
 * Names and sayings come from the recipes, looked up by the world's type, while the scenes are
 * drawn by calling the functions in worldScenes. The frames come in lit and unlit pairs, one for
 * sword points and one for lamps.
 */
import { WORLD_STEP_FONT, worldArt } from "@/collection/worlds/worldArt";
import { WORLDS } from "@/collection/worlds/worlds";
import { UIConst } from "@/core/ui/UIConst";
import { ComConst } from "@/core/utils/ComConst";
import { SECOND_WAVE_GROUP } from "@/engine/resources/formats";
import { defineContent } from "../../build/defineContent";
import { numberFonts } from "../../widgets/numbers/numberFonts";
import { WORLD_RECIPES } from "./recipes";
import { lamp, swordPoint, worldScenes } from "./worldPictures";

/**
 * Turns a resource name into a file name: a_jpg becomes a.jpg. A name without that ending stays as
 * it is.
 */
const fileOf = (name: string): string => name.replace(/_jpg$/, ".jpg");

export default defineContent({
  texts: {
    ...Object.fromEntries(
      WORLDS.flatMap(({ type, series }) => {
        // A world without a recipe still gets both texts, but empty. The sayings are joined into
        // one string by SPL2, so none may contain that separator.
        const { name, words } = WORLD_RECIPES[type] ?? { name: "", words: [] };
        return [
          [`cts_world_${type}`, name],
          [`collection15_${series}`, words.join(ComConst.SPL2)],
        ];
      }),
    ),
    cts_1: "灵兽",
    cts_14: "战兽",
    cts_world_attrs: "秘境总属性",
    cts_world_skill: "秘境绝技",
    cts_19_1: "秘境加成",
    cts_asleep: "秘境沉睡中，激活后可施展绝技",
    cts_lit: "已激活{}/{}",
    cts_point: "剑诀星位",
    cts_animal: "秘境灵兽",
    cts_suit: "合体",
    cts_condition: "提升条件",
    cts_parts: "全部达到{}级后可提升：<font color={}>{}/{}</font>",
    cts_parts_first: "全部达到{}级后方可提升",
    cts_refine_first: "每炼化十次，秘境提升一阶",
    cts_activate_first: "请先激活秘境",
    cts_7: "技能达到{}级后点亮：<font color={}>{}/{}</font>",
    cts_18: "附加伤害",
    cts_35: "<font color=#f5c65a>{}</font>",
    collection09: "点亮星位需要{}，拥有{}个",
    collection12: "第{}阶可获得：{}",
    collection13: "炼化属性",
    collection14: "炼化",
    collection16: "秘境绝技",
    soul100: "触发几率",
    soul101: "伤害提高",
    soul103: "星级技能",
    public052: "最低伤害",
    attr26: "最高伤害",
  },
  images: Object.fromEntries(
    Object.entries(worldScenes).map(([type, scene]) => [fileOf(worldArt.scenery(Number(type))), scene()]),
  ),
  sheets: {
    ...numberFonts({ [WORLD_STEP_FONT]: { size: 18, symbols: { j: "阶" } } }, SECOND_WAVE_GROUP),
    collectionsec: {
      group: UIConst.COLLECTION_SEC,
      frames: {
        cts_p_1: swordPoint(false),
        cts_p_2: swordPoint(true),
        cts_lamp_on: lamp(true),
        cts_lamp_off: lamp(false),
      },
    },
  },
});
