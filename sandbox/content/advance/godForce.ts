import { GOD_FORCE_FONT, GodForceEffect, godForceArt } from "@/advance/godforce/godForceArt";
import { aura } from "../art/effects/aura";
import { type Picture, picture } from "../art/picture";
import { lettering, raisedText } from "../art/recipes/lettering";
import { skillIcon } from "../art/recipes/skillIcon";
import { defineContent } from "../build/defineContent";
import { effectSheets } from "../widgets/effects/effectSheets";
import { sheen } from "../widgets/effects/lights";
import { band } from "../widgets/effects/ornaments";
import { numberFonts } from "../widgets/numbers/numberFonts";
import type { Named } from "./shared/CardSystemRecipe";

const SOURCE_NAMES = {
  340: "神饰",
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
  { name: "弱点", art: ["cracked-shield", "orange"], desc: "此首领护甲脆弱，受到的普通攻击伤害提高。" },
  { name: "弱点", art: ["magic-swirl", "violet"], desc: "此首领不耐法术，受到的技能伤害提高。" },
  { name: "弱点", art: ["oni", "jade"], desc: "此首领畏惧式神，受到的式神伤害提高。" },
  { name: "弱点", art: ["winged-sword", "cyan"], desc: "此首领难挡灵宝，受到的法宝伤害提高。" },
  { name: "神力充盈", art: ["sun", "gold"] },
  { name: "神力不足", art: ["eclipse", "red"] },
];

function badge(tone: "gold" | "red", wordX: number): Picture {
  return picture(200, 48, band(200, 48, tone).body, raisedText("神力", wordX, 32, tone, { size: 24, anchor: "middle" }));
}

const tips = TIPS.map((tip, index) => ({ ...tip, type: index + 1 }));

export default defineContent({
  texts: {
    godforce_title: "神力",
    godforce_about: "神力来自各类外观的星级，可直接提升战力。神力低于首领的要求时，对其造成的伤害将被压制。",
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
      },
    },
  },
  files: Object.fromEntries(tips.map(({ type, art }) => [godForceArt.tipEmblem(type), skillIcon(...art, 110)])),
  animations: effectSheets({
    [GodForceEffect.Value]: aura("violet", { size: 72 }),
    [GodForceEffect.Bright]: aura("gold", { size: 72 }),
    [GodForceEffect.Badge]: aura("gold", { size: 160 }),
    [GodForceEffect.Scan]: sheen(120, 32),
  }),
});
