/*
 * Builds the game content of the fire card system. The recipe passed with fireSystem to
 * cardSystemContent holds the names, icons, skill, cards, talents and fetters, and the rows that
 * come back are merged with the texts, output labels and animations given at the end. LOOKS ties
 * the two steps together: its drawings give the cards their still icons and are later turned into
 * the animation sheets.
 */
import { fireSystem } from "@/advance/fire/fireSystem";
import { FireJump } from "@/advance/fire/protocol";
import { SkillType } from "@/battle/records/SkillType";
import { defineContent } from "../build/defineContent";
import { atChapter } from "../core/privilegeRows";
import { joinSheets } from "../world/figureSheets";
import { brazierFire, ghostFire, lotusFire, sunFire } from "./looks/fires";
import { showpieceSheets, stillOf } from "./looks/showpiece";
import { cardSystemContent } from "./shared/cardSystemContent";

/**
 * Keyed by model number. A card gives the same number as a string in its model field and again in
 * its stillOf lookup, so a changed key must be changed in both places or icon, model and animation
 * no longer agree.
 */
const LOOKS = { 7201: brazierFire, 7202: lotusFire, 7203: ghostFire, 7204: sunFire };

/**
 * The chapter in opens matches the 16 from which growthLoot lets bosses supply this system, so
 * move them together. Fetter members count from 1, and 1 to 4 cover the four cards. A special's
 * sentence and its number are written separately: exec_dmgup 150 reads as 15% and crit_dmgup 120
 * as 12%, so a new value needs a new sentence.
 */
const content = cardSystemContent(fireSystem, {
  name: "灵火",
  art: ["burning-embers", "orange"],
  mood: "inferno",
  opens: atChapter(16),
  preview: "收服天地灵火，焚尽群妖",
  gradeLink: FireJump.grade,
  cardsLink: FireJump.cards,
  food: { name: "火绒", art: ["small-fire", "red"] },
  richerFood: [
    { name: "炎晶", art: ["crystal-growth", "red"], exp: 50 },
    { name: "地心火髓", art: ["fire-gem", "gold"], exp: 200 },
  ],
  // Each grade adds a twentieth more than the first did.
  curve: "0,1,0.05,1.0001,1,1,1",
  stepItem: { name: "涅火石", art: ["burning-meteor", "violet"] },
  skill: {
    name: "灵火焚天",
    art: ["fire-ring", "orange"],
    type: SkillType.Fire,
    share: 1800,
    show: { bruise: "hit_flame", bruiseDelay: 500, atkrange: 280 },
  },
  cards: [
    {
      name: "赤炎炉火",
      quality: 4,
      model: "7201",
      art: [stillOf(LOOKS[7201]), "orange"],
      source: "首领掉落",
      special: ["炉火纯青，攻击+60", { atk: 60 }],
    },
    {
      name: "净世莲焰",
      quality: 5,
      model: "7202",
      art: [stillOf(LOOKS[7202]), "jade"],
      source: "首领掉落",
      special: ["莲焰不染，生命+3000", { hp: 3000 }],
    },
    {
      name: "九幽冥火",
      quality: 6,
      model: "7203",
      art: [stillOf(LOOKS[7203]), "violet"],
      source: "首领掉落",
      special: ["幽焰蚀骨，对残血之敌增伤+15%", { exec_dmgup: 150 }],
    },
    {
      name: "太阳真火",
      quality: 7,
      model: "7204",
      art: [stillOf(LOOKS[7204]), "gold"],
      source: "首领掉落",
      special: ["至阳至烈，暴击增伤+12%", { crit_dmgup: 120 }],
      specialFrom: 3,
    },
  ],
  talents: [
    {
      name: "燎原",
      art: ["wildfires", "orange"],
      desc: "星星之火，可以燎原。",
      attrs: { atk: 200, fire_atk: 300, fire_dmgplus: 200, fire_dmgup: 120 },
    },
    { name: "淬体", art: ["fire-shield", "red"], desc: "以灵火淬炼筋骨。", attrs: { hp: 2600, def: 90 } },
    {
      name: "爆燃",
      art: ["bright-explosion", "gold"],
      desc: "火势骤起，一击致命。",
      attrs: { crit: 180, crit_dam: 100, fire_crit: 60, fire_critdam: 60 },
    },
  ],
  fetters: [
    { name: "三昧同炉", quality: 5, art: ["fire-bowl", "orange"], members: [1, 2, 3] },
    { name: "阴阳共焰", quality: 7, art: ["eclipse-flare", "violet"], members: [2, 3, 4] },
    { name: "四火归元", quality: 8, art: ["burning-embers", "gold"], members: [1, 2, 3, 4] },
  ],
});

/**
 * Object.entries hands the model numbers over as strings, "7201" and so on, so a look added to
 * LOOKS gets its sheets without a change here.
 */
export default defineContent(content, {
  texts: {
    children45: "{}阶",
    fire_1: "请先激活灵火",
    fire_4: "突破",
    fire_5: "本阶已圆满，突破后可继续提升",
    fire_step_early: "灵火达到{}级后方可突破",
    mount14: "获取材料",
  },
  json: { output: { [FireJump.grade]: "灵火进阶", [FireJump.cards]: "灵火幻化" } },
  animations: joinSheets(...Object.entries(LOOKS).map(([model, draw]) => showpieceSheets(model, draw))),
});
