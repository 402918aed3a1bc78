/*
 * Builds two lines of growth: passive talents that belong to a companion, and active talent skills
 * that belong to a slot. Both write their steps and attributes into one RowBook while the module
 * loads, so the calls that fill it must come before defineContent reads book.content. Talent ids
 * from talentOf link the rows to the companions' p8 column, and skill ids from idOf link rows,
 * icons and looks. The skill rows themselves reuse blow, CAST and effectsOf from the slots'
 * skills.
 */
import { Element, elementOf } from "@/battle/formulas/elements";
import { SkillType } from "@/battle/records/SkillType";
import { skillFamily } from "@/battle/records/skillTables";
import type { AttrKey } from "@/core/attributes/attributeKeys";
import type { AttributeTemp, SkillTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { SourceJump } from "@/items/tips/protocol";
import { ShikigamiJump, ShikigamiSwitch, SkgmType } from "@/shikigami/model/protocol";
import { isSummonType } from "@/shikigami/model/rules";
import { basicAttrs, RowBook } from "../advance/shared/RowBook";
import type { Subject } from "../art/icon";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { skillIcon } from "../art/recipes/skillIcon";
import { times } from "../art/svg";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { atChapter } from "../core/privilegeRows";
import { barButtons } from "../mainui/barButtons";
import { afterTalent } from "./erosions";
import type { CardColumns } from "./furtherColumns";
import { COMPANIONS, type Companion, SLOTS } from "./roster";
import { blow, CAST, effectsOf, idOf } from "./skills";
import { SkgmChapter, SkgmGoods } from "./supplies";

interface TalentKind {
  name: string;
  desc: string;
  icon: Subject;
  /** The star that opens it. */
  star: number;
  /**
   * Gives the amounts of a single step; addTalents multiplies them by the step.
   */
  attrs(quality: number): AttributeTemp;
}

/**
 * The order matters: the place in this list gives the passive skill's id, its icon and the last
 * digit of a talent's number. The kind that opens at star 1 has to stay first, since a companion
 * of a godware gets only that one and counts it from 0.
 */
const KINDS: readonly TalentKind[] = [
  {
    name: "灵牙",
    desc: "磨利爪牙，提升式神攻击。",
    icon: "fangs",
    star: 1,
    attrs: (quality) => ({ shikigami_atk: 12 * quality, shikigami_dmgplus: 4 * quality }),
  },
  {
    name: "护主",
    desc: "与主人心意相通，提升主人的体魄。",
    icon: "shield-reflect",
    star: 3,
    attrs: (quality) => ({ ...basicAttrs(4 * quality), shikigami_resist: quality }),
  },
  {
    name: "通灵",
    desc: "领悟天地灵机，提升全部属性。",
    icon: "third-eye",
    star: 6,
    attrs: (quality) => ({
      ...basicAttrs(4 * quality),
      shikigami_atk: 10 * quality,
      shikigami_spellplus: 8 * quality,
      shikigami_okidmg: 16 * quality,
    }),
  },
];
const TOP_STEP = 5;
const SCROLLS_PER_STEP = 2;
/**
 * Room for the talents of one card: with id 7 they are 71, 72 and 73. A tenth would take the
 * number 80, which lies in the range of card 8.
 */
const TALENTS_PER_CARD = 10;
/** The talent skills are numbered from here among the companions' skills. */
const FIRST_SKILL = 50;
const TOP_SKILL = 10;
/**
 * Matched to SLOTS by position; a slot beyond the list gets an empty name.
 */
const SKILLS = ["焚天", "冰封", "霹雳", "瘴雨", "噬影", "圣佑"];

const book = new RowBook();
const kindIcon = (index: number): number => skillFamily(idOf(SkillType.Passive, index + 1));
const talentOf = ({ id }: Companion, index: number): number => id * TALENTS_PER_CARD + index + 1;
/** Only the rarer companions have the third. One that a godware brings stays at its first star, and has what that opens. */
const kindsOf = ({ quality, ofGodware }: Companion): readonly TalentKind[] =>
  ofGodware ? KINDS.filter(({ star }) => star === 1) : KINDS.slice(0, quality > 4 ? 3 : 2);

function addTalents(companion: Companion): void {
  for (const [index, { star, attrs }] of kindsOf(companion).entries()) {
    // The same pair of keys files both the row and its attributes.
    const talent = { masType: SkgmType.Talent, sonType: talentOf(companion, index) };
    const one = attrs(companion.quality);
    // Attributes grow in a straight line. For the first kind at quality 4, one step gives 12 * 4 =
    // 48 shikigami_atk, and the fifth gives 240. These are totals for the step, not what it adds
    // to the one before.
    const records = times(TOP_STEP, (step) =>
      Object.fromEntries(Object.entries(one).map(([key, value]) => [key, Number(value) * (step + 1)])),
    );
    book.addRow({
      ...talent,
      maxgrade: TOP_STEP,
      skillid: idOf(SkillType.Passive, index + 1),
      p5: `1,${star}`,
      cost: `${SkgmGoods.scroll},${SCROLLS_PER_STEP}`,
      attrid: book.addAttrs(talent, records),
    });
  }
}

/** How much longer those who come at a call stay, in milliseconds. */
const STAY: Partial<Record<number, AttrKey>> = { [Element.Shadow]: "ssummon_time", [Element.Light]: "lsummon_time" };

/** What makes the companions' element bite, burn or freeze the longer, and those called support the more. */
function elementAttrs(element: number, grade: number): AttributeTemp {
  // An element that elementOf doesn't know has no stem, and its spread then adds nothing.
  const stem = elementOf(element)?.stem;
  const stay = STAY[element];
  // Only Shadow and Light have an entry in STAY. At grade 10 their stay is 2000 milliseconds
  // longer and the cap of their help is 4000 higher; the other elements get just the four fields
  // of the stem.
  return {
    ...(stem && {
      [`${stem}damp`]: 30 * grade,
      [`${stem}damup`]: 20 * grade,
      [`${stem}resist`]: 10 * grade,
      [`slayboss_${stem}`]: 10 * grade,
    }),
    ...(stay && { [stay]: 200 * grade, [`${stem}_help_cap`]: 400 * grade }),
  };
}

/** Each slot but the first waits for the one before it. */
function addTalentSkill(element: number, index: number): SkillTemp[] {
  // The id of grade 1. FIRST_SKILL keeps it apart from the slot's own skill, which has the same
  // type and the bare element as its number.
  const first = idOf(SkillType.Shikigami, FIRST_SKILL + element);
  const skill = { masType: SkgmType.TalentSkill, sonType: element };
  // The row's skillid is one less than the first skill, so that adding a grade from 1 to 10 gives
  // the ids made below. In p5 the slot before is named by its place counted from 1, while rows are
  // filed under the element, so SLOTS has to list the elements in the order of their numbers.
  book.addRow({
    ...skill,
    maxgrade: TOP_SKILL,
    skillid: first - 1,
    cost: `${SkgmGoods.insight}`,
    p2: 2,
    p3: 2,
    p5: index > 0 ? `${index},1` : undefined,
    attrid: book.addAttrs(
      skill,
      times(TOP_SKILL, (grade) => ({
        ...basicAttrs(8 * (grade + 1)),
        shikigami_atk: 20 * (grade + 1),
        ...elementAttrs(element, grade + 1),
      })),
    ),
  });
  // Here the grade counts from 0: damage runs from 2600 to 2600 + 300 * 9 = 5300 per mille, or
  // 260% to 530%. The ten rows have consecutive ids and share the icon of the first.
  return times(TOP_SKILL, (grade) => {
    const row = blow(element, {
      id: first + grade,
      mtype: SkillType.Shikigami,
      name: SKILLS[index] ?? "",
      icon: skillFamily(first),
      cd: 30 + element,
      atkcount: 5,
      damagep1: 2600 + 300 * grade,
    });
    return afterTalent.addTo(row, element);
  });
}

// Run for its effect on the book; nothing is returned.
for (const companion of COMPANIONS) addTalents(companion);
/**
 * One passive row per kind, not per companion. What differs between companions lies in the
 * attributes of their rows in the book.
 */
const talents = KINDS.map(({ name, desc }, index) => ({
  id: idOf(SkillType.Passive, index + 1),
  name,
  desc,
  icon: kindIcon(index),
  mtype: SkillType.Passive,
}));
/**
 * Does two things at once: it collects the skill rows and, through addTalentSkill, adds the slots'
 * rows to the book. Calling it a second time would add those rows again.
 */
const talentSkills = SLOTS.flatMap(({ element }, index) => addTalentSkill(element, index));

/**
 * Lists the same numbers that addTalents used as sonType, such as "71,72" for a companion with id
 * 7 and two talents. Both go through kindsOf, so the column names no talent without a row.
 */
export const talentColumns: CardColumns = (companion) => ({
  p8: kindsOf(companion)
    .map((_, index) => talentOf(companion, index))
    .join(),
});

const source = { jumpid: [SourceJump.Road, SourceJump.ChapterBoss].join() };
const goods = defineGoods([
  {
    tid: SkgmGoods.scroll,
    name: "天赋书页",
    qua: 5,
    desc: "记着式神一族的秘术，可领悟和提升式神天赋。",
    surplus: 20,
    ...source,
    fucjumpid: ShikigamiJump.Stars,
    art: goodsIcon("scroll-brush", "jade"),
  },
  {
    tid: SkgmGoods.insight,
    name: "悟灵石",
    qua: 6,
    desc: "式神凝神时留下的灵石，可提升式神位置的天赋技。",
    surplus: 20,
    ...source,
    fucjumpid: ShikigamiJump.Talents,
    art: goodsIcon("crystal-growth", "cyan"),
  },
]);

const functions = defineFunctions([
  { id: ShikigamiSwitch.Talents, name: "式神天赋", opens: atChapter(SkgmChapter.Talents) },
]);
const button = barButtons("top", { talentShikigami: { art: ["third-eye", "天赋", "violet"], index: 92 } });

/**
 * A summoned slot shows the third eye for its talent skill, the others the subject of their own
 * skill. The look is keyed by the family of the first grade, like the icon, and borrows the burst
 * defined with the slots' skills.
 */
export default defineContent(functions, book.content, goods, button, {
  tables: {
    skilltemp: rowsBy("id", [...talents, ...talentSkills]),
  },
  files: {
    ...Object.fromEntries(
      KINDS.map(({ icon }, index) => [IconManager.getSkillBarIconById(kindIcon(index)), skillIcon(icon, "jade")]),
    ),
    ...Object.fromEntries(
      SLOTS.map(({ element, tone, skill }) => [
        IconManager.getSkillBarIconById(skillFamily(idOf(SkillType.Shikigami, FIRST_SKILL + element))),
        skillIcon(isSummonType(element) ? "third-eye" : skill.icon, tone, 96),
      ]),
    ),
  },
  staticData: {
    SHIKIGAMI_SKILL_INFO: Object.fromEntries(
      SLOTS.map(({ element }) => [
        skillFamily(idOf(SkillType.Shikigami, FIRST_SKILL + element)),
        { ...CAST, atktype: "bruise", attack: effectsOf(element).burst },
      ]),
    ),
  },
  json: { output: { [ShikigamiJump.Talents]: "式神天赋" } },
  texts: {
    shikigami58: "技能与天赋",
    skgm_tab_talents: "天赋",
    skgm_talent_star: "式神达到{}星后可领悟",
    skgm_talent_opens: "式神{}星可领悟",
    skgm_talent_before: "请先提升前置天赋技",
    skgm_talent_needs: "需要先领悟 {}",
    skgm_talent_closed: "该位置激活后，便会施放此技",
  },
});
