/*
 * Builds the card system of the artifacts: their rows, pictures, talents, bonds and figures. One
 * table of looks, keyed by model number, feeds both uses of a weapon's drawing: pictureOf turns a
 * look into the still on the card, and the export turns the same look into the figure's sheets.
 * The card list ties the two together by naming the model. Position in that list matters, because
 * bonds and the story about the halberd refer to cards by their place, counted from 1.
 */
import { artifactSystem } from "@/advance/artifact/artifactSystem";
import { ArtifactJump } from "@/advance/artifact/protocol";
import { SkillType } from "@/battle/records/SkillType";
import { AlbumType } from "@/collection/album/albumRows";
import { SourceJump } from "@/items/tips/protocol";
import { defineContent } from "../build/defineContent";
import { atChapter } from "../core/privilegeRows";
import { weapon } from "../world/doll/recipes";
import { armament, type Weapon } from "../world/doll/weapon";
import { joinSheets } from "../world/figureSheets";
import { at } from "../world/inking";
import { CardStory } from "./cardStories";
import { swordTomb } from "./looks/chambers";
import { stillOf } from "./looks/showpiece";
import { cardSystemContent } from "./shared/cardSystemContent";
import { godwareCard } from "./shared/godwareSource";

/**
 * Keyed by model number. The satisfies clause checks each entry against Weapon yet keeps the exact
 * keys, so LOOKS[7501] is known to exist, while a lookup of a model that has no entry does not
 * compile under strict settings.
 */
const LOOKS = {
  7501: { blade: "fan", steel: 0xbfe8d4, light: 0x5cd6a4, radiant: true },
  7502: { blade: "lotus", steel: 0xf9b4d0, light: 0xff6fa8, radiant: true },
  7503: { blade: "crescent", steel: 0x9fb0ff, light: 0x7c6cff, radiant: true },
  7504: { blade: "halberd", steel: 0xf8cf5c, light: 0xff7a3c, radiant: true },
  7505: { blade: "regal", steel: 0xd8fff0, light: 0x3ce0b0, radiant: true },
  7506: { blade: "axe", steel: 0xffd9a0, light: 0xff5c3c, radiant: true },
} satisfies Record<string, Weapon>;

/** The son type of the one of the highest quality, which only the road has. */
export const PEERLESS_ARTIFACT = 6;

/**
 * The callback ignores the phase, since a weapon's icon does not move. The shift, turn and scale
 * place the whole armament in the icon's frame and leave the look itself untouched, so the worn
 * figure is not affected.
 */
const pictureOf = (look: Weapon) => stillOf(() => at({ x: -17, y: 29, turn: 30, scale: 0.95 }, armament(look)));

/**
 * The order of the cards is part of the data. Members [2, 3, 4] mean the second to fourth cards,
 * the halberd's story pays out card 4, and PEERLESS_ARTIFACT is 6 because the axe stands sixth.
 * Add new cards at the end, or move those numbers too. Chances are in tenths of a percent, so
 * soul_chance 60 is the +6% of its text, while atk 450 is a plain amount. The fifth card takes its
 * remaining fields from godwareCard.
 */
const content = cardSystemContent(artifactSystem, {
  name: "神兵",
  art: ["relic-blade", "cyan"],
  mood: swordTomb(),
  opens: atChapter(27),
  preview: "剑冢重开，神兵择主",
  gradeLink: ArtifactJump.grade,
  cardsLink: ArtifactJump.cards,
  food: { name: "玄铁精", art: ["metal-bar", "cyan"] },
  skill: {
    name: "万兵归宗",
    art: ["sword-array", "cyan"],
    type: SkillType.Artifact,
    share: 1700,
    show: { atktype: "impale", attack: "skill_swords", bruiseDelay: 260, atkrange: 260 },
  },
  album: AlbumType.Arms,
  cards: [
    {
      name: "青岚扇",
      quality: 4,
      model: "7501",
      art: [pictureOf(LOOKS[7501]), "jade"],
      source: "首领掉落",
      special: ["岚风护身，闪避+100", { dodge: 100 }],
    },
    {
      name: "并蒂莲剑",
      quality: 5,
      model: "7502",
      art: [pictureOf(LOOKS[7502]), "pink"],
      source: "首领掉落",
      special: ["并蒂同心，生命+4000", { hp: 4000 }],
    },
    {
      name: "噬月刀",
      quality: 6,
      model: "7503",
      art: [pictureOf(LOOKS[7503]), "violet"],
      source: "首领掉落",
      special: ["月蚀摄魂，摄魂几率+6%", { soul_chance: 60 }],
    },
    {
      name: "破天戟",
      quality: 7,
      model: "7504",
      art: [pictureOf(LOOKS[7504]), "gold"],
      source: "首领掉落",
      special: ["一戟破天，攻击+450", { atk: 450 }],
      row: { p9: CardStory.Halberd },
    },
    {
      name: "万宗道剑",
      quality: 8,
      model: "7505",
      art: [pictureOf(LOOKS[7505]), "jade"],
      ...godwareCard,
    },
    {
      name: "开天神斧",
      quality: 9,
      model: "7506",
      art: [pictureOf(LOOKS[7506]), "red"],
      source: "挂机奇遇",
      foundAt: String(SourceJump.Road),
      special: ["一斧开天，攻击+1200", { atk: 1200 }],
    },
  ],
  talents: [
    {
      name: "开锋",
      art: ["sword-brandish", "cyan"],
      desc: "神兵开锋，无坚不摧。",
      attrs: { atk: 200, defdefy: 150, fancyweapondam: 200, fancyweapon_dmup: 120 },
    },
    {
      name: "剑鸣",
      art: ["sonic-boom", "violet"],
      desc: "剑鸣摄魂，敌人避无可避。",
      attrs: { hit: 200, soul_dam: 200, soul_dmgup: 150 },
    },
    { name: "镇岳", art: ["sword-altar", "jade"], desc: "兵魂镇岳，身如磐石。", attrs: { hp: 2600, def: 100 } },
  ],
  fetters: [
    { name: "风月同辉", quality: 5, art: ["crossed-swords", "jade"], members: [1, 2, 3] },
    { name: "诸天兵主", quality: 7, art: ["sword-altar", "gold"], members: [2, 3, 4] },
  ],
});

/**
 * Object.entries gives the model numbers as strings, the form in which the cards name them, so a
 * new look gets its sheets here without another edit.
 */
export default defineContent(content, {
  json: { output: { [ArtifactJump.grade]: "神兵进阶", [ArtifactJump.cards]: "神兵幻化" } },
  animations: joinSheets(...Object.entries(LOOKS).map(([model, look]) => weapon(model, look))),
});
