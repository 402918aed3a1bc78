/*
 * Builds the talent trees of four groups, with their skill icons, group tiles and emblems, and the
 * marks that sort skills by attribute. The loop over `GROUPS` adds rows and pictures to one book.
 * The export then joins these with the function switch, the meridian lines and a config text of
 * opening conditions. Groups, marks and places in a tree are all numbered by position, so the
 * order of the lists matters.
 */
import type { AttrKey } from "@/core/attributes/attributeKeys";
import { RoadGoods, RoadJump, RoadSwitch, RoadTrack } from "@/fairy/road/protocol";
import { roadArt } from "@/fairy/road/roadArt";
import { RowBook } from "../../advance/shared/RowBook";
import { addTreeSkills, type TreeSkill, treeSkillOf } from "../../advance/shared/skillTree";
import type { Tone } from "../../art/color";
import { emblem, icon } from "../../art/icon";
import { litGround } from "../../art/ornaments";
import { picture } from "../../art/picture";
import { textBadge } from "../../art/recipes/badge";
import { pageScenery } from "../../art/recipes/pageScenery";
import { skillIcon } from "../../art/recipes/skillIcon";
import { path, rect } from "../../art/svg";
import { defineContent } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { atChapter } from "../../core/privilegeRows";
import { BODY_SKILL_CHAPTER } from "./chapters";
import { type Discipline, meridianBody } from "./meridianBody";

interface Group {
  name: string;
  tone: Tone;
  /**
   * Chooses what `meridianBody` draws around the figure.
   */
  discipline: Discipline;
  /** The rebirth grade that opens it. */
  rebirth: number;
  /**
   * The first skill is the main one: its id stands for the whole group in `FAIRYROAD_MAGIC_OPEN`.
   */
  skills: readonly TreeSkill[];
}

/** The marks of the attributes, by the number in `p4`. */
const MARKS: readonly [keys: readonly AttrKey[], word: string, tone: Tone][] = [
  [["atk", "crit", "hit", "crit_dmgup", "truedam", "spelldmg"], "攻", "red"],
  [["hp", "def", "boss_dmg_def", "absdef", "spellresistup"], "守", "jade"],
  [["dodge", "block", "spellresist"], "御", "cyan"],
  [["pvp_damup", "pvp_dmgres"], "战", "violet"],
  [["shikigami_dmgup"], "灵", "gold"],
];

/**
 * A group's number is its position from 1, and it goes into skill ids and picture names. Add new
 * groups at the end, or the later ones are renumbered.
 */
const GROUPS: readonly Group[] = [
  {
    name: "炼体",
    tone: "orange",
    discipline: "flesh",
    rebirth: 1,
    skills: [
      ["金刚", "boss_dmg_def", 5, "stone-block", "金刚不坏，受到首领的伤害降低{}%。"],
      ["铜皮", "absdef", 12, "ribcage"],
      ["铁骨", "def", 60, "mountains"],
      ["不灭", "hp", 3000, "jade-vase"],
      ["蛮力", "atk", 80, "fist"],
      ["裂石", "crit", 40, "spiky-explosion"],
      ["崩山", "truedam", 20, "mountaintop"],
    ],
  },
  {
    name: "炼气",
    tone: "cyan",
    discipline: "breath",
    rebirth: 7,
    skills: [
      ["周天", "crit_dmgup", 10, "spiral-arrow", "周天运转，暴击造成的伤害提高{}%。"],
      ["龟息", "hp", 4000, "turtle-shell"],
      ["流云", "dodge", 40, "wind-slap"],
      ["罡气", "spellresist", 20, "energy-shield"],
      ["剑气", "spelldmg", 20, "sword-brandish"],
      ["锋芒", "crit", 60, "spark-spirit"],
      ["凌霄", "atk", 180, "swords-power"],
    ],
  },
  {
    name: "炼神",
    tone: "violet",
    discipline: "spirit",
    rebirth: 13,
    skills: [
      ["元神", "shikigami_dmgup", 10, "crystal-ball", "元神出窍，式神造成的伤害提高{}%。"],
      ["定心", "spellresistup", 4, "enlightenment", "心如止水，受到的技能伤害降低{}%。"],
      ["御灵", "block", 80, "yin-yang"],
      ["道护", "pvp_dmgres", 4, "shield-reflect"],
      ["神念", "atk", 220, "star-swirl"],
      ["慧眼", "hit", 80, "semi-closed-eye"],
      ["道威", "pvp_damup", 4, "wings"],
    ],
  },
  // Announced, and never opened yet.
  { name: "？？？", tone: "ink", discipline: "unknown", rebirth: 30, skills: [["混元", "atk", 400, "vortex"]] },
];

const book = new RowBook();
/**
 * Counts from 1, like the `roadArt.mark` files: "atk" gives 1 and "dodge" gives 3. A key that is
 * in no list gives 0, for which no badge is drawn, so a skill with a new attribute needs its key
 * in `MARKS`.
 */
const markOf = (key: AttrKey) => MARKS.findIndex(([keys]) => keys.includes(key)) + 1;

for (const [index, { name, tone, discipline, skills }] of GROUPS.entries()) {
  const number = index + 1;
  const skillsOfGroup = { group: number, name, item: RoadGoods.scripture, skills };
  // The mark depends on the attribute alone, so the callback leaves its first argument unused.
  addTreeSkills(book, RoadTrack.BodySkill, skillsOfGroup, (_sonType, key) => markOf(key));
  // Takes only the fourth entry of each skill, the sign. Places count from 0 here, while groups
  // count from 1.
  for (const [place, [, , , sign]] of skills.entries()) {
    book.files[roadArt.skill(treeSkillOf(number, place))] = skillIcon(sign, tone);
  }
  // Drawn once and used twice: small inside the group's tile, and by itself as the emblem.
  const body = meridianBody(discipline, tone);
  // The "ink" tone belongs to the unopened group alone, which shows a plain silver emblem in its
  // tile. Another group given this tone would lose its figure there.
  book.files[roadArt.group(number)] = picture(112, 84, () => [
    rect(2, 2, 108, 80, { rx: 12, fill: litGround(tone), stroke: 0x3dba94, strokeWidth: 2.5 }),
    tone === "ink" ? emblem("meditation", 56, 34, 46, "silver") : icon(body, 56, 34, 54),
  ]);
  book.files[roadArt.groupEmblem(number)] = body;
}

/** The meridians along which one skill leads to the next. */
const meridians = picture(330, 300, () => {
  // Two mirrored curves that leave the same point, x 165, the middle of the 330 wide picture. They
  // end at x 15 and x 315, each 150 away, so a shift of one side needs the same shift of the
  // other.
  const lines = "M165 140Q110 40 15 34V264M165 140Q220 40 315 34V264";
  // The same path is stroked twice, and the order counts: the broad dark line makes a bed for the
  // thin bright dashes, and would cover them if it came second.
  return [
    path(lines, { fill: "none", stroke: 0x0e3a44, strokeWidth: 12, strokeLinecap: "round" }),
    path(lines, { fill: "none", stroke: 0x5cf0e0, strokeWidth: 4, strokeLinecap: "round", strokeDasharray: "2 10" }),
  ];
});

const functions = defineFunctions([
  { id: RoadSwitch.BodySkills, name: "仙体天赋", opens: atChapter(BODY_SKILL_CHAPTER) },
]);

/**
 * `FAIRYROAD_MAGIC_OPEN` holds one pair for each group, the id of its main skill and its
 * `rebirth`, with a comma inside a pair and a bar between pairs. The marks' files count from 1 to
 * agree with `markOf`.
 */
export default defineContent(functions, book.content, {
  files: {
    [roadArt.links]: meridians,
    ...Object.fromEntries(MARKS.map(([, word, tone], index) => [roadArt.mark(index + 1), textBadge(word, tone)])),
  },
  images: pageScenery({ road_skills_1: ["frost", 0.55, "grotto"], road_skills_2: ["forest", 0.55, "library"] }),
  config: {
    FAIRYROAD_MAGIC_OPEN: GROUPS.map(({ rebirth }, index) => `${treeSkillOf(index + 1, 0)},${rebirth}`).join("|"),
  },
  json: {
    output: { [RoadJump.BodySkills]: "仙体天赋" },
    desc: {
      FAIRY_ROAD_SKILLS:
        "1.转生达到相应等级，即可开启对应的天赋。\n2.每门天赋有七式，先修主式，再修其余。\n3.参悟消耗淬体真经，可在云游与仙途商店中获得。",
    },
  },
  texts: { road_tab_talent: "天赋", road_talent_needs: "转生达到{}转开启" },
});
