/*
 * Defines two lamp draws that share their rules and art but differ in fuel, prizes and colour. One
 * recipe makes the pools of both, and each result is used twice: for the odds themselves and for
 * the sentence in the help text, so that the two cannot drift apart. The great prizes are kept as
 * preview lists, which the config refers to by key. The pictures are drawn by functions that take
 * a tone, orange for the fire lamp and violet for the weapon soul. The default export binds all
 * this to the switches, jumps and frame names.
 */
import { FireType } from "@/advance/fire/protocol";
import { IconManager } from "@/core/resources/IconManager";
import { LegendTrack } from "@/cultivation/legendWeapon/protocol";
import { DayPacks } from "@/draw/dayPacks/protocol";
import { LampEffect } from "@/draw/lamps/lampEffects";
import {
  FIRE_LAMP_JUMP,
  LAMP_PACK_JUMP,
  LampGoods,
  LampKind,
  LampSwitch,
  WEAPON_SOUL_JUMP,
} from "@/draw/lamps/protocol";
import { LAMPS, lampOdds } from "@/draw/lamps/rules";
import { DRAW_SHOP_JUMP } from "@/draw/shop/protocol";
import { BonesData } from "@/widgets/bones/BonesData";
import { itemOf } from "../advance/shared/RowBook";
import { alpha, darken, shades, type Tone } from "../art/color";
import { flame } from "../art/effects/flame";
import { glow, greyed } from "../art/filters";
import { halo, metal, vertical } from "../art/gradients";
import { picture, resized } from "../art/picture";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { pageScenery } from "../art/recipes/pageScenery";
import { skillIcon } from "../art/recipes/skillIcon";
import { treasure } from "../art/recipes/treasure";
import { circle, ellipse, path, times } from "../art/svg";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { SampleGoods } from "../core/goods/sampleGoods";
import { inOrder } from "../core/inOrder";
import { atChapter } from "../core/privilegeRows";
import { SkillChapter } from "../cultivation/skillLoot";
import { ForgingGoods, gemId } from "../items/forging/goods";
import { barButtons } from "../mainui/barButtons";
import { chests, gold, join, points } from "../shop/growthGoods";
import { mailTexts } from "../social/mail/mailTexts";
import { effectSheets } from "../widgets/effects/effectSheets";
import { trigramSeal } from "../widgets/effects/turningSeal";
import { defineDayPacks } from "./shared/defineDayPacks";
import { defineOdds, type PoolRecipe } from "./shared/defineDraw";
import { oddsInWords } from "./shared/poolNames";

/**
 * Holds for the fire lamp alone; the other lamp opens with the weapon chapter of the skills.
 */
const FIRE_OPENS_AT = 43;
const { oil, soulFire } = LampGoods;
const { whetstone, evolutionStone } = ForgingGoods;
/** The preview keys of the great prizes. */
const AWARDS = { [LampKind.Fire]: 33181, [LampKind.WeaponSoul]: 33182 } as const;

/**
 * One string of "id,count" entries, stored whole under the fire lamp's preview key.
 */
const fireAwards = join(
  `${itemOf(FireType.card, 1)},3`,
  `${itemOf(FireType.card, 2)},3`,
  `${itemOf(FireType.card, 3)},4`,
  `${itemOf(FireType.card, 4)},5`,
  `${SampleGoods.treasureChest},60`,
);
/**
 * The index starts at 0 and the count grows with it: soul item 1 comes twice, item 2 three times,
 * up to item 4 five times.
 */
const soulAwards = join(...times(4, (soul) => `${itemOf(LegendTrack.Soul, soul + 1)},${soul + 2}`));

/** What lighting a lamp brings beside the food of the track that the draw is about. */
const lampPools = (rare: number, food: readonly (readonly [number, number])[]): PoolRecipe[] => [
  { quality: 6, chance: 20, goods: [[rare, 1]] },
  { quality: 5, chance: 130, goods: [[evolutionStone, 6]] },
  { quality: 4, chance: 400, goods: food },
  {
    quality: 3,
    chance: 450,
    goods: [
      [whetstone, 20],
      [gemId(1, 1), 3],
    ],
  },
];
/**
 * The first argument is the rare prize, the second the food of the track. The four chances in the
 * recipe add up to 1000, so the rare card has 20 in 1000, or 2 percent, and the food 40 percent.
 */
const firePools = lampPools(itemOf(FireType.card, 2), [
  [itemOf(FireType.grade), 20],
  [itemOf(FireType.step), 5],
]);
/**
 * Kept apart from the pools, because the help text at the end needs the bare recipe while the
 * export needs the defined odds.
 */
const fireOdds = defineOdds(lampOdds(LampKind.Fire), firePools);
/**
 * Same chances as for the fire lamp; just the rare prize and the food differ, here 10 of the grade
 * item or 2 of the step item.
 */
const soulPools = lampPools(itemOf(LegendTrack.Soul, 2), [
  [itemOf(LegendTrack.Grade, 1), 10],
  [itemOf(LegendTrack.Step), 2],
]);
const soulOdds = defineOdds(lampOdds(LampKind.WeaponSoul), soulPools);

/**
 * Day 0 is free and gives 3 oil, each of the seven others costs 6 and gives 4. Taken together that
 * is 31 oil for 42, against 25 oil and 980 points for 98 in the big pack. Odd days add chests,
 * even days, day 0 among them, add gold.
 */
const packs = defineDayPacks(DayPacks.FireLamp, {
  name: "神火灯油",
  art: ["lotus-lamp", "orange"],
  big: { price: 98, goods: join(`${oil},25`, points(980)) },
  days: times(8, (day) => ({
    price: day === 0 ? 0 : 6,
    goods: join(`${oil},${day === 0 ? 3 : 4}`, day % 2 ? chests(2) : gold(60_000)),
  })),
});

/**
 * The oil can be had from the day packs as well as the shop, the soul fire from the shop, so their
 * source strings differ in length.
 */
const goods = defineGoods([
  {
    tid: oil,
    name: "神火灯油",
    qua: 5,
    desc: "添一份灯油，可点燃一盏神火灯。",
    jumpid: `${LAMP_PACK_JUMP},${DRAW_SHOP_JUMP}`,
    fucjumpid: FIRE_LAMP_JUMP,
    art: goodsIcon("lotus-lamp", "orange", { precious: true }),
  },
  {
    tid: soulFire,
    name: "唤魄灵火",
    qua: 5,
    desc: "可点燃一盏剑魄灯。灯火齐明之时，剑魄自会苏醒。",
    jumpid: String(DRAW_SHOP_JUMP),
    fucjumpid: WEAPON_SOUL_JUMP,
    art: goodsIcon("candle-flame", "violet", { precious: true }),
  },
]);
/**
 * The switch ids are looked up by lamp kind, as are the effects and award keys further down; a new
 * kind would need an entry in each of these places.
 */
const functions = defineFunctions([
  { id: LampSwitch[LampKind.Fire], name: "神火灯", opens: atChapter(FIRE_OPENS_AT) },
  { id: LampSwitch[LampKind.WeaponSoul], name: "剑魄灯", opens: atChapter(SkillChapter.Weapon) },
]);
const buttons = barButtons("top", {
  fire_lamp: { art: ["lotus-lamp", "神火灯", "orange"], index: 31 },
  weapon_soul_draw: { art: ["candle-flame", "剑魄灯", "violet"], index: 32 },
});

/** A bronze bowl on a foot, with its flame or without. */
const lamp = (tone: Tone, isLit: boolean) =>
  picture(92, 70, () => {
    // The tone colours the flame, its halo, the lit surface and the highlight. The bronze is
    // fixed, so lamps of both colours have the same body.
    const { light, base, dark } = shades(tone);
    // Painted from back to front: foot, bowl, the surface inside the rim, and a highlight across
    // the front. Lighting changes the surface colour and raises the highlight from 0.25 to 0.7.
    const bowl = [
      path("M30 60 H62 L56 52 H36Z", { fill: metal("bronze") }),
      path("M10 28 C12 50 30 56 46 56 C62 56 80 50 82 28Z", {
        fill: vertical(0xd8a058, 0x7c4a22, 0x3c200e),
        stroke: darken(0x7c4a22, 0.4),
      }),
      ellipse(46, 28, 37, 8, { fill: vertical(0x3a2210, isLit ? base : 0x6a5a4a) }),
      path("M16 36 C28 44 64 44 76 36", { fill: "none", stroke: alpha(light, isLit ? 0.7 : 0.25), strokeWidth: 2 }),
    ];
    // Leaves before the flame and halo are added. Lit and unlit lamps share the 92 by 70 canvas
    // and the same bowl, so exchanging one for the other does not shift it.
    if (!isLit) return greyed(...bowl);
    return [
      circle(46, 24, 42, { fill: halo(base, 0.7) }),
      bowl,
      glow(
        alpha(base, 0.8),
        5,
        path("M46 0 C62 14 62 28 46 31 C30 28 30 14 46 0Z", { fill: vertical(light, base, dark) }),
      ),
      path("M46 12 C53 19 53 27 46 29 C39 27 39 19 46 12Z", { fill: alpha(0xfffbe0, 0.95) }),
    ];
  });

/** The circle that the lamps stand on, seen from the side. */
const ring = (tone: Tone) =>
  picture(520, 260, () => {
    const { light, base } = shades(tone);
    // The fill has to be switched off, since SVG shapes are filled with black by default and the
    // rings would cover the halo. Widths are added where the style is spread.
    const line = { fill: "none", stroke: alpha(light, 0.55) };
    return [
      ellipse(260, 130, 258, 128, { fill: halo(base, 0.55) }),
      ellipse(260, 130, 246, 118, { ...line, strokeWidth: 3 }),
      ellipse(260, 130, 232, 110, { ...line, strokeWidth: 1.5 }),
      ellipse(260, 130, 120, 56, { ...line, strokeWidth: 2 }),
      times(LAMPS, (index) => {
        // Divides the full circle evenly among the lamps. Index 0 points to the right, and as y
        // grows downwards the next ones follow clockwise.
        const turn = (index * 2 * Math.PI) / LAMPS;
        // The share flattens the circle so that spokes end on the ellipses drawn above: 120 × 0.47
        // is about 56 and 232 × 0.474 about 110, their half-heights. For turn 0 the points are
        // 380,130 and 492,130. A resized ellipse needs its span and share adjusted here.
        const at = (span: number, share: number) => [260 + Math.cos(turn) * span, 130 + Math.sin(turn) * span * share];
        return path(`M${at(120, 0.47).join(" ")} L${at(232, 0.474).join(" ")}`, { ...line, strokeWidth: 2 });
      }),
    ];
  });

/**
 * The award configs repeat one preview key on both sides of the comma, and that key must exist in
 * previewtemp, which is why both read it from the same constant. Frames ending in _2 belong to the
 * weapon soul lamp, the plain ones to the fire lamp, while boxes and icons are shared by both. The
 * help texts take their odds from the pools, so a changed chance needs no edit there.
 */
export default defineContent(functions, fireOdds, soulOdds, goods, packs, buttons, {
  tables: {
    previewtemp: {
      [AWARDS[LampKind.Fire]]: fireAwards,
      [AWARDS[LampKind.WeaponSoul]]: soulAwards,
    },
  },
  config: {
    FIRELAMP_LOTTERY_CONFIG: inOrder({ oil, yuan: 98, brings: 10, coins: 12 }),
    WEAPONSOUL_LOTTERY_CONFIG: inOrder({ soulFire, yuan: 128, brings: 10, coins: 15 }),
    FIRELAMP_LOTTERY_AWARD: `${AWARDS[LampKind.Fire]},${AWARDS[LampKind.Fire]}`,
    WEAPONSOUL_LOTTERY_AWARD: `${AWARDS[LampKind.WeaponSoul]},${AWARDS[LampKind.WeaponSoul]}`,
    VETERAN_LAMP_GOODS: `${oil},12|${soulFire},12`,
  },
  animations: effectSheets({
    [LampEffect[LampKind.Fire]]: flame("orange", { size: 300 }),
    [LampEffect[LampKind.WeaponSoul]]: flame("violet", { size: 300 }),
  }),
  skeletons: { [IconManager.getBonesByName(BonesData.FIRELAMP)]: trigramSeal("gold", 450, "s") },
  images: pageScenery({ fire_lamp: ["inferno", 0.45], weapon_soul: ["mystic", 0.45, "grotto"] }),
  sheets: {
    firelamplottery: {
      group: ["FireLampLotteryFrame", "WeaponSoulLotteryFrame", "FireLampLotteryView", "WeaponSoulLotteryView"],
      frames: {
        fll_light: lamp("orange", true),
        fll_gray: lamp("orange", false),
        fll_light_2: lamp("violet", true),
        fll_gray_2: lamp("violet", false),
        fll_ring: ring("orange"),
        fll_ring_2: ring("violet"),
        fll_box: resized(treasure("locked-chest", "gold"), 190),
        fll_box_open: resized(treasure("open-treasure-chest", "gold", { gems: 5 }), 190),
        fll_preview: skillIcon("ding", "gold", 56),
        fll_help: skillIcon("scroll-brush", "cyan", 56),
      },
    },
  },
  texts: {
    fll_title: "神火灯",
    fll_title2: "剑魄灯",
    fll_packs: "灯油礼",
    fll_help: "玩法",
    fll_1: "点灯",
    fll_9: "请先领取本阶大奖",
    fll_10: "累计充值{}元，可得{}×{}（<font color=#41ff28>{}</font>/{}）",
    fll_13: "第{}阶大奖",
    legendweapon28: "{}可唤醒剑魄，前往查看",
    legendweapon29: "第{}阶剑魄",
    legendweapon32: "唤魄",
    ...mailTexts({ lamps_over: ["灯火圆满", "诸灯尽明，大奖已全部收入囊中。余下的点灯之物已折为灵缘，随信奉上。"] }),
  },
  json: {
    output: { [FIRE_LAMP_JUMP]: "神火灯", [LAMP_PACK_JUMP]: "灯油礼包", [WEAPON_SOUL_JUMP]: "剑魄灯" },
    desc: {
      FIRELAMP_LOTTERY: [
        "每份灯油点燃一盏灯，灯中之物即刻归你。",
        "九盏灯全部点燃后，可领取本阶大奖，随后进入下一阶。",
        "诸阶圆满后，余下的灯油将折为灵缘，随信送达。",
        `灯中所得：${oddsInWords(firePools)}。`,
      ].join("\n"),
      WEAPONSOUL_LOTTERY: [
        "每份灵火点燃一盏灯，灯中之物即刻归你。",
        "九盏灯全部点燃后，再点一次即可唤醒本阶剑魄，随后进入下一阶。",
        "诸阶圆满后，余下的灵火将折为灵缘，随信送达。",
        `灯中所得：${oddsInWords(soulPools)}。`,
      ].join("\n"),
    },
  },
});
