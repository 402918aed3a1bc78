/*
 * Builds the page of the four big skills: their stars, the grade and pill they share, the goods
 * that pay for these, and the art of each cast. A loop over BIG_SKILLS feeds a SkillBook, which
 * collects rows, shows, icons and goods. The creature of an entry is used twice at the end, for a
 * sheet of animations and for the still in the skeleton that sweeps the screen. The export reads
 * the book's content, so all additions must come before it.
 */
import { SkillType } from "@/battle/records/SkillType";
import { type SkillShow, skillIdOf } from "@/battle/records/skillTables";
import { SkillTrack } from "@/battle/skills/protocol";
import { IconManager } from "@/core/resources/IconManager";
import { BIG_SLOT_PRIVILEGE, FIRST_BIG_SKILL, SkillJump } from "@/cultivation/skills/protocol";
import { pill } from "../../advance/shared/pills";
import { basicAttrs, itemOf } from "../../advance/shared/RowBook";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { pageScenery } from "../../art/recipes/pageScenery";
import { skillBust } from "../../battle/skillBust";
import { defineContent } from "../../build/defineContent";
import { allOf, atChapter, atLevel, privilegeRows } from "../../core/privilegeRows";
import { beast } from "../../world/creatures/beast";
import { bird } from "../../world/creatures/hillFolk";
import type { Creature } from "../../world/creatures/motion";
import { creatureScreenSheet, creatureStill } from "../../world/creatures/recipes";
import { serpent, turtle } from "../../world/creatures/waterFolk";
import { joinSheets } from "../../world/figureSheets";
import { SkillChapter } from "../skillLoot";
import { type Art, SkillBook, shareAt, TOP_GRADE, TOP_STAR } from "./SkillBook";

/**
 * The order fixes the ids: the position gives the son type, the family and the star item, so a new
 * skill belongs at the end. The model names the creature's sheet and the bust as well as the row's
 * modulstr, and has to be unique.
 */
const BIG_SKILLS: {
  name: string;
  model: string;
  qua: number;
  art: Art;
  creature: Creature;
  show: SkillShow;
  effect: string;
}[] = [
  {
    name: "青龙破海",
    model: "7951",
    qua: 4,
    art: ["sea-dragon", "cyan"],
    creature: serpent(0x3cb8a0, 0xe6fff4, 0x2468b8),
    show: { atktype: "impale", attack: "skill_frost", bruise: "hit_frost" },
    effect: "青龙出海",
  },
  {
    name: "白虎裂天",
    model: "7952",
    qua: 5,
    art: ["tiger-head", "gold"],
    creature: beast(0xf4f6fa, { ears: "round", striped: true, mane: 0x9cc4f0, eyes: 0x3c8ce4 }),
    show: { atktype: "bruise", attack: "skill_swords", bruise: "hit_spark", bruiseMaxDelay: 800 },
    effect: "白虎裂空",
  },
  {
    name: "朱雀焚世",
    model: "7953",
    qua: 6,
    art: ["phoenix", "red"],
    creature: bird(0xff6a3c, 0xa81c34, 0xffd84c),
    show: { atktype: "bruise", attack: "skill_golden", bruise: "hit_flame" },
    effect: "朱雀展翼",
  },
  {
    name: "玄武镇渊",
    model: "7954",
    qua: 7,
    art: ["turtle-shell", "violet"],
    creature: turtle(0x6a5cb8, 0x241c58, 0x9cf0ff, 0x4fc0a8),
    show: { atktype: "bruise", attack: "boss_quake", bruise: "hit_shadow" },
    effect: "玄武镇世",
  },
];

/** The skeleton that sweeps across the screen at a cast. */
const bustOf = (model: string): string => `skill_bust_${model}`;

/**
 * The page link given here becomes the fucjumpid of the goods added through the book, unless a
 * recipe names its own.
 */
const book = new SkillBook(SkillJump.BigSkill);

for (const [index, { name, model, qua, art, show, effect }] of BIG_SKILLS.entries()) {
  const id = { masType: SkillTrack.BigStar, sonType: FIRST_BIG_SKILL + index };
  const family = SkillType.Big * 1000 + index + 1;
  const item = itemOf(SkillTrack.BigStar, index + 1);
  const attrid = book.addAttrs(id, [basicAttrs(12 * qua)]);
  // Level 0 serves as a base without a skill row of its own, since addSkill makes levels 1 to 10.
  const skillid = skillIdOf(family, 0);
  book.addRow({
    ...id,
    name,
    qua,
    icon: family,
    modulstr: model,
    maxgrade: TOP_STAR,
    cost: `${item},3`,
    attrid,
    skillid,
  });
  // Settings shared by the four casts. The entry's show comes last, which lets the second skill
  // add its bruiseMaxDelay. The bust name must come from bustOf, because the skeletons in the
  // export are stored under the same name.
  const cast = {
    action: "aII",
    actType: 1,
    atkfre: 1000,
    bruiseDelay: 300,
    atkrange: 360,
    shakeRate: 100,
    shakeRange: 5,
    shakeTime: 300,
    bust: bustOf(model),
    ...show,
  };
  // Passing a show makes addSkill register the cast as well as the levels. The base share rises by
  // 700 for each skill, so the third starts at 5600, or 560%, and reaches 10640 at level 10.
  book.addSkill({ family, name, art, sort: 1, show: cast }, (level) => ({
    cd: 20,
    atkcount: 8,
    damagep1: shareAt(4200 + 700 * index, level),
    desc: `${effect}，对至多8个敌人造成${shareAt(4200 + 700 * index, level) / 10}%伤害。`,
  }));
  // Takes the son type from the id of the row above, so the item is tied to the stars of this
  // skill, with TOP_STAR as the limit.
  book.addStarGoods(id, {
    tid: item,
    name: `${name}真印`,
    qua,
    desc: `圣兽留下的真印，可激活大招“${name}”或为其升星。`,
    art: goodsIcon("dragon-orb", art[1]),
  });
}

/** The smelting coins that a drop of blood yields once the skills need no more. */
const COINS_PER_DROP = 4;
const BIG_FOOD = itemOf(SkillTrack.BigGrade);
const BIG_PILL = itemOf(SkillTrack.BigPill);
const bigGrade = { masType: SkillTrack.BigGrade, sonType: FIRST_BIG_SKILL };
const bigPill = { masType: SkillTrack.BigPill, sonType: 1 };
// One grade for all big skills, kept under the first son type. The food added below repeats the
// same track, son type and maxgrade.
book.addRow({
  ...bigGrade,
  maxgrade: TOP_GRADE,
  cost: `${BIG_FOOD}`,
  attrid: book.addAttrs(bigGrade, [basicAttrs(10)]),
});
// The + 1 steps from the id that addAttrs returns to its first record, the only one the pill has.
book.addRow({ ...bigPill, maxgrade: 1, cost: `${BIG_PILL}`, attrid: book.addAttrs(bigPill, [basicAttrs(12)]) + 1 });
book.addFood(
  { ...bigGrade, maxgrade: TOP_GRADE },
  {
    tid: BIG_FOOD,
    name: "圣兽精血",
    qua: 4,
    desc: "四方圣兽的精血，可提升大招的等级。",
    art: goodsIcon("gourd", "red"),
  },
  COINS_PER_DROP,
);
// The pill goes through addGoods and not addFood, so it is not tied to a row and has no yield in
// coins.
book.addGoods({
  tid: BIG_PILL,
  name: "圣兽丹",
  qua: 5,
  desc: "服用后永久提升属性，大招的星级越高，可服用的越多。",
  art: pill("gold", "paw"),
});

/**
 * Three slots, opened by chapter 14, level 60 and level 100 in that order.
 */
const slots = [allOf(atChapter(SkillChapter.Books)), allOf(atLevel(60)), allOf(atLevel(100))];

/**
 * The skeletons are keyed by the path that IconManager makes of the bust name. Of an entry's art
 * the tone alone is used there, as the picture comes from the creature.
 */
export default defineContent(book.content, {
  tables: { privilegetemp: privilegeRows(BIG_SLOT_PRIVILEGE, 1, slots) },
  animations: joinSheets(...BIG_SKILLS.map(({ model, creature }) => creatureScreenSheet(model, creature))),
  skeletons: Object.fromEntries(
    BIG_SKILLS.map(({ name, model, art: [, tone], creature }) => [
      IconManager.getBonesByName(bustOf(model)),
      skillBust(name, tone, creatureStill(creature)),
    ]),
  ),
  images: pageScenery({ big_skill: ["frost", 0.55, "terrace"] }),
  json: { output: { [SkillJump.BigSkill]: "大招" } },
  texts: {
    skill_tab_big: "大招",
    skill_worn: "出战中",
    skill_fight_none: "激活大招后，便可在此安排出战",
    skill_fight_hint: "选择下方大招，再点击出战位；战斗中施放最后放入的大招",
    skill_pill_room: "大招每升一星，可多服用{}颗",
    skill_choose_big: "请先选择一个已激活的大招",
    skill_use: "出战",
    skill_pills: "圣兽丹",
    skill_fight_slots: "出战",
    skill100: "已达最高星级",
    skill109: "大招属性",
    skill200: "大招出战",
    skill203: "大招升星",
    upg_148: "大招",
    public119: "{}级",
  },
});
