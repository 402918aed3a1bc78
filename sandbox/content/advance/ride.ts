/*
 * Describes the mounts as a card system, with their cards, grade track, skill, talents and bonds,
 * and draws their looks. `cardSystemContent` takes the whole recipe, and the export adds
 * animations to it. Two numbers hold things together: the model, which is the key in LOOKS and the
 * `model` of a card, and the card's place in `cards`, counted from 1, which the exported son types
 * and the bonds refer to.
 */
import { RideJump } from "@/advance/ride/protocol";
import { rideSystem } from "@/advance/ride/rideSystem";
import { SkillType } from "@/battle/records/SkillType";
import { AlbumType } from "@/collection/album/albumRows";
import { AURA_JUMP } from "@/cultivation/aura/protocol";
import { SourceJump } from "@/items/tips/protocol";
import { defineContent } from "../build/defineContent";
import { atChapter } from "../core/privilegeRows";
import { effectSheets } from "../widgets/effects/effectSheets";
import { bareMount, type Mount, mountAt } from "../world/doll/mount";
import { mount } from "../world/doll/recipes";
import { MOUNTS } from "../world/doll/wardrobe";
import { joinSheets } from "../world/figureSheets";
import { at, type Placement } from "../world/inking";
import { type Showpiece, stillOf } from "./looks/showpiece";
import { charging } from "./looks/skillLooks";
import { cardSystemContent } from "./shared/cardSystemContent";

/**
 * Fits a mount into the frame of a showpiece, at 0.7 of its size. The way of drawing can be
 * swapped: the skill's effects keep `mountAt`, and the still pictures pass `bareMount`.
 */
const centred =
  (mount: Mount, draw = mountAt): Showpiece =>
  (phase) =>
    at({ x: 6, y: 20, scale: 0.7 }, draw(mount, phase));

/** Those that no boss leaves. */
const RARE_MOUNTS = {
  405: { shape: "phoenix", color: 0x4a3a8c, accent: 0x6ff0e0 },
  406: { shape: "crane", color: 0xf6fbff, accent: 0xe8483c },
  407: { shape: "dragon", color: 0x3fa8a0, accent: 0xffd070 },
} satisfies Record<string, Mount>;
/**
 * Holds every model that a card here may show: 405 to 407 are the rare ones, 401 to 404 come from
 * MOUNTS. `still` accepts only its keys, so a card picture with an unknown model fails to compile.
 */
const LOOKS = { ...MOUNTS, ...RARE_MOUNTS };

/** The son type of the card that nobody hears of before it turns up. */
export const SECRET_MOUNT = 5;
/** The son types of the living mounts that eggs hatch. */
export const HATCHED_MOUNTS = { crane: 6, dragon: 7, phoenix: 4 } as const;

/** Climbing, so that something this long fills a square. No light streams behind what stands still. */
const still = (model: keyof typeof LOOKS, placement: Placement = { turn: -28 }) =>
  stillOf((phase) => at({ scale: 1.3, ...placement }, centred(LOOKS[model], bareMount)(phase)));
/**
 * A placement given to `still` replaces its default whole, so without a `turn` here the cloud lies
 * flat instead of climbing by 28 degrees. Its scale likewise takes the place of 1.3.
 */
const LEVEL: Placement = { x: 5, scale: 1.25 };
const SWORD: Placement = { turn: -38, scale: 1.15 };
/**
 * Shared by the crane and the dragon, and smaller than the usual 1.3 to leave room for their
 * length.
 */
const LONG: Placement = { x: -2, turn: -30, scale: 1.12 };
/** With its mouth up, as everybody pictures a gourd. */
const UPRIGHT: Placement = { x: -4, y: 16, turn: -62, scale: 1.5 };

/**
 * Keep the order of `cards`: SECRET_MOUNT, HATCHED_MOUNTS and the `members` of the bonds all count
 * places in it, so a card inserted before the end would make them point at the wrong mounts. The
 * fifth is hidden, and so is the one bond that includes it, which would otherwise give it away.
 * The last three name their own `foundAt`, as they are not found with the others. The skill's
 * share of 1400 is 140% of a plain blow.
 */
const content = cardSystemContent(rideSystem, {
  name: "坐骑",
  art: ["horse-head", "gold"],
  mood: "forest",
  opens: atChapter(6),
  preview: "腾云驾雾，日行万里",
  gradeLink: RideJump.grade,
  cardsLink: RideJump.cards,
  food: { name: "御灵草", art: ["herbs-bundle", "green"] },
  skill: {
    name: "踏云冲阵",
    art: ["wind-slap", "gold"],
    type: SkillType.Ride,
    share: 1400,
    show: { atktype: "shoot", attack: "401", bruise: "hit_spark", bruiseDelay: 280, atkrange: 260, repel: 24 },
  },
  album: AlbumType.Beasts,
  cards: [
    {
      name: "逍遥祥云",
      quality: 4,
      model: "401",
      art: [still(401, LEVEL), "blue"],
      source: "首领掉落",
      special: ["云气护体，生命+1500", { hp: 1500 }],
    },
    {
      name: "青冥飞剑",
      quality: 5,
      model: "402",
      art: [still(402, SWORD), "cyan"],
      source: "首领掉落",
      special: ["剑气随行，攻击+120", { atk: 120 }],
    },
    {
      name: "紫金葫芦",
      quality: 6,
      model: "403",
      art: [still(403, UPRIGHT), "violet"],
      source: "首领掉落",
      special: ["壶里乾坤，防御+160", { def: 160 }],
    },
    {
      name: "丹霞火凤",
      quality: 7,
      model: "404",
      art: [still(404), "red"],
      source: "首领掉落",
      special: ["凤鸣九天，暴击+300", { crit: 300 }],
    },
    {
      name: "幽都冥凰",
      quality: 8,
      model: "405",
      art: [still(405), "violet"],
      source: "挂机奇遇",
      foundAt: String(SourceJump.Road),
      special: ["冥火不灭，生命+12000", { hp: 12_000 }],
      row: { hide: 1 },
    },
    {
      name: "雪羽仙鹤",
      quality: 5,
      model: "406",
      art: [still(406, LONG), "blue"],
      source: "灵卵孵化",
      foundAt: String(AURA_JUMP),
      special: ["鹤舞九皋，闪避+140", { dodge: 140 }],
    },
    {
      name: "沧溟游龙",
      quality: 6,
      model: "407",
      art: [still(407, LONG), "jade"],
      source: "灵卵孵化",
      foundAt: String(AURA_JUMP),
      special: ["龙行雨施，攻击+180", { atk: 180 }],
    },
  ],
  talents: [
    {
      name: "疾驰",
      art: ["boots", "cyan"],
      desc: "来去如电，敌人难以捉摸。",
      attrs: { dodge: 120, ride_crit: 60, ride_critdam: 60 },
    },
    {
      name: "冲阵",
      art: ["charging-bull", "orange"],
      desc: "一往无前，势不可挡。",
      attrs: { atk: 140, ride_atk: 300, ride_dmgplus: 200, ride_dmgup: 120 },
    },
    { name: "灵契", art: ["jade-pendant", "jade"], desc: "心意相通，与主人共担伤害。", attrs: { hp: 2800 } },
  ],
  fetters: [
    { name: "云游四海", quality: 5, art: ["fluffy-cloud", "blue"], members: [1, 2, 3] },
    { name: "扶摇九霄", quality: 7, art: ["sun-cloud", "red"], members: [2, 3, 4] },
    { name: "五御巡天", quality: 8, art: ["galaxy", "violet"], members: [1, 2, 3, 4, 5], hidden: true },
  ],
});

/**
 * Only the rare mounts get their figure sheets here, while every entry of LOOKS gets a charging
 * effect under its model number. A new look therefore needs an entry in LOOKS to have an effect
 * when its rider uses the skill.
 */
export default defineContent(content, {
  texts: { s28: "礼包已全部购买" },
  json: { output: { [RideJump.grade]: "坐骑进阶", [RideJump.cards]: "坐骑幻化" } },
  // The skill's effect goes by the model of the mount that is ridden.
  animations: joinSheets(
    ...Object.entries(RARE_MOUNTS).map(([model, look]) => mount(model, look)),
    effectSheets(Object.fromEntries(Object.entries(LOOKS).map(([model, look]) => [model, charging(centred(look))]))),
  ),
});
