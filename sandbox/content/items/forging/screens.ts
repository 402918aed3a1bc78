/*
 * Assembles what the forging screens show: when each page opens, the badges of the stone levels,
 * the lettering of the parts, an animated arrow and the texts. Much of it is derived from lists
 * kept elsewhere, `PART_NAMES` for the lettering and `STONE_NAMES` for the number of badges, so
 * those grow with their lists. The ids and pictures come from the neighbouring forging modules.
 */
import { IconManager } from "@/core/resources/IconManager";
import { UIConst } from "@/core/ui/UIConst";
import { ForgingEffect } from "@/items/forging/forgingArt";
import { ForgingSwitch } from "@/items/forging/protocol";
import { colors } from "@/widgets/theme/tokens";
import type { Tone } from "../../art/color";
import { animateSquare, swell } from "../../art/effects/animate";
import { ringBurst } from "../../art/effects/ringBurst";
import { badge, textBadge } from "../../art/recipes/badge";
import { lettering } from "../../art/recipes/lettering";
import { medallion } from "../../art/recipes/medallion";
import { path, times } from "../../art/svg";
import { defineContent } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { atChapter } from "../../core/privilegeRows";
import { effectSheets } from "../../widgets/effects/effectSheets";
import { PART_NAMES } from "../equipmentIcons";
import { ForgingGoods } from "./goods";
import { anvil, hall } from "./pictures";
import { STONE_NAMES } from "./tables";

/**
 * The three pages open one after another, at chapters 4, 11 and 13. The reward is written as goods
 * id and count, parted by a comma.
 */
const functions = defineFunctions([
  {
    id: ForgingSwitch.Strengthen,
    name: "锻造",
    opens: atChapter(4),
    preview: {
      desc: "强化装备部位，换装也不会失去",
      art: medallion("anvil-impact", "", { size: 120 }),
      reward: `${ForgingGoods.whetstone},20`,
    },
  },
  { id: ForgingSwitch.Gems, name: "宝石", opens: atChapter(11) },
  { id: ForgingSwitch.Stones, name: "装备进化", opens: atChapter(13) },
]);

/**
 * Two levels share a tone, so five tones cover ten levels.
 */
const LEVEL_TONES: Tone[] = ["green", "blue", "violet", "orange", "red"];
/**
 * Badges count from 1. With eleven names the last index is 10, which asks for a sixth tone; the
 * fallback makes that badge red, like those of levels 9 and 10.
 */
const levelBadges = times(STONE_NAMES.length, (index) => [
  IconManager.getForging(index + 1),
  textBadge(String(index + 1), LEVEL_TONES[Math.floor(index / 2)] ?? "red"),
]);
/**
 * Numbered from 1 in the order of `PART_NAMES`, so reordering the parts moves the lettering to
 * other frames.
 */
const partNames = PART_NAMES.map((name, index) => [
  `forging_${index + 1}`,
  lettering(name, { size: 28, clouds: true }),
]);

/** Chevrons that drift upwards. */
const arrow = animateSquare(44, 10, (time) =>
  times(2, (index) => {
    // Each chevron covers half of the way. As `time` goes from 0 to 1, the first moves from 0 to
    // 0.5 and the second from 0.5 to 1. Where the first ends the second begins, so the loop
    // repeats without a jump in the middle.
    const progress = (time + index) / 2;
    const stroke = {
      stroke: colors.textGold,
      "stroke-width": 16,
      "stroke-linecap": "round",
      "stroke-linejoin": "round",
    };
    // The climb takes the ends of a chevron from y 42 to y -14, passing 14 halfway. `swell` sets
    // the opacity from the same progress, so the wrap from top to bottom goes unnoticed only if it
    // is faint at both ends.
    return path(`M-30 ${42 - 56 * progress}l30 -26l30 26`, { ...stroke, fill: "none", opacity: swell(progress) });
  }),
);

/**
 * The suffixes 0, 1 and 2 stand for strengthening, gems and evolution, both in the `forging_top_`
 * frames and in the `store_master_` texts, so they have to keep one order. The names of the holes,
 * `store_hole_1` to `store_hole_5`, echo the gem kinds in `goods.ts` and change along with them.
 * In the texts `{}` marks a value to be filled in, so its number and order matter.
 */
export default defineContent(functions, {
  files: Object.fromEntries(levelBadges),
  sheets: {
    forging: {
      group: UIConst.FORGING,
      frames: {
        ...Object.fromEntries(partNames),
        forging_hall: hall,
        forging_anvil: anvil,
        forging_top_0: badge("hammer-drop", "orange", { size: 84 }),
        forging_top_1: badge("cut-diamond", "blue", { size: 84 }),
        forging_top_2: badge("crystal-growth", "violet", { size: 84 }),
      },
    },
  },
  animations: effectSheets({ [ForgingEffect.arrow]: arrow, [ForgingEffect.cell]: ringBurst("gold", { size: 128 }) }),
  texts: {
    store001: "强化",
    store002: "全部强化",
    store010_1: "一键镶嵌",
    store013: "一键合成",
    store018: "获取宝石",
    store122_1: "超{}阶·{}",
    store130: "已达最高等级",
    store158: "贵族专属孔位，未镶嵌",
    store159: "<font color='{}'>{}</font>",
    store161: "进化",
    store162: "{}阶·{}",
    store165: "<font color='{}'>{}级{}</font>",
    store169: "{}级{}：达标部位 <font color='{}'>{}/{}</font>",
    store170: "{}级{}（{}/{}）",
    store171: "{}级{}：全部达标 <font color='{}'>{}/{}</font>",
    skill020: "大师{}级",
    skilldesc104: "+{}",
    tendons01: "{}级",
    tendons05: "已满级",
    role7: "未镶嵌",
    store_gems: "宝石",
    store_next_grade: "强化 +{} → <font color='#41ff28'>+{}</font>",
    store_top_grade: "强化 +{}（已满级）",
    store_gem_rule: "点击已镶嵌的宝石，可单独合成或卸下",
    store_hole_1: "赤炎孔",
    store_hole_2: "碧灵孔",
    store_hole_3: "玄水孔",
    store_hole_4: "流金孔",
    store_hole_5: "紫霄孔",
    store_hole_vip: "VIP{}开启",
    store_no_merge: "没有可合成的宝石：请先镶嵌，再以同类宝石合成",
    store_merge: "合成",
    store_remove: "卸下",
    store_master_0: "强化大师",
    store_master_1: "宝石大师",
    store_master_2: "进化大师",
    store_master_need_0: "全部部位强化到 +{}",
    store_master_need_1: "镶嵌宝石总等级达到 {}",
    store_master_need_2: "全部部位进化到 {}阶",
    store_next_master: "{}级 → <font color='#41ff28'>{}级</font>",
    store_master_up: "晋升",
    store_master_short: "尚未达到晋升条件",
  },
});
