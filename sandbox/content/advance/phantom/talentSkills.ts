/*
 * Expands one table of skill groups into the rows, pictures, opening conditions and drops of the
 * phantom's skill page. GROUPS drives nearly all of it: the loop, the card frames, the
 * PHANTOM_SKILL setting and the icon files each number the groups from 1 by their order there. A
 * single item, INSIGHT, is named by the rows of every group, defined as goods and listed in the
 * drop table. The loop has to fill the book before the export reads its content.
 */
import { phantomArt, phantomIcons } from "@/advance/phantom/phantomArt";
import { ACTIVE_CARDS_CONDITION, PhantomJump, PhantomSwitch, PhantomType } from "@/advance/phantom/protocol";
import { UIConst } from "@/core/ui/UIConst";
import { SourceJump } from "@/items/tips/protocol";
import { LEVELS_PER_CHAPTER } from "@/world/drops/rules";
import type { Tone } from "../../art/color";
import { emblem } from "../../art/icon";
import { litGround } from "../../art/ornaments";
import { picture } from "../../art/picture";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { skillIcon } from "../../art/recipes/skillIcon";
import { rect } from "../../art/svg";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { defineGoods } from "../../core/goods/defineGoods";
import { allOf, atChapter, privilegeRows } from "../../core/privilegeRows";
import { itemOf, RowBook } from "../shared/RowBook";
import { addTreeSkills, type TreeSkill, treeSkillOf } from "../shared/skillTree";

/**
 * A chapter. It opens the page and, times LEVELS_PER_CHAPTER, sets the level from which INSIGHT
 * drops, so that both begin together.
 */
const OPENS_AT = 33;
/** Of each kill, in per mille. */
const DROP_CHANCE = 8;
const INSIGHT = itemOf(PhantomType.skill);

/**
 * It has no number of its own: its place in GROUPS decides that, so inserting or reordering groups
 * shifts the skill ids, frames and icons of those behind.
 */
interface Group {
  name: string;
  tone: Tone;
  /** The active cards that open it. */
  cards: number;
  icon: string;
  /**
   * In tree order. The skill at place 0 stands for the whole group in PHANTOM_SKILL.
   */
  skills: readonly TreeSkill[];
}

const GROUPS: readonly Group[] = [
  {
    name: "战神",
    tone: "red",
    cards: 1,
    icon: "crossed-swords",
    skills: [
      ["破军", "boss_dmg_atk", 5, "sword-brandish", "一式破军，对首领造成的伤害提高{}%。"],
      ["锐意", "crit", 20, "spiky-explosion"],
      ["洞察", "hit", 20, "third-eye"],
      ["战狂", "atk", 80, "swords-power"],
      ["血怒", "hp", 1000, "heart-drop"],
      ["铁骨", "def", 30, "ribcage"],
      ["神临", "henshin_dmgup", 10, "fire-ring"],
    ],
  },
  {
    name: "守护",
    tone: "blue",
    cards: 2,
    icon: "shield-reflect",
    skills: [
      ["金身", "boss_dmg_def", 5, "energy-shield", "金身不坏，受到首领的伤害降低{}%。"],
      ["厚土", "hp", 1600, "stone-block"],
      ["灵步", "dodge", 20, "sprint"],
      ["不动", "def", 60, "mountains"],
      ["回春", "hp", 2000, "jade-vase"],
      ["镇岳", "def", 70, "mountaintop"],
      ["恒久", "henshin_time", 300, "hourglass"],
    ],
  },
  {
    name: "通灵",
    tone: "violet",
    cards: 3,
    icon: "spark-spirit",
    skills: [
      ["聚灵", "shikigami_dmgup", 10, "spiral-arrow", "灵气相引，式神造成的伤害提高{}%。"],
      ["幽瞳", "hit", 30, "semi-closed-eye"],
      ["魂燃", "crit", 30, "burning-embers"],
      ["夺魄", "atk", 120, "ghost"],
      ["炼神", "hp", 2400, "crystal-ball"],
      ["虚步", "dodge", 30, "wind-slap"],
      ["通神", "henshin_skilldmgup", 15, "wings"],
    ],
  },
  // Announced, and never opened yet.
  { name: "？？？", tone: "ink", cards: 4, icon: "vortex", skills: [["混沌", "atk", 200, "vortex"]] },
];

const book = new RowBook();
for (const [index, { name, skills }] of GROUPS.entries()) {
  const group = { group: index + 1, name, item: INSIGHT, skills };
  // The callback returns each son type unchanged, so the tree's own numbering goes into the rows.
  addTreeSkills(book, PhantomType.skill, group, (sonType) => sonType);
}

/**
 * Pairs of frame name and picture. The pattern takes what lies between the dot and `_png`, so
 * `a.b_png` gives `b`. A name of another shape gives an empty key, and equal keys overwrite each
 * other in the sheet.
 */
const cardFrames = GROUPS.map(({ tone, icon }, index) => [
  /^\w+\.(\w+)_png$/.exec(phantomArt(`skill_item_${index + 1}`))?.[1] ?? "",
  picture(112, 84, () => [
    rect(2, 2, 108, 80, { rx: 12, fill: litGround(tone), stroke: 0xd99a2b, strokeWidth: 2.5 }),
    emblem(icon, 56, 34, 46, tone === "ink" ? "silver" : tone),
  ]),
]);

const goods = defineGoods([
  {
    tid: INSIGHT,
    name: "神通玉简",
    qua: 5,
    desc: "用于突破幻神神通。",
    surplus: 20,
    jumpid: [PhantomJump.bless, SourceJump.Road].join(),
    fucjumpid: PhantomJump.skills,
    art: goodsIcon("tied-scroll", "violet", { mark: "通" }),
  },
]);
const functions = defineFunctions([{ id: PhantomSwitch.Skills, name: "幻神神通", opens: atChapter(OPENS_AT) }]);
/**
 * Each slot asks for everything in its `allOf`: the first only for chapter 5, the second for two
 * active cards and chapter 16, the third for three and chapter 26.
 */
const slots = privilegeRows(PhantomType.fightSlot, 1, [
  allOf(atChapter(5)),
  allOf([ACTIVE_CARDS_CONDITION, 2], atChapter(16)),
  allOf([ACTIVE_CARDS_CONDITION, 3], atChapter(26)),
]);

/**
 * PHANTOM_SKILL joins the groups with `|`, each as the id of its first skill, a comma and the
 * cards it needs. The icon files walk the same places, taking the fourth entry of each skill as
 * its picture and the tone from its group.
 */
export default defineContent(book.content, goods, functions, {
  texts: { phantom_tab_skills: "神通", phantom023: "需激活{}位幻神" },
  config: { PHANTOM_SKILL: GROUPS.map(({ cards }, index) => `${treeSkillOf(index + 1, 0)},${cards}`).join("|") },
  json: {
    desc: {
      PHANTOM_SKILL:
        "1.激活足够的幻神，即可开启对应的神通。\n2.每门神通有七式，先修主式，再修其余。\n3.突破消耗神通玉简，可由神魔祈福与挂机掉落获得。",
    },
  },
  sheets: { phantomgod: { group: UIConst.PHANTOM_XIAN, frames: Object.fromEntries(cardFrames) } },
  tables: {
    droptemp: rowsBy("id", [
      { id: PhantomType.skill, chance: DROP_CHANCE, goods: [INSIGHT], fromLevel: OPENS_AT * LEVELS_PER_CHAPTER },
    ]),
    privilegetemp: slots,
  },
  files: Object.fromEntries(
    GROUPS.flatMap(({ skills, tone }, index) =>
      skills.map(([, , , icon], place) => [
        phantomIcons.getSkillIcon(treeSkillOf(index + 1, place)),
        skillIcon(icon, tone),
      ]),
    ),
  ),
});
