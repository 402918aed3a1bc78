/*
 * Draws the pictures for the pages of rebirth, houses, roots and fairies, and supplies their
 * texts. Small builder functions turn a tone, a stage or a house number into a picture, and the
 * export at the end gathers the results into sheets, files, images, animations and skeletons. Art
 * for roots and figures is paired by position with lists defined elsewhere, with a fallback where
 * a list is longer. Frame names are built from numbers that start at 1, while the arrays start at
 * 0.
 */
import { ORDINARY_STAGES } from "@/core/player/rebirth";
import { IconManager } from "@/core/resources/IconManager";
import { UIConst } from "@/core/ui/UIConst";
import { Sex } from "@/core/utils/StringConst";
import { NODE_PLACES, NODE_SIZE, ROOT_MAP } from "@/cultivation/turnup/rootMap";
import { HOUSES } from "@/cultivation/turnup/rules/houses";
import { LAST_STAGE } from "@/cultivation/turnup/rules/rebirth";
import { REBIRTH_FIGURES, stageIcon, TurnupEffect, TurnupFont } from "@/cultivation/turnup/turnupArt";
import { alpha, shades, type Tone } from "../art/color";
import { animateSquare, swell } from "../art/effects/animate";
import { aura } from "../art/effects/aura";
import { sparkle } from "../art/effects/sparkle";
import { ingots } from "../art/emblems";
import { glow } from "../art/filters";
import { halo, metal, vertical } from "../art/gradients";
import { emblem } from "../art/icon";
import { glint, luckyCloud } from "../art/ornaments";
import { type Picture, picture } from "../art/picture";
import { banner } from "../art/recipes/banner";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { lettering, raisedText } from "../art/recipes/lettering";
import { pageScenery } from "../art/recipes/pageScenery";
import { circle, ellipse, group, path, polar, times } from "../art/svg";
import { defineContent } from "../build/defineContent";
import { plus } from "../items/refining/pictures";
import { effectSheets } from "../widgets/effects/effectSheets";
import { numberFonts } from "../widgets/numbers/numberFonts";
import { showcase } from "../world/doll/showcase";
import { dice } from "../world/maps/paint/brush";
import { gate, pavilion } from "../world/maps/paint/landmarks";
import { ROOTS } from "./roots";

/**
 * The radii in stageCircle are absolute, with the largest at 190. Half of this size must stay
 * above that, or the halo is cut off at the edge.
 */
const HALO = 400;

/** The ring behind the figure, with a tone of its own for the peak. */
function stageCircle(tone: Tone, marks: number): Picture {
  const { light, base } = shades(tone);
  const middle = HALO / 2;
  // Shapes are painted in order, so the glints lie over the rings. They sit on the ring of radius
  // 176 at equal angles: three marks stand 120 degrees apart, five stand 72 degrees apart.
  return picture(HALO, HALO, () => [
    circle(middle, middle, 190, { fill: halo(base, 0.5) }),
    glow(base, 4, circle(middle, middle, 176, { fill: "none", stroke: light, strokeWidth: 2 })),
    circle(middle, middle, 164, { fill: "none", stroke: alpha(light, 0.5), strokeWidth: 6, strokeDasharray: "2 9" }),
    times(marks, (index) => glint(...polar(middle, middle, 176, (index * 360) / marks), 10, light)),
  ]);
}

function stagePlate(stage: number): Picture {
  // Peak stages are violet with a silver numeral, ordinary ones gold throughout. The tone is
  // needed, because the numerals of the peak start again from one and would otherwise look the
  // same.
  const isPeak = stage > ORDINARY_STAGES;
  const tone: Tone = isPeak ? "violet" : "gold";
  const { base, dark } = shades(tone);
  const number = "一二三四五六七八九"[(stage - 1) % ORDINARY_STAGES] ?? "";
  // The glints count the place within a group of three: stage 4 has one, stage 5 two, and stage 6
  // three, since a remainder of 0 is read as 3. They sit 40 degrees apart, starting at -130.
  return picture(96, 96, () => [
    circle(48, 48, 46, { fill: halo(base, 0.8) }),
    circle(48, 48, 36, { fill: vertical(base, dark), stroke: metal(tone), strokeWidth: 4 }),
    times(stage % 3 || 3, (index) => glint(...polar(48, 48, 40, -90 + 40 * (index - 1)), 9)),
    raisedText(number, 48, 48, isPeak ? "silver" : "gold", { size: 38, font: "heavySerif" }),
  ]);
}

/**
 * A glowing orb whose halo and glint swell with time while its core keeps its size. A higher
 * strength makes a denser halo.
 */
const light = (tone: Tone, strength: number) => {
  const { light: bright, base } = shades(tone);
  return animateSquare(56, 8, (time) => [
    circle(0, 0, 34 + 6 * swell(time), { fill: halo(base, strength) }),
    circle(0, 0, 17, { fill: bright, stroke: base, strokeWidth: 3 }),
    glint(0, 0, 20 + 8 * swell(time), bright),
  ]);
};
/**
 * The grey counterpart of light, with the same square of 56 so that one can take the place of the
 * other. Nothing in it depends on time, so it passes 1 where light passes 8.
 */
const unlit = animateSquare(56, 1, () => [
  circle(0, 0, 16, { fill: 0x243a44, stroke: 0x4f6b77, strokeWidth: 4 }),
  circle(-4, -5, 5, { fill: 0x4f6b77 }),
]);

/** A building on an islet among clouds; the first stands on the ground. */
function building(house: number): Picture {
  // House numbers start at 1, and a house beyond the four colours falls back to the first one.
  const tiles = [0x2f7f6a, 0x3f6fb0, 0xb0483c, 0x7a4fb0][house - 1] ?? 0x2f7f6a;
  const stone = shades("silver");
  // Odd houses are pavilions and even ones gates. Both painters are called with the same tiles and
  // stone, and the function they return takes the dice.
  const paint = (house % 2 ? pavilion : gate)(tiles, stone);
  // The building is drawn around an origin moved to the middle of the islet, 130 being half the
  // width. The clouds come last so that they cover the edge of the ground. The key for the dice
  // contains the house number, so it differs between buildings.
  return picture(260, 247, () => [
    ellipse(130, 200, 112, 26, { fill: halo(0xbfe8ff, 0.7) }),
    group(
      { transform: "translate(130 196)" },
      ellipse(0, 6, 100, 20, { fill: vertical(0x8fd08a, 0x2f6a4a) }),
      group({ transform: "scale(0.95)" }, paint(dice(`house${house}`))),
    ),
    luckyCloud(70, 216, 120, vertical(0xffffff, 0xbfdcee), 0x8fb4cc),
    luckyCloud(190, 220, -120, vertical(0xffffff, 0xbfdcee), 0x8fb4cc),
  ]);
}

/**
 * Paired with ROOTS by position: metal, wood, water, fire and earth. A change of order there has
 * to be repeated here, or a root would show the emblem of another.
 */
const ROOT_ART: readonly [subject: string, tone: Tone][] = [
  ["metal-bar", "gold"],
  ["oak", "green"],
  ["water-drop", "blue"],
  ["flame", "red"],
  ["stone-block", "orange"],
];

/**
 * One shape for both the roots and their steps, so that they line up on the map: a disc of radius
 * 36 inside a halo that nearly fills the picture, with the emblem on top.
 */
function rootOrb(subject: string, tone: Tone): Picture {
  const { light: bright, base, dark } = shades(tone);
  return picture(96, 96, () => [
    circle(48, 48, 47, { fill: halo(base) }),
    circle(48, 48, 36, { fill: vertical(base, dark), stroke: bright, strokeWidth: 2.5 }),
    emblem(subject, 48, 48, 46, tone),
  ]);
}

const rootFrames = ROOTS.flatMap((_, index) => {
  // A root added to ROOTS without art of its own still gets a picture, the jade growth emblem.
  const [subject, tone] = ROOT_ART[index] ?? ["growth", "jade"];
  const orb = rootOrb(subject, tone);
  // One orb is registered under two names, as the emblem of the root and as its picture with the
  // suffix 10. The first root has lg_root_1 and lg_1_10.
  return [
    [`lg_root_${index + 1}`, orb],
    [`lg_${index + 1}_10`, orb],
  ];
});

/** On its way to the last step, a root grows from a seed to a lotus. */
const GROWTH = [
  "plant-seed",
  "root-tip",
  "seedling",
  "ground-sprout",
  "curled-leaf",
  "three-leaves",
  "bud",
  "vine-flower",
  "lotus-flower",
];
/**
 * Nine subjects give lg_step_1 to lg_step_9, which are shared by the roots and therefore kept in a
 * neutral jade. The suffix 10 is left to rootFrames, where the picture differs from root to root.
 */
const stepFrames = GROWTH.map((subject, index) => [`lg_step_${index + 1}`, rootOrb(subject, "jade")]);

/** Joins the steps of a root, as far as the last. */
const rootPath = picture(ROOT_MAP.width, ROOT_MAP.height, () =>
  path(`M${NODE_PLACES.map(([x, y]) => `${x + NODE_SIZE / 2} ${y + NODE_SIZE / 2}`).join("L")}`, {
    fill: "none",
    stroke: 0x5cc9a8,
    strokeWidth: 4,
    strokeDasharray: "2 8",
    "stroke-linecap": "round",
  }),
);

/**
 * Outfits in the order of REBIRTH_FIGURES, from plain cloth to violet with pale hair. The tone is
 * split off when the figures are built; the other fields go into the outfit as they are.
 */
const LOOKS = [
  { tone: "silver", robe: 0xd8d2c4, trim: 0x8a7a60, sash: 0x5a4a34, hair: 0x2f3552 },
  { tone: "cyan", robe: 0xe6f6ff, trim: 0x3fa0c8, sash: 0x2c6fa8, hair: 0x2f3552 },
  { tone: "gold", robe: 0xfff4d6, trim: 0xd99a2b, sash: 0xb9303c, hair: 0x2f3552 },
  { tone: "violet", robe: 0x4a3a86, trim: 0xd8b4ff, sash: 0xf0b93f, hair: 0xdfe3f5 },
] as const;

const figures = REBIRTH_FIGURES.flatMap((name, index) => {
  // A figure beyond the listed looks wears the first one. Its wings still depend on its own index,
  // so it would be winged.
  const { tone, ...outfit } = LOOKS[index] ?? LOOKS[0];
  // Wings begin with the third figure, since the index starts at 0. Their colours come from the
  // tone of the look.
  const wings =
    index > 1 ? ({ shape: "feathered", color: shades(tone).light, accent: shades(tone).base } as const) : undefined;
  // Each name yields two skeletons, one for each sex, with the sex appended to the name. The pairs
  // are flattened once by flatMap, which leaves the shape that Object.fromEntries expects. The
  // eyes take the colour of the trim.
  return [Sex.BOY, Sex.GIRL].map((sex) => [
    IconManager.getBonesFigure(`${name}${sex}`),
    showcase(sex, tone, { outfit: { ...outfit, eyes: outfit.trim }, wings }),
  ]);
});

/**
 * numberFonts is spread into the sheets, so its keys must differ from turnup, thbuild, turnuphouse
 * and linggen, or it would replace them. The plates under files use the same index + 1 for name
 * and drawing, which keeps the icon of a stage in step with its numeral.
 */
export default defineContent({
  sheets: {
    turnup: {
      group: UIConst.TURNUP,
      frames: {
        turnup_circle3: stageCircle("cyan", 3),
        turnup_circle5: stageCircle("violet", 5),
        turnup_turn: lettering("转", { size: 28 }),
        turnup_mortal: goodsIcon("meditation", "silver", { size: 96 }),
        turnup_preview: goodsIcon("scroll-unfurled"),
        turnup_gifts: goodsIcon("present", "red"),
        turnup_stages: goodsIcon("mountains", "jade"),
        turnup_god: goodsIcon("third-eye", "violet"),
        turnup_pack: goodsIcon("swap-bag", "orange"),
      },
    },
    thbuild: {
      group: "TurnupHouseView",
      frames: Object.fromEntries(HOUSES.map((house) => [`thbuild_${house}`, building(house)])),
    },
    turnuphouse: {
      group: UIConst.TURNUP,
      frames: { thouse_spirits: goodsIcon("star-swirl", "cyan"), thouse_add: plus },
    },
    linggen: {
      group: "LingGenView",
      frames: { lg_path: rootPath, ...Object.fromEntries([...stepFrames, ...rootFrames]) },
    },
    ...numberFonts({
      [TurnupFont.Stage]: { size: 36, font: "heavySerif" },
      [TurnupFont.Peak]: { size: 36, font: "heavySerif", tone: "violet" },
    }),
  },
  files: Object.fromEntries(times(LAST_STAGE, (index) => [stageIcon(index + 1), stagePlate(index + 1)])),
  images: {
    ...pageScenery({
      rebirth: ["mystic", 0.35],
      houses: ["night", 0.1],
      roots: ["forest", 0.5],
      fairies: ["frost", 0.3, "pond"],
    }),
    "turnup_fuc.jpg": banner("转生礼", "lotus", "orange", { subtitle: "每历一转，皆有厚赠", opaque: true }),
    "turnup_package.jpg": banner("境界礼包", "present", "gold", { subtitle: "破境所需，一应俱全", opaque: true }),
    "turnup_reward.jpg": banner("境界奖励", ingots, "jade", { subtitle: "境界愈高，所得愈丰", opaque: true }),
    "turnup_skill.jpg": banner("境界心法", "magic-swirl", "violet", { subtitle: "一境一悟，神通自成", opaque: true }),
  },
  animations: effectSheets({
    [TurnupEffect.SX_GUANGQIU]: light("gold", 0.9),
    [TurnupEffect.SX_GUANGQIUHUI]: unlit,
    [TurnupEffect.ui_pojing]: aura("gold", { size: 260 }),
    [TurnupEffect.ui_shenshi]: sparkle("violet"),
  }),
  skeletons: Object.fromEntries(figures),
  texts: {
    turnup_tab_rebirth: "转生",
    turnup_tab_houses: "洞府",
    turnup_tab_roots: "灵根",
    turnup_tab_fairies: "寻仙",
    turnup_break: "破境转生",
    turnup_stages: "转生境界",
    turnup_gifts: "转生礼",
    turnup_preview: "预览",
    turnup_god: "神力",
    turnup_pack: "贺礼",
    turnup_top: "已至巅峰",
    turnup_new_stage: "转生成功",
    turnup_new_step: "更进一重",
    turnup_opened: "新境界开启",
    turnup_tap_on: "点击任意处继续",
    turnup_ordinary: "九转",
    turnup_peaks: "神境",
    turnup_god_rule: "神力随每一转提升，只取当前一阶的加成",
    turnup_god_all: "全部",
    turnup_god_locked: "达到{}后觉醒神力",
    turnup_last_stage: "已是最高境界",
    turnup_god_max: "已达巅峰",
    turnup_not_reached: "尚未达到",
    turnup_taken: "已领取",
    turnup086: "转生预览",
    turnup087: "达到{}可领取",
    turnup089: "VIP越高，修行越快",
    turnup095: "转生境界",
    turnup_realm_packs: "境界礼包",
    turnup_realm_pack: "{}礼包",
    turnup_realm_skills: "境界心法",
    turnup041: "<font color=#989898>{}\n修至{}后领悟</font>",
    novice10: "破境而上，更进一重",
    novice32: "领取转生的奖励",
    unveil_ready: "{}已可开启",
    unveil_activate: "激活",
    turnup_house_1: "听松居",
    turnup_house_2: "揽月台",
    turnup_house_3: "飞霞阁",
    turnup_house_4: "摘星门",
    turnup_house_rule: "点击洞府可派驻式神、滋养灵脉；收取时偶有星灵来投",
    turnup_house_name: "{} <font color=#f5c65a>{}级</font>",
    turnup_house_time: "{}后可收取",
    turnup_house_bonus: "产出+{}%",
    turnup_collect: "收取 {}",
    turnup_spirits: "星灵",
    turnup050: "{}转开启（{}/{}）",
    turnup051: "洞府",
    turnup052: "驻守式神",
    turnup054: "{}（<font color=#41ff28>+{}%</font>）",
    turnup084: "每次产出",
    turnup085: "另有机会获得<font color={}>{}</font>：{}%（驻守加成{}%）",
    turnup_vein_grade: "{} · 灵脉{}级",
    turnup_vein_up: "滋养灵脉",
    turnup_station: "派驻式神",
    turnup_seat_opens: "{}开启",
    turnup_station_auto: "一键选择",
    turnup_station_yes: "确定派驻",
    turnup_station_none: "没有空闲的式神",
    turnup_station_full: "驻守位已满",
    turnup_station_count: "已选 {}/{}　产出 <font color=#41ff28>+{}%</font>",
    turnup061: "{} <font color=#41ff28>{}级</font>",
    turnup068: "星灵总属性",
    turnup069: "<font color={}>{}</font> {}级",
    turnup_bound: "附带技能",
    turnup_spirit_rule: "收取洞府产出时有机会遇见星灵，重复遇见可提升等级",
    turnup_spirit_none: "尚未遇见星灵",
    turnup092: "今日可寻访 <font color={}>{}</font>/{} 次",
    turnup_bond: "情谊 {}/{}",
    turnup_gift_one: "翻牌可得其一",
    turnup_gift_right: "答对全部可得",
    turnup_keepsake: "与一位仙子每相见{}次，便得她一份厚赠",
    turnup093: "寻访次数将在{}后恢复",
    linggen_title: "灵根培养",
    linggen_rule: "灵根修满十步后，需以破障丹突破",
    linggen_open: "培养",
    linggen_state: "{}星 · 修为{}级",
    linggen_asleep: "沉睡中，突破后苏醒",
    linggen_name: "{} · {}星",
    linggen_grow: "培养",
    linggen_break: "突破",
    linggen03: "转生达到{}（{}/{}）",
    linggen05: "{}星：{}",
    linggen12: "是否消耗<font color={}>{}</font>×{}进行突破？",
  },
});
