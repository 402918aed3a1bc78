/*
 * Builds the content of the wings card system from one recipe of cards, talents and fetters.
 * cardSystemContent combines that recipe with wingSystem, and defineContent then adds the two link
 * names and the animation sheets. A look is a plain Wings value: it is drawn as the still picture
 * on a card, and for the four looks declared here also as animation sheets. A card's model and the
 * first argument of wings() carry the same number, so the two lists have to be changed together.
 */
import { PinionJump } from "@/advance/wings/protocol";
import { wingSystem } from "@/advance/wings/wingSystem";
import { SkillType } from "@/battle/records/SkillType";
import { AlbumType } from "@/collection/album/albumRows";
import { SourceJump } from "@/items/tips/protocol";
import { ShopJump } from "@/shop/frame/protocol";
import { defineContent } from "../build/defineContent";
import { atChapter } from "../core/privilegeRows";
import { wings } from "../world/doll/recipes";
import { WINGS } from "../world/doll/wardrobe";
import { spreadWings, type Wings } from "../world/doll/wings";
import { joinSheets } from "../world/figureSheets";
import { at } from "../world/inking";
import { CardStory } from "./cardStories";
import { stillOf } from "./looks/showpiece";
import { CardKind } from "./shared/CardSystemRecipe";
import { cardSystemContent } from "./shared/cardSystemContent";
import { godwareCard } from "./shared/godwareSource";

/**
 * Goes both into the picture of card 304 and into the sheets for "304", so a change of shape or
 * colour here reaches the two at once. The three looks below are shared in the same way by cards
 * 305 to 307.
 */
const PHOENIX: Wings = { shape: "flames", color: 0xffb04c, accent: 0xe8483a };

const CRYSTAL: Wings = { shape: "blades", color: 0x9af0ff, accent: 0x2f8ce0 };

const RAINBOW: Wings = { shape: "butterfly", color: 0xb8a0ff, accent: 0x6ff0d8 };

const SERAPHIC: Wings = { shape: "fourfold", color: 0xfff4dc, accent: 0xf8a8d8 };

/** The son type of those that are only for sale. */
export const PAID_WINGS = 6;
/** The son type of those of the highest quality, which only the road has. */
export const PEERLESS_WINGS = 7;

/**
 * The drawing is handed to stillOf as a function rather than as finished markup. The shift of 4
 * and the scale of 0.68 apply to each card alike, so the seven pictures keep the same proportions.
 */
const pictureOf = (look: Wings) => stillOf(() => at({ y: 4, scale: 0.68 }, spreadWings(look)));

/**
 * Members of a fetter are numbers, not names: 1, 2 and 3 fit the first three cards counted from
 * one, so a card put in between would shift what the fetters mean. Rates are in thousandths, as
 * fullpow_dmgup 100 is described as +10%, while dodge, hit, hp and atk in the specials are the
 * plain amounts their texts give. A number repeated in a text, such as 60 for dodge, has to be
 * changed in both places.
 */
const content = cardSystemContent(wingSystem, {
  name: "仙翼",
  art: ["wings", "cyan"],
  opens: atChapter(8),
  preview: "背生双翼，御风而行",
  gradeLink: PinionJump.grade,
  cardsLink: PinionJump.cards,
  food: { name: "灵羽", art: ["feather", "cyan"] },
  skill: {
    name: "天羽风暴",
    art: ["two-feathers", "cyan"],
    type: SkillType.Pinion,
    share: 1500,
    show: { atktype: "impale", attack: "skill_frost", bruiseDelay: 240, atkrange: 260 },
  },
  album: AlbumType.Attire,
  cards: [
    {
      name: "流云雪羽",
      quality: 4,
      model: "301",
      art: [pictureOf(WINGS[301]), "blue"],
      source: "关卡奖励",
      special: ["羽轻如云，闪避+60", { dodge: 60 }],
    },
    {
      name: "梦蝶花翼",
      quality: 5,
      model: "302",
      art: [pictureOf(WINGS[302]), "pink"],
      source: "首领掉落",
      special: ["蝶影迷踪，命中+120", { hit: 120 }],
    },
    {
      name: "金乌剑翎",
      quality: 6,
      model: "303",
      art: [pictureOf(WINGS[303]), "gold"],
      source: "首领掉落",
      special: ["翎锋似剑，气血充盈时增伤+10%", { fullpow_dmgup: 100 }],
      row: { p9: CardStory.SunWings },
    },
    {
      name: "涅槃凰羽",
      quality: 7,
      model: "304",
      art: [pictureOf(PHOENIX), "red"],
      source: "首领掉落",
      special: ["百羽朝凰，每拥有一对羽翼，生命+2000", { hp: 2000 }, 4],
    },
    {
      name: "玄矿晶翼",
      quality: 8,
      model: "305",
      art: [pictureOf(CRYSTAL), "cyan"],
      ...godwareCard,
    },
    {
      name: "霓虹幻蝶",
      quality: 8,
      model: "306",
      art: [pictureOf(RAINBOW), "pink"],
      special: ["虹光绕体，攻击+600", { atk: 600 }],
      source: "每月商店",
      foundAt: String(ShopJump.Month),
      row: { p4: CardKind.Paid },
    },
    {
      name: "太初圣翼",
      quality: 9,
      model: "307",
      art: [pictureOf(SERAPHIC), "pink"],
      source: "挂机奇遇",
      foundAt: String(SourceJump.Road),
      special: ["四翼齐展，生命+18000", { hp: 18_000 }],
    },
  ],
  talents: [
    { name: "御风", art: ["whirlwind", "jade"], desc: "乘风而起，身法更为灵动。", attrs: { dodge: 150 } },
    {
      name: "翎刃",
      art: ["spear-feather", "orange"],
      desc: "根根翎羽，皆可化作利刃。",
      attrs: { atk: 160, duel_dmgup: 80, fancywingdam: 200, fancywing_dmup: 120 },
    },
    { name: "羽护", art: ["wings", "blue"], desc: "双翼合拢，护住周身要害。", attrs: { hp: 2400, def: 80 } },
  ],
  fetters: [
    { name: "云蝶逐日", quality: 5, art: ["butterfly", "violet"], members: [1, 2, 3] },
    { name: "百鸟朝凰", quality: 7, art: ["phoenix", "red"], members: [2, 3, 4] },
  ],
});

/**
 * The keys are computed from the same PinionJump members that the recipe uses as gradeLink and
 * cardsLink, so each name stays with its link if a number changes.
 */
export default defineContent(content, {
  json: { output: { [PinionJump.grade]: "仙翼进阶", [PinionJump.cards]: "仙翼幻化" } },
  // The first three looks are the wardrobe's.
  animations: joinSheets(wings("304", PHOENIX), wings("305", CRYSTAL), wings("306", RAINBOW), wings("307", SERAPHIC)),
});
