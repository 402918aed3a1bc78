/*
 * Draws the pictures of the divine expedition and supplies its sceneries, sheet frames,
 * description and texts. Three helpers each return a finished picture: a gate for an area, a tile
 * for a stage of the road and the isle for battles. The export files the gates under the paths
 * that divineArt gives and the rest under frame names, so a screen finds a picture only by the
 * same path or name. Shapes are painted in list order, later ones over earlier ones, so reordering
 * a list changes what is hidden.
 */
import { Sex } from "@/core/utils/StringConst";
import { divineArt } from "@/warband/divine/divineArt";
import { alpha, shades, type Tone, WHITE } from "../../art/color";
import { palace } from "../../art/emblems";
import { halo, metal, vertical } from "../../art/gradients";
import { emblem, type Subject } from "../../art/icon";
import { luckyCloud } from "../../art/ornaments";
import { type Picture, picture, place } from "../../art/picture";
import { backdrop, type Mood } from "../../art/recipes/backdrop";
import { medallion } from "../../art/recipes/medallion";
import { pageScenery } from "../../art/recipes/pageScenery";
import { circle, clipped, ellipse, path, rect } from "../../art/svg";
import { defineContent } from "../../build/defineContent";
import { ATHENA_OUTFIT } from "../../pve/godsPlane/goddesses";
import { dollPortrait } from "../../world/doll/pictures";

/**
 * Land, clip and frame all follow this size, but the sign and its glow stay at a height of 48, so
 * a taller gate needs that number moved too.
 */
const GATE = { width: 150, height: 92 } as const;

/** An area as it looks from afar, under its sign. */
const gate = (mood: Mood, sign: Subject): Picture => {
  // The mood serves as the seed as well, which ties the landscape to the mood instead of to the
  // order of calls. The land is cut to a rounded rectangle two units inside the picture. The gold
  // frame follows the same outline and comes last, so its stroke of 3 covers the cut edge and
  // still fits within the margin.
  const land = backdrop(mood, { ...GATE, seed: mood, pagoda: false, orb: false, dim: 0.2 });
  return picture(GATE.width, GATE.height, () => [
    clipped(rect(2, 2, GATE.width - 4, GATE.height - 4, { rx: 8 }), place(land, GATE.width / 2, GATE.height / 2)),
    circle(GATE.width / 2, 48, 38, { fill: halo(0xffe6b0, 0.55) }),
    emblem(sign, GATE.width / 2, 48, 48),
    rect(2, 2, GATE.width - 4, GATE.height - 4, { rx: 8, fill: "none", stroke: metal("gold"), strokeWidth: 3 }),
  ]);
};

/** A floating slab of stone, lit by what can be done there. */
const tile = (tone: Tone): Picture => {
  // One tone gives all three shades. The dark ellipse has the size of the upper one but lies 6
  // lower, and the strip left showing below reads as the thickness of the slab. Its lowest point
  // is 30 + 20 = 50, just inside the height of 52.
  const { light, base, dark } = shades(tone);
  return picture(130, 52, () => [
    ellipse(65, 30, 62, 20, { fill: dark }),
    ellipse(65, 24, 62, 20, { fill: base, stroke: light, strokeWidth: 2 }),
    ellipse(65, 24, 44, 13, { fill: "none", stroke: light, strokeWidth: 1.5, strokeDasharray: "10 6" }),
  ]);
};

/** An isle in the sky, on which a side of a battle stands. */
const battleground = (): Picture => {
  // Both clouds share the fill and the faint outline, and differ only in place and span.
  const cloud = (x: number, y: number, span: number) =>
    luckyCloud(x, y, span, vertical(alpha(WHITE, 0.95), alpha(0xd8ccf0, 0.9)), alpha(WHITE, 0.5));
  // The rock comes first, as the ground has to cover its flat top at y 90. The dark ellipse
  // reaches down to 162 and the pale one to 148, which leaves a rim of 14 at the front. The clouds
  // come last and lie over rock and rim.
  return picture(360, 260, () => [
    path("M14 90L64 168L110 160L176 250L240 172L296 176L346 90Z", { fill: vertical(0x5c567c, 0x241f3e) }),
    path("M64 168L110 160L176 250L148 140Z", { fill: 0x14102a, opacity: 0.4 }),
    ellipse(180, 88, 170, 74, { fill: 0x38335a }),
    ellipse(180, 76, 170, 72, { fill: vertical(0xb8b0d2, 0x7d759c), stroke: 0xdcd4f2, strokeWidth: 2 }),
    ellipse(180, 76, 128, 50, { fill: "none", stroke: alpha(WHITE, 0.4), strokeWidth: 2, strokeDasharray: "16 10" }),
    cloud(52, 150, -84),
    cloud(300, 156, 92),
  ]);
};

/**
 * Each area needs a scenery and a gate of the same number; here the two also share a mood, such as
 * dusk for area 1. A {} is a gap for a value, so a text must keep as many gaps, in the same order,
 * as its screen fills. The names under dexp_49_ take their number from their place in the list, 1
 * for fire to 6 for light, so inserting one renumbers those after it. The five challenges a day in
 * the description are plain text and follow no setting.
 */
export default defineContent({
  images: pageScenery({
    divine_1: ["dusk", 0.35],
    divine_2: ["frost", 0.3],
    divine_3: ["inferno", 0.35],
  }),
  files: {
    [divineArt.gate(1)]: gate("dusk", "star-swirl"),
    [divineArt.gate(2)]: gate("frost", palace),
    [divineArt.gate(3)]: gate("inferno", "flame"),
    [divineArt.goddess(1)]: dollPortrait(Sex.GIRL, ATHENA_OUTFIT),
  },
  sheets: {
    divine: {
      group: "DivineExpeditionFrame",
      frames: {
        divine_tile_pass: tile("gold"),
        divine_tile_cur: tile("jade"),
        divine_tile_nopass: tile("ink"),
        divine_battleground: battleground(),
        divine_awards: medallion("chest", "", { tone: "gold" }),
        divine_legion: medallion("swords-emblem", "", { tone: "jade" }),
        divine_ore: medallion("ore", "", { tone: "blue" }),
      },
    },
  },
  json: {
    desc: {
      DIVINE_EXPEDITION: [
        "战队全员共同远征神域，任一队员击败首领，都会为全队打开前路。",
        "首领的气血由全队共同消磨，伤势不会恢复。击败首领后，每位队员都可领取一份战利品。",
        "每日可挑战5次。以首领所惧属性的式神出战，冲锋更有威力。",
        "远征随赛季重新开始，未领取的战利品会以邮件送达。",
      ].join("\n"),
    },
  },
  texts: {
    dexp_rank: "神域榜",
    dexp_progress: "远征进度",
    dexp_progress_at: "{} {}%",
    dexp_not_set_out: "尚未出征",
    dexp_no_place: "击败首领、通过一关后即可上榜",
    dexp_percent: "{}%",
    dexp_place: "{}第{}层 第{}关　{}",
    dexp_passed: "已通过",
    dexp_all_passed: "战队已踏平此地",
    dexp_area_locked: "通过前一片神域后开启",
    dexp_challenges: "今日剩余挑战次数：{}",
    dexp_weak: "惧怕",
    dexp_force: "神力",
    dexp_force_of: "神力{}",
    dexp_skill: "远征技",
    dexp_skill_text: "<font color='#ffe27a'>{}</font>　{}",
    dexp_fighter: "出战者",
    dexp_skip: "跳过",
    dexp_won: "首领陨落",
    dexp_won_text: "前路已开，每位队员都可领取战利品",
    dexp_over: "战斗结束",
    dexp_over_text: "首领尚余{}%气血，伤势不会恢复",
    dexp_27: "<font color='#ffe27a'>{}</font>击败了{}",
    dexp_29: "<font color='#ffe27a'>{}</font>对{}造成{}伤害，累计{}",
    dexp_blow: "<font color='#ffe27a'>{}</font>造成{}伤害，累计{}",
    dexp_36_1: "天女",
    dexp_36_2: "幻神",
    dexp_36_3: "式神",
    dexp_42_310: "小妖休走，看招！",
    dexp_50: "矿脉",
    divineExp1: "进入神域",
    divineExp5: "第{}层",
    divineExp15_1: "自下而上逐关前行，通过顶关便为全队打开前路",
    divineExp20: "战队尚未走到这里",
    divineExp21: "式神正在别处采矿",
    dexp_map: "神域",
    dexp_next_floor: "下一层",
    dexp_25: "派遣",
    dexp_32: "本层进度 {}%",
    dexp_33: "战绩",
    dexp_30_1: "{}分钟前",
    dexp_30_2: "{}小时前",
    dexp_30_3: "{}天前",
    dexp_30_4: "刚刚",
    dexp_48_1: "需{}名{}以上品质的式神",
    dexp_48_2: "需{}名{}系式神",
    dexp_48_3: "需{}名{}以上品质的{}系式神",
    ...Object.fromEntries(["火", "冰", "雷", "毒", "暗", "光"].map((name, index) => [`dexp_49_${index + 1}`, name])),
    dexp_51: "派遣名额已满",
    dexp_mine_more: "需派遣{}名式神",
    dexp_mine_nobody: "合适的式神不足，先去招募或培养吧",
    quality4: "紫色",
    divineExp2: "远征阵容",
    divineExp3_1: "军团攻击　{}",
    divineExp3_2: "军团防御　{}",
    divineExp3_3: "军团气血　{}",
    divineExp3_4: "军团速度　{}",
    divineExp6: "已是最强阵容",
    dexp_no_elite: "暂无红色及以上品质的式神，可点空位自行安排",
    divineExp7: "出战位已满",
    divineExp12: "今日挑战次数已用完",
    divineExp13: "暂无战利品，先与队友击败首领吧",
    divineExp14: "首领已被击败",
    divineExp16: "战利品",
    divineExp17: "请先安排式神或幻神出战",
    divineExp18: "解封神魔后方可派幻神出战",
    divineExp19: "赢得天女芳心后方可请她助阵",
    divineExp22: "天女已在阵中",
    phantom019: "该幻神已在阵中",
    btrc_8: "{}在神域远征中击败了{}",
    mail_divine_spoils_title: "神域远征战利品",
    mail_divine_spoils: "赛季已经更替，这是你在远征中尚未领取的战利品。",
  },
});
