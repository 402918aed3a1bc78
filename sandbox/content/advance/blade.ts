/*
 * Builds the card system of the flying swords, together with two sets of sheets for each sword. A
 * look pairs a drawing with the colour of its light. The card's icon uses the bare drawing, while
 * shining adds a glow for the sword that is worn and for the effect that flies at the foe. Both
 * sets of sheets go by the same model number, which is also how the cards and the skill refer to
 * them.
 */
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { BladeJump } from "@/advance/blade/protocol";
import { SkillType } from "@/battle/records/SkillType";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { halo } from "../art/gradients";
import { ellipse } from "../art/svg";
import { defineContent } from "../build/defineContent";
import { atChapter } from "../core/privilegeRows";
import { effectSheets } from "../widgets/effects/effectSheets";
import { joinSheets } from "../world/figureSheets";
import { at, type Placement } from "../world/inking";
import { duskSabre, starSlab, sunBlade, waterSword } from "./looks/blades";
import { type Showpiece, showpieceSheets, stillOf } from "./looks/showpiece";
import { charging } from "./looks/skillLooks";
import { cardSystemContent } from "./shared/cardSystemContent";

/**
 * The skill's show names "251" as its attack, so the first entry serves every use of the skill's
 * effect as well as its own card. Renaming that key means changing the skill too.
 */
const LOOKS = {
  251: { draw: waterSword, light: 0x4ac8ff },
  252: { draw: duskSabre, light: 0xff4a8c },
  253: { draw: starSlab, light: 0x9a7cff },
  254: { draw: sunBlade, light: 0xff7a2c },
};
/**
 * The drawing is a function of the phase, which lets one entry serve the still icon and the moving
 * sheets alike.
 */
type Look = { draw: Showpiece; light: number };

/**
 * Only the drawing is taken from the look, so the icon shows the sword without its halo, turned by
 * 40 to lie aslant.
 */
const pictureOf = ({ draw }: Look) => stillOf((phase) => at({ turn: 40 }, draw(phase)));

/**
 * Returns a new drawing and renders nothing yet; the sheets call it with their own phases.
 */
function shining({ draw, light }: Look, placement: Placement): Showpiece {
  // The halo comes before the sword so that it is painted behind it. Both stand under one
  // placement, so the glow turns and shrinks with the blade.
  return (phase) => at(placement, ellipse(0, -8, 30, 54, { fill: halo(light, 0.7) }), draw(phase));
}

/**
 * Bond members count the cards from 1: with four cards, [2, 3, 4] reaches the last one. Chances
 * and damage shares are in tenths of a percent, so ex_chance 80 reads as +8% and blade_dmgup 90 as
 * +9%, but hit 80 is a flat +80. The text of a special is written by hand, so change it along with
 * its number.
 */
const content = cardSystemContent(bladeSystem, {
  name: "飞剑",
  attrTitle: "宝剑属性",
  art: ["winged-sword", "cyan"],
  mood: "frost",
  opens: atChapter(14),
  preview: "御剑千里，剑气纵横",
  gradeLink: BladeJump.grade,
  cardsLink: BladeJump.cards,
  food: { name: "淬剑石", art: ["stone-block", "cyan"] },
  skill: {
    name: "御剑诀",
    art: ["sword-brandish", "cyan"],
    type: SkillType.Blade,
    share: 1700,
    show: { atktype: "shoot", attack: "251", bruise: "hit_spark", bruiseDelay: 280, atkrange: 260 },
  },
  cards: [
    {
      name: "秋水剑",
      quality: 4,
      model: "251",
      art: [pictureOf(LOOKS[251]), "cyan"],
      source: "首领掉落",
      special: ["剑光如水，命中+80", { hit: 80 }],
    },
    {
      name: "落霞刃",
      quality: 5,
      model: "252",
      art: [pictureOf(LOOKS[252]), "pink"],
      source: "首领掉落",
      special: ["霞光夺目，卓越几率+8%", { ex_chance: 80 }],
    },
    {
      name: "星陨重剑",
      quality: 6,
      model: "253",
      art: [pictureOf(LOOKS[253]), "violet"],
      source: "首领掉落",
      special: ["重剑无锋，重击几率+5%", { cudgel_chance: 50 }],
    },
    {
      name: "大日天锋",
      quality: 7,
      model: "254",
      art: [pictureOf(LOOKS[254]), "gold"],
      source: "首领掉落",
      special: ["一剑破晓，飞剑增伤+9%", { blade_dmgup: 90 }],
    },
  ],
  talents: [
    {
      name: "剑心",
      art: ["heart-inside", "cyan"],
      desc: "剑心通明，出手从无虚发。",
      attrs: { hit: 150, blade_crit: 60, blade_critdam: 60 },
    },
    {
      name: "剑意",
      art: ["energy-sword", "violet"],
      desc: "意在剑先，锋芒更盛。",
      attrs: { atk: 200, ex_dam: 200, ex_dmgup: 150 },
    },
    {
      name: "剑罡",
      art: ["sword-array", "gold"],
      desc: "剑气成罡，环护周身。",
      attrs: { hp: 2200, def: 90, blade_dmgplus: 200 },
    },
  ],
  fetters: [
    { name: "三才剑阵", quality: 5, art: ["all-for-one", "cyan"], members: [1, 2, 3] },
    { name: "日月星辉", quality: 7, art: ["crossed-swords", "gold"], members: [2, 3, 4] },
  ],
});

/**
 * Each sword yields two entries, hence flatMap: a figure for the weapon part, turned by 18, and an
 * effect turned by 90 and scaled to 0.85.
 */
export default defineContent(content, {
  json: { output: { [BladeJump.grade]: "飞剑进阶", [BladeJump.cards]: "飞剑幻化" } },
  animations: joinSheets(
    ...Object.entries(LOOKS).flatMap(([model, look]) => [
      showpieceSheets(model, shining(look, { turn: 18 }), AvatarConsts.PART_WEAPON),
      // Point first, as its skill sends it at the foe.
      effectSheets({ [model]: charging(shining(look, { turn: 90, scale: 0.85 })) }),
    ]),
  ),
});
