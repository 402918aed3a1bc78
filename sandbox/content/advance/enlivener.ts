/*
 * Builds the card system of the spirits, with their cards, talents, bonds, skill and sheets. Each
 * spirit is a single drawing function, and everything visible comes from it: a still for the card,
 * a moving figure, and the charging effect of the skill. The model number joins these uses to the
 * card that names it. The opening chapter is a shared constant, so the spirits' equipment moves
 * with it.
 */
import { enlivenerSystem } from "@/advance/enlivener/enlivenerSystem";
import { EnlivenerJump } from "@/advance/enlivener/protocol";
import { SkillType } from "@/battle/records/SkillType";
import { zither } from "../art/emblems";
import { defineContent } from "../build/defineContent";
import { atChapter } from "../core/privilegeRows";
import { effectSheets } from "../widgets/effects/effectSheets";
import { joinSheets } from "../world/figureSheets";
import { ENLIVENER_CHAPTER } from "./chapters";
import { brushSpirit, lanternSpirit, swordSpirit, zitherSpirit } from "./looks/enliveners";
import { showpieceSheets, stillOf } from "./looks/showpiece";
import { charging } from "./looks/skillLooks";
import { cardSystemContent } from "./shared/cardSystemContent";

/**
 * The artifacts use the numbers 7501 to 7504 for their own models as well, so a search for one of
 * them finds both tables. The skill below names "7501" as its attack and so depends on the first
 * entry.
 */
const LOOKS = { 7501: zitherSpirit, 7502: brushSpirit, 7503: lanternSpirit, 7504: swordSpirit };

/**
 * Unlike the swords, these drawings go to stillOf as they are, with no placement around them. Bond
 * members are places in the card list counted from 1, so a card put in the middle would change who
 * belongs to a bond. The lck_chance of 60 is the +6% of its text, in tenths of a percent; dodge,
 * atk and hp are flat amounts.
 */
const content = cardSystemContent(enlivenerSystem, {
  name: "器灵",
  art: ["spirit-child", "pink"],
  mood: "dawn",
  opens: atChapter(ENLIVENER_CHAPTER),
  preview: "百炼成灵，心意相通",
  gradeLink: EnlivenerJump.grade,
  cardsLink: EnlivenerJump.cards,
  food: { name: "灵韵露", art: ["water-drop", "pink"] },
  skill: {
    name: "万灵和鸣",
    art: ["ruyi", "pink"],
    type: SkillType.Enlivener,
    share: 1900,
    show: { atktype: "shoot", attack: "7501", bruise: "hit_spark", bruiseDelay: 280, atkrange: 260 },
  },
  cards: [
    {
      name: "琴灵·清商",
      quality: 4,
      model: "7501",
      art: [stillOf(LOOKS[7501]), "jade"],
      source: "首领掉落",
      special: ["琴音涤心，闪避+90", { dodge: 90 }],
    },
    {
      name: "笔灵·惊鸿",
      quality: 5,
      model: "7502",
      art: [stillOf(LOOKS[7502]), "blue"],
      source: "首领掉落",
      special: ["落笔惊风，攻击+160", { atk: 160 }],
    },
    {
      name: "灯灵·长明",
      quality: 6,
      model: "7503",
      art: [stillOf(LOOKS[7503]), "orange"],
      source: "首领掉落",
      special: ["长明不灭，生命+6000", { hp: 6000 }],
    },
    {
      name: "剑灵·霜华",
      quality: 7,
      model: "7504",
      art: [stillOf(LOOKS[7504]), "violet"],
      source: "首领掉落",
      special: ["剑心通明，会心几率+6%", { lck_chance: 60 }],
    },
  ],
  talents: [
    {
      name: "灵犀",
      art: ["heart-wings", "pink"],
      desc: "与主人心意相通，出手更准。",
      attrs: { hit: 180, dharma_crit: 60, dharma_critdam: 60 },
    },
    {
      name: "灵护",
      art: ["general-armor", "cyan"],
      desc: "灵气化衣，护持周身。",
      attrs: { hp: 3000, def: 120, soul_dmgdown: 60 },
    },
    {
      name: "灵威",
      art: ["star-swirl", "violet"],
      desc: "灵威浩荡，万物俯首。",
      attrs: { atk: 240, dharma_atk: 300, dharma_dmg: 200, dharma_dmgup: 120 },
    },
  ],
  fetters: [
    { name: "琴棋书画", quality: 5, art: [zither, "jade"], members: [1, 2, 3] },
    { name: "灵光普照", quality: 7, art: ["asian-lantern", "gold"], members: [2, 3, 4] },
  ],
});

/**
 * The jump ids used as keys are the same ones given above as gradeLink and cardsLink, so a link
 * and its label stay together.
 */
export default defineContent(content, {
  texts: { el_6: "器灵达到{}阶", el_7: "请先激活器灵" },
  json: { output: { [EnlivenerJump.grade]: "器灵进阶", [EnlivenerJump.cards]: "器灵幻化" } },
  // A model is both a figure and the effect that its skill sends at the foe.
  animations: joinSheets(
    ...Object.entries(LOOKS).flatMap(([model, draw]) => [
      showpieceSheets(model, draw),
      effectSheets({ [model]: charging(draw) }),
    ]),
  ),
});
