/*
 * Puts together what the suit pages show and when they open: function entries, icons, titles, tool
 * buttons, glowing beams, champion figures and texts. The opening chapters come from the shared
 * chapter table and the figures from their own module, while the small art is drawn here.
 * Everything is merged over the function entries into one content definition.
 */
import type { Tone } from "@sandbox/content/art/color";
import { beam } from "@sandbox/content/art/effects/beam";
import { emblem, type Subject } from "@sandbox/content/art/icon";
import { picture } from "@sandbox/content/art/picture";
import { pageTitle } from "@sandbox/content/art/recipes/lettering";
import { medallion } from "@sandbox/content/art/recipes/medallion";
import { defineContent } from "@sandbox/content/build/defineContent";
import { defineFunctions } from "@sandbox/content/core/defineFunctions";
import { atChapter } from "@sandbox/content/core/privilegeRows";
import { effectSheets } from "@sandbox/content/widgets/effects/effectSheets";
import { UIConst } from "@/core/ui/UIConst";
import { Line } from "@/role/suits/luohou/lines";
import { SuitSwitch } from "@/role/suits/protocol";
import { BEAM_HEIGHT, fetterIcon, SuitEffect, skillIcon } from "@/role/suits/suitArt";
import { suitChapter } from "./chapters";
import { suitFigures } from "./figures";

/**
 * The chapter table also sets the level at which a suit's goods start to fall, so page and drops
 * move together. A switch missing from that table would open at chapter 1.
 */
const functions = defineFunctions(
  [
    { id: SuitSwitch.Luohou, name: "罗睺套装" },
    { id: SuitSwitch.God, name: "天神套装" },
    { id: SuitSwitch.Jidu, name: "计都套装" },
    { id: SuitSwitch.Qisha, name: "七杀套装" },
    { id: SuitSwitch.Pojun, name: "破军套装" },
    { id: SuitSwitch.Harmony, name: "鸿蒙套装" },
  ].map((suit) => ({ ...suit, opens: atChapter(suitChapter(suit.id)) })),
);

/**
 * The tones repeat those given to the pieces and materials of the lines, which are set elsewhere;
 * a new colour has to be changed in both places.
 */
const LINE_EMBLEMS: [line: Line, skill: Subject, tone: Tone][] = [
  [Line.Luohou, "eclipse-flare", "violet"],
  [Line.Jidu, "moon", "blue"],
  [Line.Harmony, "yin-yang", "jade"],
];

/**
 * Pairs of name and picture, ready for Object.fromEntries. These become files of their own,
 * whereas the resonance icons below are frames of the godsuit sheet.
 */
const skillIcons = LINE_EMBLEMS.map(([line, skill, tone]) => [skillIcon(line), medallion(skill, "", { tone })]);
/**
 * The emblem is the same for all lines, so only the tone tells them apart.
 */
const fetterIcons = LINE_EMBLEMS.map(([line, , tone]) => [fetterIcon(line), medallion("linked-rings", "", { tone })]);

/**
 * The emblem sits at the middle of a square of 42, and its size of 38 leaves a narrow rim.
 */
const tool = (subject: Subject) => picture(42, 42, () => emblem(subject, 21, 21, 38));
/**
 * The height is the constant that the client's suit art module exports, so a change there reaches
 * the drawn beam as well.
 */
const beamOf = (tone: Tone) => beam(tone, { width: 140, height: BEAM_HEIGHT, frames: 6 });

/**
 * The harmony group also names godsuit_json, because its own sheet holds nothing but a title and
 * the shared buttons and resonance icons lie in the godsuit sheet. In the texts, the slots {}
 * carry no numbers, so their order matters: godsuit27 takes the count of pieces, then a colour,
 * then the two numbers of the progress. Moving a slot means changing the order in which its caller
 * passes values.
 */
export default defineContent(functions, {
  files: Object.fromEntries(skillIcons),
  sheets: {
    godsuit: {
      group: UIConst.GOD_SUIT,
      frames: {
        ...Object.fromEntries(fetterIcons),
        godsuit_title: pageTitle("天神套装"),
        godsuit_title2: pageTitle("破军套装"),
        godsuit_title3: pageTitle("七杀套装"),
        godsuit_title4: pageTitle("计都套装"),
        godsuit_title5: pageTitle("罗睺套装"),
        attrs: tool("scroll-unfurled"),
        resolve: tool("hammer-break"),
        compose: tool("anvil-impact"),
        gift: tool("present"),
        harmony: tool("yin-yang"),
      },
    },
    hmequip: { group: UIConst.HARMONYEQUIP, frames: { hme_title: pageTitle("鸿蒙套装") } },
  },
  groups: { [UIConst.HARMONYEQUIP]: ["godsuit_json"] },
  animations: {
    ...suitFigures,
    ...effectSheets({
      [SuitEffect.SHENZHUANG_XIANTIAO1]: beamOf("gold"),
      [SuitEffect.SHENZHUANG_XIANTIAO2]: beamOf("violet"),
    }),
  },
  texts: {
    fashion28: "提升成功",
    public090: "{}阶",
    revelry09: "条件不足",
    soul54: "穿戴成功",
    soul110: "分解",
    store105: "已达最高阶",
    suit10: "套装属性",
    godsuit1: "穿戴",
    godsuit16: "铸魂",
    godsuit17: "属性总览",
    godsuit24: "淬炼",
    godsuit27: "集齐{}件 <font color='{}'>({}/{})</font>",
    godsuit28: "全套升至{}阶 <font color='{}'>({}/{})</font>",
    godsuit38: "一键铸魂",
    godsuit44_1: "通关套装试炼第{}章第{}层后开启",
    godsuit45: "{}章{}层",
    godsuit46: "已达最高阶",
    godsuit59: "一键铸魂",
    godsuit60: "一键铸魂",
    godsuit69: "所有部位均已满级",
    godsuit70: "一键穿戴",
    godsuit71: "全身穿戴{}阶部件可进阶 <font color='{}'>({}/{})</font>",
    godsuit72: "全身穿戴{}阶部件可激活 <font color='{}'>({}/{})</font>",
    godsuit78: "{}阶{}套装 <font color='#ff2d2d'>({}/{})</font>",
    godsuit79: "{}阶{}套装（已集齐）",
    godsuit82: "强化属性",
    godsuit87: "{}阶 {}",
    godsuit89: "{}·{}阶预览",
    godsuit_god: "天神",
    godsuit_qisha: "七杀",
    godsuit_pojun: "破军",
    godsuit_activate: "激活",
    godsuit_attrs: "属性",
    godsuit_target: "礼包",
    godsuit_step_rule: "同一侧的五个部位全部进阶，套装效果随之提升",
    godsuit_cast_rule: "点击部位激活铸魂，激活后方可一键提升",
    godsuit_quench_all: "一键淬炼",
    godsuit_next_grade: "{}阶 → <font color='#41ff28'>{}阶</font>",
    godsuit_top_grade: "{}阶（已满）",
    godsuit_wear_first: "请先穿戴该部位",
    godsuit_part_locked: "该部位尚未开启",
    godsuit_no_better: "没有更好的部件可以穿戴",
    godsuit_skill: "{}·{}阶",
    godsuit_inactive: "{}（未激活）",
    godsuit_fetter: "共鸣",
    godsuit_fetter_goal: "全身强化到 +{} 可提升共鸣 <font color='{}'>({}/{})</font>",
    godsuit_fetter_short: "尚未达到共鸣条件",
    godsuit_resolve_all: "一键分解",
    godsuit_resolve_rule: "比身上更好的部件，每个部位会保留一件",
    godsuit_resolve_ask: "这些部件也可用于合成，确定全部分解吗？",
  },
});
