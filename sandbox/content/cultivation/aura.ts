/*
 * Assembles the aura and its two eggs: the packs that unlock them, the privileges they grant, the
 * draws that hatch the eggs, and the pictures and texts of the page. AuraType runs through it as
 * the common key, in pack rows, privilege rows, switches and picture names. The dew ties the eggs
 * together: packs give it and draws cost it. Drawing helpers further down turn one tone per type
 * into icons, animated strips and labels, and the export collects it all.
 */
import { rideSystem } from "@/advance/ride/rideSystem";
import { ConditionType } from "@/core/conditions/ConditionType";
import { Currency } from "@/core/goods/currencies";
import { eggEffect } from "@/cultivation/aura/auraArt";
import {
  AURA_CONDITION,
  AURA_JUMP,
  AURA_PACKS,
  AURA_YIELD,
  AuraPrivilege,
  AuraSwitch,
  AuraType,
  type Egg,
  HatchLuck,
} from "@/cultivation/aura/protocol";
import { SMELT_BONUS_PRIVILEGE } from "@/items/bag/rules";
import { LABYRINTH_YIELD } from "@/pve/labyrinth/protocol";
import { CAMP_YIELDS } from "@/pve/modes/floors/protocol";
import { YIELD_PRIVILEGE } from "@/pve/modes/floors/yields";
import { HATCHED_MOUNTS } from "../advance/ride";
import { itemOf } from "../advance/shared/RowBook";
import { alpha, darken, shades, type Tone } from "../art/color";
import { animateSquare, swell } from "../art/effects/animate";
import { glow } from "../art/filters";
import { halo, vertical } from "../art/gradients";
import type { Subject } from "../art/icon";
import { glint } from "../art/ornaments";
import { type Picture, picture } from "../art/picture";
import { badge, ribbon } from "../art/recipes/badge";
import { banner } from "../art/recipes/banner";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { lettering } from "../art/recipes/lettering";
import { pageScenery } from "../art/recipes/pageScenery";
import { circle, ellipse, group, type Markup, path } from "../art/svg";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { SampleGoods } from "../core/goods/sampleGoods";
import { allOf, atChapter, atVip, privilegeRows } from "../core/privilegeRows";
import { defineDraw } from "../draw/shared/defineDraw";
import { gold, points, prize } from "../guide/daily/prizes";
import { barButtons } from "../mainui/barButtons";
import { definePacks } from "../shop/definePacks";
import { breakPills, spiritQi, veinStones } from "./goods";
import { TitleGoods } from "./titles";

/**
 * The aura and the blue egg open at this chapter, the violet egg 4 later, at 33.
 */
const OPENS_AT = 29;
/** What hatches the two eggs. */
const DEW = { [AuraType.BlueEgg]: 303100014, [AuraType.VioletEgg]: 303100015 } as const;
/**
 * Turns a mount's short name into the id of its card item. The key type makes a misspelt name a
 * compile error.
 */
const mount = (name: keyof typeof HATCHED_MOUNTS) => itemOf(rideSystem.types.card, HATCHED_MOUNTS[name]);
/**
 * The grade type is optional in the ride system, hence the fallback to 0.
 */
const mountFood = itemOf(rideSystem.types.grade ?? 0);

/**
 * One pack per aura type, matched by sontype. The conditions are total charges of 30, 98 and 198.
 * Each egg's pack holds 3 of its own dew, the same item that its draw takes as payment, so the ids
 * have to come from DEW in both places.
 */
const packs = definePacks([
  {
    tid: 87001,
    mastype: AURA_PACKS,
    sontype: AuraType.Aura,
    type1: ConditionType.TotalCharge,
    value1: 30,
    goods: prize(points(60), gold(100_000), spiritQi(500)),
  },
  {
    tid: 87002,
    mastype: AURA_PACKS,
    sontype: AuraType.BlueEgg,
    type1: ConditionType.TotalCharge,
    value1: 98,
    p4: "30,3",
    goods: prize({ tid: DEW[2], count: 3 }, veinStones(10)),
  },
  {
    tid: 87003,
    mastype: AURA_PACKS,
    sontype: AuraType.VioletEgg,
    type1: ConditionType.TotalCharge,
    value1: 198,
    p4: "68,5",
    goods: prize({ tid: DEW[3], count: 3 }, breakPills(1)),
  },
]);

/**
 * Shared by the hang-up row and the camp rows; the labyrinth copies it with a reward of 500. The
 * player's texts and tags describe the 200 as +20%, and the smelting row repeats it as p1, so all
 * of these must be changed together.
 */
const auraBonus = { condictionType: AURA_CONDITION, condictionValue: 1, reward: 200 };

/** The aura takes 2000 monsters to fill, and an egg 1000 for each dew. */
const collecting = {
  ...privilegeRows(AuraPrivilege.Aura, 1, [{ p2: 200, p3: 400_000 }]),
  ...privilegeRows(AuraPrivilege.Eggs, AuraType.BlueEgg, [{ p2: 10, p3: 10_000 }]),
  ...privilegeRows(AuraPrivilege.Eggs, AuraType.VioletEgg, [{ p2: 10, p3: 10_000 }]),
  // Told beside what it raises: the hang-up income, the labyrinth and the resource camps.
  ...privilegeRows(YIELD_PRIVILEGE, 1, [auraBonus]),
  ...privilegeRows(YIELD_PRIVILEGE, LABYRINTH_YIELD, [{ ...auraBonus, reward: 500 }]),
  ...Object.assign({}, ...Object.values(CAMP_YIELDS).map((camp) => privilegeRows(YIELD_PRIVILEGE, camp, [auraBonus]))),
  ...privilegeRows(YIELD_PRIVILEGE, AURA_YIELD, [
    { ...allOf(atVip(5)), reward: 200 },
    { ...allOf(atVip(8)), reward: 300 },
  ]),
  ...privilegeRows(SMELT_BONUS_PRIVILEGE, 1, [{ condictionType: AURA_CONDITION, condictionValue: 1, p1: 200 }]),
};

/**
 * The chances of the pools add up to 20 + 180 + 800 = 1000; raise one and another has to give way
 * to keep that sum. The rare pool is built from the remaining arguments, one piece of each. Goods
 * pair an id with a count, so mount food comes as 30 in the middle pool and 8 in the common one.
 * Ten draws cost ten dews, the same as ten single ones.
 */
const hatching = (egg: Egg, ...rare: readonly number[]) =>
  defineDraw({
    type: HatchLuck[egg],
    oddsName: `animal_egg_preview_ ${egg}`,
    prices: { 1: [DEW[egg], 1], 10: [DEW[egg], 10] },
    itemPrices: { 1: [DEW[egg], 1], 10: [DEW[egg], 10] },
    pools: [
      { quality: 6, chance: 20, goods: rare.map((tid) => [tid, 1] as const) },
      {
        quality: 5,
        chance: 180,
        goods: [
          [SampleGoods.treasureChest, 1],
          [Currency.point, 50],
          [mountFood, 30],
        ],
      },
      {
        quality: 4,
        chance: 800,
        goods: [
          [mountFood, 8],
          [Currency.gold, 20_000],
          [Currency.lingqi, 100],
        ],
      },
    ],
  });
/**
 * The dragon can hatch from both eggs, while the crane belongs to the blue one and the phoenix to
 * the violet one. The ANIMAL_EGG_BIG_REWARD entries in the export name the same mounts again, so a
 * swap here has to be made there as well.
 */
const draws = [
  hatching(AuraType.BlueEgg, mount("crane"), mount("dragon"), TitleGoods.beastFriend),
  hatching(AuraType.VioletEgg, mount("dragon"), mount("phoenix"), TitleGoods.cloudWalker),
];

/**
 * Typed by Egg so that a new egg without a tone fails to compile. The hatching tags and the strips
 * read their tones from here.
 */
const EGG_TONES: Record<Egg, Tone> = { 2: "blue", 3: "violet" };
/**
 * Drawn around the origin, from y -46 at the narrow top to 44 at the round bottom and 36 to either
 * side, so callers can scale it about its middle.
 */
const OUTLINE = "M0 -46C26 -46 36 -8 36 10A36 34 0 0 1 -36 10C-36 -8 -26 -46 0 -46Z";

function eggShape(tone: Tone): Markup {
  const { light, base, dark } = shades(tone);
  // Shell first, then the zigzag pattern, then the pale shine on the upper left. The icon and the
  // breathing strip both use these shapes, so a change appears in both.
  return [
    path(OUTLINE, { fill: vertical(light, [0.5, base], dark), stroke: darken(dark, 0.3), strokeWidth: 2 }),
    path("M-22 6Q-10 -8 0 6T22 6M-16 24Q-6 14 4 24T20 22", { fill: "none", stroke: alpha(light, 0.8), strokeWidth: 3 }),
    ellipse(-13, -18, 6, 13, { fill: alpha(0xffffff, 0.55), transform: "rotate(18 -13 -18)" }),
  ];
}

/** An egg that breathes in its own light. */
const breathing = (tone: Tone): Picture[] =>
  animateSquare(240, 12, (time) => [
    circle(0, 0, 42 + 6 * swell(time), { fill: halo(shades(tone).base, 0.9) }),
    group({ transform: `scale(${0.72 + 0.02 * swell(time)})` }, eggShape(tone)),
    glint(22, -26, 9 * swell(time), shades(tone).light),
    glint(-26, 12, 9 * swell((time + 0.5) % 1), shades(tone).light),
  ]);
/**
 * At 0.9 the egg reaches from about y 8.6 to 89.6, which fits the picture of 96 with room for the
 * outline.
 */
const eggIcon = (tone: Tone) =>
  picture(96, 96, () => group({ transform: "translate(48 50) scale(0.9)" }, eggShape(tone)));

/**
 * Side of both ball pictures. The empty ball and the full glow share it, and thereby their centre
 * at 120, so they line up when laid over each other.
 */
const BALL = 240;
/**
 * The ring reaches 110 from the centre, which leaves 10 of the half width of 120 for the glow
 * around it.
 */
const rim = glow(
  shades("gold").base,
  4,
  circle(BALL / 2, BALL / 2, 108, { fill: "none", stroke: shades("gold").light, strokeWidth: 4 }),
);
/**
 * The dark disc ends at 106, exactly where the rim's stroke begins, and the rim is painted over
 * it, so no gap shows between them.
 */
const emptyBall = picture(BALL, BALL, () => [circle(BALL / 2, BALL / 2, 106, { fill: alpha(0x0b1b24, 0.8) }), rim]);

/**
 * Pulled out of the enum for use as computed keys below. The Record type then demands a face for
 * each aura type.
 */
const { Aura, BlueEgg, VioletEgg } = AuraType;
/** By type: the word for what is collected, the sign of its privilege, and what it is good for. */
const FACES: Record<AuraType, { tone: Tone; count: string; privilege: Subject; tags: string[] }> = {
  [Aura]: { tone: "gold", count: "积攒经验", privilege: "upgrade", tags: ["挂机 +20%", "熔炼 +20%", "永久有效"] },
  [BlueEgg]: { tone: "blue", count: "碧卵灵气", privilege: "horse-head", tags: ["每日灵露", "稀有坐骑"] },
  [VioletEgg]: {
    tone: "violet",
    count: "紫卵灵气",
    privilege: "sea-dragon",
    tags: ["每日灵露", "绝世坐骑", "限定称号"],
  },
};

/**
 * Yields pairs of frame name and picture that the export turns into an object. Tags count from 1
 * within their type, so the second tag of the blue egg is ra_img_tag2_2. Types may have different
 * numbers of tags: the blue egg has two, the others three.
 */
const faces = Object.entries(FACES).flatMap(([type, { tone, count, privilege, tags }]) => [
  [`ra_img_count${type}`, lettering(count, { size: 19 })],
  [`ra_img_privilege${type}`, badge(privilege, tone, { shape: "flower" })],
  ...tags.map((tag, index) => [`ra_img_tag${type}_${index + 1}`, ribbon(tag, tone, 30)]),
]);

/**
 * Defines the dews under the ids in DEW, which the packs give and the draws take, so the item that
 * is named and drawn here is the one in both.
 */
const goods = defineGoods([
  {
    tid: DEW[2],
    name: "碧灵露",
    qua: 5,
    desc: "滴在碧灵卵上，催其孵化。",
    fucjumpid: AURA_JUMP,
    outsrc: "光环每日奖励",
    art: goodsIcon("drop", "blue", { precious: true }),
  },
  {
    tid: DEW[3],
    name: "紫灵露",
    qua: 6,
    desc: "滴在紫灵卵上，催其孵化。",
    fucjumpid: AURA_JUMP,
    outsrc: "光环每日奖励",
    art: goodsIcon("drop", "violet", { precious: true }),
  },
]);
const functions = defineFunctions([
  { id: AuraSwitch[AuraType.Aura], name: "光环", opens: atChapter(OPENS_AT) },
  { id: AuraSwitch[AuraType.BlueEgg], name: "碧灵卵", opens: atChapter(OPENS_AT) },
  { id: AuraSwitch[AuraType.VioletEgg], name: "紫灵卵", opens: atChapter(OPENS_AT + 4) },
]);
const button = barButtons("top", { ROLE_AURA: { art: ["aura", "光环", "gold"], index: 27 } });

/**
 * Only previewtemp, lucktemp and config are taken from the draws; a further table returned by
 * defineDraw would have to be added here to be kept. Object.assign lets the second egg overwrite
 * the first wherever keys coincide, so the keys must differ by egg. The full ball is only a soft
 * glow without a rim, at 0.35 opacity. The +20% in the texts is written out and doesn't follow the
 * privilege rows.
 */
export default defineContent(functions, goods, button, packs, {
  tables: {
    privilegetemp: collecting,
    previewtemp: Object.assign({}, ...draws.map(({ tables }) => tables.previewtemp)),
    lucktemp: Object.assign({}, ...draws.map(({ tables }) => tables.lucktemp)),
  },
  config: {
    ...Object.assign({}, ...draws.map(({ config }) => config)),
    ANIMAL_EGG_BIG_REWARD_2: `${mount("crane")},20,20|${mount("dragon")},40,40`,
    ANIMAL_EGG_BIG_REWARD_3: `${mount("dragon")},30,30|${mount("phoenix")},60,60`,
  },
  sheets: {
    roleaura: {
      group: "screens",
      frames: {
        ...Object.fromEntries(faces),
        ra_img_promotion: banner("护体灵光", "aura", "gold", {
          subtitle: "灵光护体，挂机熔炼皆增两成",
          width: 480,
          height: 110,
        }),
        ra_img_patron: badge("crown", "red", { shape: "flower" }),
        ra_img_enter: goodsIcon("aura", "gold"),
        ra_img_type1: goodsIcon("aura", "gold"),
        ra_img_type2: eggIcon("blue"),
        ra_img_type3: eggIcon("violet"),
        ra_img_ball: emptyBall,
        ra_hatch_tag2: ribbon("碧卵珍骑", EGG_TONES[2]),
        ra_hatch_tag3: ribbon("紫卵珍骑", EGG_TONES[3]),
        ra_img_full: picture(BALL, BALL, () =>
          circle(BALL / 2, BALL / 2, 118, { fill: halo(shades("gold").base, 0.35) }),
        ),
      },
    },
  },
  strips: { [eggEffect(2)]: breathing(EGG_TONES[2]), [eggEffect(3)]: breathing(EGG_TONES[3]) },
  images: pageScenery({
    role_aura: ["mystic", 0.35],
    role_aura_1: ["inferno", 0.5],
    role_aura_2: ["frost", 0.35],
    role_aura_3: ["mystic", 0.3],
  }),
  groups: { PrivilegeCardView: ["privilegecard_json"] },
  json: { output: { [AURA_JUMP]: "光环" } },
  texts: {
    directbuy17: "每日奖励",
    ra_tab: "光环",
    ra_daily: "每日奖励",
    ra_hatch: "孵化",
    ra_tap: "点击光环，收取经验",
    ra_tap_egg: "点击灵卵，进行孵化",
    ra_condition: "激活光环",
    ra_once_active: "激活后：{}",
    ra_privilege_1: "击败妖兽时积攒额外经验；挂机经验+20%；熔炼所得+20%",
    ra_privilege_2: "每日领取碧灵露，可孵化出稀有坐骑",
    ra_privilege_3: "每日领取紫灵露，可孵化出绝世坐骑",
    ra_patron: "{}；贵族积攒再+{}%",
    ra_1: "每击败{}只妖兽，积攒{}经验",
    ra_3: "请先激活光环",
    ra_4: "光环中尚无经验，是否前往击败妖兽？",
    ra_5: "累计充值{}元即可激活（<font color=#ff2d2d>{}</font>/{}）",
    ra_7: "每日可领，三十日一轮，本轮已领{}日",
    ra_9: "护体灵光",
    ra_10: "一次激活，永久有效",
    ra_11: "每日奖励",
    ra_12_1: "请先激活光环",
    ra_12_2: "请先激活碧灵卵",
    ra_12_3: "请先激活紫灵卵",
    ra_19: "碧灵卵 · {}",
    ra_20: "紫灵卵 · {}",
    ra_21: "累计孵化{}次，必得<font color={}>{}</font>",
    ra_22: "孵化进度：{}/{}",
    ra_24: "每击败{}只妖兽，凝聚{}灵气；集满得一滴碧灵露",
    ra_25: "每击败{}只妖兽，凝聚{}灵气；集满得一滴紫灵露",
    ra_26: "碧灵卵",
    ra_27: "紫灵卵",
    ra_28: "今日充值<font color={}>{}/{}</font>元，可得{}×{}",
    ra_29_4: "常见",
    ra_29_5: "少见",
    ra_29_6: "罕见",
  },
});
