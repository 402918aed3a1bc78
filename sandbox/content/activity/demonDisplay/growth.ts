/*
 * Turns two lists, monkeys and powers, into everything their growth needs: rows, attributes,
 * skills for each star, pictures, surplus recipes and activation goods. addRows walks a list and
 * calls addSkills for each entry; both write to the shared book, skills and looks, and addRows
 * returns the goods. The export reads those collections, so both addRows calls must run before it,
 * as they do while goods is being built.
 */
import { demonArt } from "@/activity/demonDisplay/demonArt";
import { DemonTrack, TOP_STARS } from "@/activity/demonDisplay/growth/rules";
import { DemonGoods, DemonPage } from "@/activity/demonDisplay/protocol";
import { DEMON_JUMP } from "@/activity/demonDisplay/rules";
import { SkillType } from "@/battle/records/SkillType";
import { skillIdOf } from "@/battle/records/skillTables";
import type { AttributeTemp, SkillTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { sequence } from "@/core/utils/lists";
import { basicAttrs, itemOf, RowBook } from "../../advance/shared/RowBook";
import type { Tone } from "../../art/color";
import type { Subject } from "../../art/icon";
import { card } from "../../art/recipes/card";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { skillIcon } from "../../art/recipes/skillIcon";
import { calledSkill } from "../../battle/calledSkill";
import { castSkills } from "../../battle/castSkills";
import { type Content, defineContent } from "../../build/defineContent";
import { defineGoods } from "../../core/goods/defineGoods";
import { COINS_PER_QUALITY, surplusOf } from "../../items/surplus";
import { brute } from "../../world/creatures/hillFolk";
import { monkeyKing } from "../../world/creatures/monkeyKing";
import { creatureStill } from "../../world/creatures/recipes";
import { crowned } from "../../world/creatures/regalia";
import { foundOn } from "./goods";

/**
 * At the fifty grades a star that dd_monkeys_hint states, 250 grades make five stars.
 */
const TOP_GRADE = 250;
const CARD = { width: 104, height: 132 };
/**
 * Skill families run on without a gap from here: the four monkeys take offsets 301 to 304 and the
 * three powers 305 to 307.
 */
const FIRST_FAMILY = SkillType.Rotation * 1000 + 301;

/**
 * One monkey or power. Its ids are not stored here but follow from its place in the list.
 */
interface Growing {
  name: string;
  /**
   * Shared by the row and its good; it also sets the surplus price, COINS_PER_QUALITY times this.
   */
  qua: number;
  /**
   * The subject is for the card only; the tone also colours the good's icon and the skill's.
   */
  art: [subject: Subject, tone: Tone];
  /**
   * The good that activates it, which is a different thing from the monkey or power itself.
   */
  item: [name: string, subject: Subject];
  attrs: AttributeTemp;
  /**
   * damage is the value at one star, and cd is in seconds, as the skill's description shows.
   */
  skill: { name: string; icon: Subject; effect: string; damage: number; cd: number; foes: number };
  /** Whether its goods are in no pack. */
  onlyDrawn?: boolean;
}

/**
 * The place gives sonType, the item's id and the skill family, so reordering changes what existing
 * ids mean. Adding a monkey, even at the end, also shifts the family of each power, because these
 * start after MONKEYS.length.
 */
const MONKEYS: readonly Growing[] = [
  {
    name: "通臂猿猴",
    qua: 4,
    art: [creatureStill(brute(0x9a6a48, { skin: 0xffd8b4 })), "bronze"],
    item: ["通臂猴毛", "hair-strands"],
    attrs: basicAttrs(8),
    skill: { name: "拿日缩月", icon: "sun", effect: "skill_golden", damage: 1800, cd: 12, foes: 6 },
    onlyDrawn: true,
  },
  {
    name: "赤尻马猴",
    qua: 5,
    art: [creatureStill(brute(0xd86a3c, { skin: 0xffb8a0, staff: 0x6a4a30 })), "red"],
    item: ["赤尻猴毛", "hair-strands"],
    attrs: basicAttrs(10),
    skill: { name: "晓阴会阳", icon: "yin-yang", effect: "skill_thunder", damage: 2000, cd: 12, foes: 6 },
    onlyDrawn: true,
  },
  {
    name: "六耳猕猴",
    qua: 6,
    art: [creatureStill(crowned(brute(0x7a6ab0, { skin: 0xf0dcff, staff: 0x3c2c5c }), 0x5affd0)), "violet"],
    item: ["六耳猴毛", "hair-strands"],
    attrs: basicAttrs(12),
    skill: { name: "聆音察理", icon: "human-ear", effect: "skill_thunder", damage: 2200, cd: 12, foes: 8 },
  },
  {
    name: "灵明石猴",
    qua: 7,
    art: [creatureStill(monkeyKing), "gold"],
    item: ["灵明猴毛", "hair-strands"],
    attrs: basicAttrs(15),
    skill: { name: "移星换斗", icon: "falling-star", effect: "skill_golden", damage: 2500, cd: 12, foes: 8 },
  },
];

/**
 * Their basic attributes are 400 to 650 against 8 to 15 for the monkeys, but their maxgrade is
 * TOP_STARS instead of 250. None is onlyDrawn, so their goods link to the packs page as well.
 */
const POWERS: readonly Growing[] = [
  {
    name: "火眼金睛",
    qua: 5,
    art: ["third-eye", "orange"],
    item: ["金睛残卷", "scroll-unfurled"],
    attrs: { ...basicAttrs(400), hit: 200 },
    skill: { name: "火眼金睛", icon: "third-eye", effect: "skill_golden", damage: 2600, cd: 15, foes: 8 },
  },
  {
    name: "身外化身",
    qua: 6,
    art: ["three-friends", "violet"],
    item: ["化身残卷", "scroll-unfurled"],
    attrs: { ...basicAttrs(500), dodge: 250 },
    skill: { name: "身外化身", icon: "three-friends", effect: "skill_thunder", damage: 3000, cd: 15, foes: 8 },
  },
  {
    name: "法天象地",
    qua: 7,
    art: ["mountains", "gold"],
    item: ["法相残卷", "scroll-unfurled"],
    attrs: { ...basicAttrs(650), block: 300 },
    skill: { name: "法天象地", icon: "sky-giant", effect: "skill_golden", damage: 3500, cd: 15, foes: 10 },
  },
];

/**
 * Filled by both addRows calls; masType in the ids keeps the rows of the two tracks apart.
 */
const book = new RowBook();
const skills: SkillTemp[] = [];
const looks: Content[] = [];

/**
 * Adds a skill row for each star from 1 to TOP_STARS, with 200 more damage per star: a skill of
 * 1800 has 1800 at one star and 2200 at three.
 */
function addSkills({ skill, art: [, tone] }: Growing, family: number): number {
  const { name, icon, effect, damage, cd, foes } = skill;
  skills.push(
    ...sequence(TOP_STARS, 1).map((star) => ({
      id: skillIdOf(family, star),
      name,
      mtype: SkillType.Rotation,
      icon: family,
      sort: 30,
      cd,
      atkcount: foes,
      damagep1: damage + 200 * (star - 1),
      desc: `攻击至多${foes}个敌人，造成<font color=#41ff28>{p1}</font>伤害，每{p2}秒可施展一次。`,
    })),
  );
  // The rows of all stars name the family as their icon, so one picture serves them all.
  book.files[IconManager.getSkillIconByIcon(family)] = skillIcon(icon, tone);
  looks.push(
    calledSkill(family, name, [icon, tone], {
      action: "aII",
      atktype: "bruise",
      bruiseDelay: 260,
      atkrange: 300,
      attack: effect,
      bruise: "hit_spark",
    }),
  );
  // This is the id for star 0, for which no row is pushed; it stands for the family in
  // miniskillid.
  return skillIdOf(family, 0);
}

/**
 * Besides returning the goods, this adds rows, skills, looks and recipes to the shared
 * collections, so a second call for the same track would add them twice.
 */
function addRows(masType: number, growing: readonly Growing[], maxgrade: number, firstFamily: number) {
  return growing.map((each, index) => {
    const { name, qua, art, item, attrs, skill, onlyDrawn } = each;
    const id = { masType, sonType: index + 1 };
    const tid = itemOf(masType, id.sonType);
    // A monkey costs 5 of its own item, a power 2; the second cost is peaches for both.
    book.addRow({
      ...id,
      name,
      qua,
      maxgrade,
      sort: id.sonType,
      cost: `${tid},${masType === DemonTrack.Magic ? 2 : 5}`,
      cost2: String(DemonGoods.peach),
      miniskillid: addSkills(each, firstFamily + index),
      attrid: book.addAttrs(id, [attrs]),
      p10: skill.effect,
    });
    const picture = masType === DemonTrack.Magic ? demonArt.magic(id.sonType) : demonArt.monkey(id.sonType);
    book.files[picture] = card(art[0], art[1], CARD);
    const [itemName, subject] = item;
    // Only the powers take more of it once they are activated.
    const isPower = masType === DemonTrack.Magic;
    // A monkey's item counts with maxgrade 1, as it serves for activation alone, while a power's
    // item is still wanted up to TOP_STARS. A good of quality 4 is worth four times
    // COINS_PER_QUALITY.
    book.recipes.push(surplusOf(tid, COINS_PER_QUALITY * qua, { ...id, maxgrade: isPower ? TOP_STARS : 1 }));
    return {
      tid,
      name: itemName,
      qua,
      desc: `激活${name}所需${isPower ? "，亦可用来升星。升满" : "。激活"}之后，余下的可以分解。`,
      resolve: 1,
      jumpid: foundOn(DemonPage.Draw, ...(onlyDrawn ? [] : [DemonPage.Packs])),
      fucjumpid: DEMON_JUMP + (isPower ? DemonPage.Magic : DemonPage.Monkeys),
      art: goodsIcon(subject, art[1]),
    };
  });
}

/**
 * Monkeys come first and powers continue their families at FIRST_FAMILY + 4, so no two share a
 * skill.
 */
const goods = defineGoods([
  ...addRows(DemonTrack.Monkeys, MONKEYS, TOP_GRADE, FIRST_FAMILY),
  ...addRows(DemonTrack.Magic, POWERS, TOP_STARS, FIRST_FAMILY + MONKEYS.length),
]);

/**
 * The veteran's goods hold 5 items for each of the first two monkeys, exactly one payment of their
 * cost, and 20 for the first power, ten payments of 2. They go by place in the lists, so a reorder
 * would hand out other items.
 */
export default defineContent(book.content, goods, ...looks, {
  tables: {
    ...castSkills(skills),
  },
  config: {
    VETERAN_DEMON_GOODS: [
      `${DemonGoods.peach},500`,
      ...[1, 2].map((monkey) => `${itemOf(DemonTrack.Monkeys, monkey)},5`),
      `${itemOf(DemonTrack.Magic, 1)},20`,
    ].join("|"),
  },
  texts: {
    dd_grade_up: "喂养",
    dd_skill: "神通",
    dd_skill_star: "{}星神通，随激活的灵猴出战",
    monkey_desc_1: "激活{}后习得",
    dd_monkeys_hint: "每喂养至五十级，便可升一星。修为与神通永久保留。",
    dd_play: "施展",
    dd_magic_stars: "神通总星数达到{}",
  },
});
