/*
 * Supplies the words, badges, emblems and glows with which god force is shown. Two tables feed it:
 * SOURCE_NAMES labels the sources by type number, and TIPS describes six tips whose numbers come
 * from their position. The export spreads both into text keys, draws an emblem for each tip, and
 * adds the number font, the badge frames and the four animated effects under the names that the
 * god force code defines.
 */
import { GOD_FORCE_FONT, GodForceEffect, godForceArt } from "@/advance/godforce/godForceArt";
import { shades, type Tone } from "../art/color";
import { animateSquare, swell } from "../art/effects/animate";
import { aura } from "../art/effects/aura";
import { halo } from "../art/gradients";
import { type Picture, picture, resized } from "../art/picture";
import { lettering, raisedText } from "../art/recipes/lettering";
import { skillIcon } from "../art/recipes/skillIcon";
import { circle } from "../art/svg";
import { defineContent } from "../build/defineContent";
import { effectSheets } from "../widgets/effects/effectSheets";
import { sheen } from "../widgets/effects/lights";
import { band } from "../widgets/effects/ornaments";
import { numberFonts } from "../widgets/numbers/numberFonts";
import type { Named } from "./shared/CardSystemRecipe";

/**
 * The number becomes the end of a text key, so 176 yields godforce_176. These keys are spread
 * after godforce_1 and godforce_2, so a source numbered 1 or 2 would overwrite those texts.
 */
const SOURCE_NAMES = {
  340: "转生神力",
  149: "式神",
  159: "神兵",
  153: "仙翼",
  156: "时装",
  170: "坐骑",
  336: "神剑",
  236: "仙童",
  310: "幻神",
  240: "仙童兵器",
  241: "仙童羽翼",
  360: "式神宝物",
  176: "灵火",
  385: "秘术",
  378: "面具",
  386: "传世神兵",
  392: "九仙剑",
};

/** By their type, from 1: the four weaknesses, and the two outcomes of comparing god force. */
const TIPS: readonly (Named & { desc?: string })[] = [
  { name: "弱点：畏火", art: ["flame", "red"], desc: "此首领生性阴寒，最惧烈火：所受火焰伤害提高四成。" },
  { name: "弱点：畏冰", art: ["snowflake-1", "blue"], desc: "此首领性如烈火，最惧寒冰：所受寒冰伤害提高四成。" },
  { name: "弱点：畏雷", art: ["lightning-helix", "violet"], desc: "此首领一身邪祟，最惧天雷：所受雷电伤害提高四成。" },
  { name: "弱点：畏毒", art: ["gourd", "green"], desc: "此首领血肉凡躯，最惧剧毒：所受剧毒伤害提高四成。" },
  { name: "神力充盈", art: ["sun", "gold"] },
  { name: "神力不足", art: ["eclipse", "red"] },
];

/**
 * The word stands at 40 on the gold band and at 160 on the red one, equally far from opposite ends
 * of the 200 wide band, so the two badges mirror each other.
 */
function badge(tone: "gold" | "red", wordX: number): Picture {
  return picture(200, 48, () => [band(200, 48, tone).body, raisedText("神力", wordX, 24, tone, { size: 24 })]);
}

/** Without rays, which would run through the word that stands on it. */
function breath(tone: Tone): Picture[] {
  // The halo's strength is 0.3 when swell gives 0 and 0.6 when it gives 1, so the glow dims
  // without going out.
  return animateSquare(56, 10, (time) => [
    circle(0, 0, 49, { fill: halo(shades(tone).base, 0.3 + 0.3 * swell(time)) }),
  ]);
}

/**
 * Position decides the type: the first weakness is 1 and the last outcome 6. A tip inserted in the
 * middle would renumber the texts and emblems of those behind it, so new ones belong at the end.
 */
const tips = TIPS.map((tip, index) => ({ ...tip, type: index + 1 }));

/**
 * Tips without a desc get a title but no description key: types 5 and 6 yield foible_title5 and
 * foible_title6, while foible5 and foible6 are left out by the empty array in flatMap.
 */
export default defineContent({
  texts: {
    godforce_title: "神力",
    godforce_about:
      "神力来自各类外观的星级、觉醒与羁绊，可直接提升战力，也会化作攻击。首领也有神力时，血条旁的标记会与你的神力相比。",
    godforce_mine: "我的总神力",
    godforce_1: "神力详情",
    godforce_2: "神力 <font color=#f5c65a>{}</font>　战力 <font color=#41ff28>+{}</font>",
    ...Object.fromEntries(Object.entries(SOURCE_NAMES).map(([type, name]) => [`godforce_${type}`, name])),
    ...Object.fromEntries(tips.map(({ type, name }) => [`foible_title${type}`, name])),
    ...Object.fromEntries(tips.flatMap(({ type, desc }) => (desc ? [[`foible${type}`, desc]] : []))),
  },
  sheets: {
    ...numberFonts({ [GOD_FORCE_FONT]: { size: 22, tone: "violet" } }),
    core: {
      frames: {
        core_god_mark: lettering("神力", { size: 22, tone: "violet" }),
        core_god1: badge("gold", 40),
        core_god2: badge("red", 160),
        core_god_sweep: resized(lettering("神力碾压", { size: 44, clouds: true }), 280, 76),
      },
    },
  },
  files: Object.fromEntries(tips.map(({ type, art }) => [godForceArt.tipEmblem(type), skillIcon(...art, 110)])),
  animations: effectSheets({
    [GodForceEffect.Value]: breath("violet"),
    [GodForceEffect.Bright]: breath("gold"),
    [GodForceEffect.Badge]: aura("gold", { size: 160 }),
    [GodForceEffect.Scan]: sheen(120, 32),
  }),
});
