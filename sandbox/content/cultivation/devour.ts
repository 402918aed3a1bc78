/*
 * Builds the tables, goods, drops, art and texts of devouring from a short list of kinds and one
 * ladder of rarities that they share. A single pass over the kinds pushes the row of a kind, then
 * a row for each of its foods, together with the food's goods recipe and its drop. Attribute
 * records take their ids from the number of rows pushed so far, so the records of a row must be
 * added just before the row itself. Once the loop has ended, the filled lists go to defineGoods
 * and into the exported tables.
 */
import { SkillType } from "@/battle/records/SkillType";
import { ATTR_KEYS } from "@/core/attributes/attributeKeys";
import type { AttributeTemp, SkillTemp, UpgradeTemp } from "@/core/config/rows";
import { GrowthType } from "@/core/player/protocol";
import { getDevourTapBtn, getDevoutYearIcon } from "@/cultivation/devour/devourArt";
import { DEVOUR_JUMP, DEVOUR_SWITCH, DevourTrack } from "@/cultivation/devour/protocol";
import { SourceJump } from "@/items/tips/protocol";
import { type DropTemp, LEVELS_PER_CHAPTER } from "@/world/drops/rules";
import { itemOf } from "../advance/shared/RowBook";
import type { Tone } from "../art/color";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { lettering } from "../art/recipes/lettering";
import { pageScenery } from "../art/recipes/pageScenery";
import { times } from "../art/svg";
import { defineContent, rowsBy } from "../build/defineContent";
import { attributeRecord } from "../core/attributeRecord";
import { ATTRIBUTE_NAMES } from "../core/attributes";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { atChapter } from "../core/privilegeRows";
import { upgradeId } from "../core/upgradeTrack";
import { firstGradeOf } from "./rebirthCurve";

/**
 * The chapter that opens the feature. The drops count from it too, so moving it moves them along.
 */
const OPENS_AT = 33;
/**
 * Food numbers 1 to 12 are added to it, which gives drop ids 31261 to 31272.
 */
const FIRST_DROP = 31260;
const FIRST_RECORD = 31_210_000;
/**
 * Grades 1 to 10 are added to this base. There is only one such range, so a second kind with a
 * skill would claim the same ids.
 */
const FIRST_SKILL = 31_210_000;
/**
 * The room kept for the records of one row. More than 100 would run into the ids of the next row.
 */
const RECORDS_PER_ROW = 100;
const STEPS = 10;
/** From the rarest back, a food falls more often, adds fewer years and is eaten in greater numbers. */
const RARITY = [
  { quality: 4, years: 1, most: "20,10", chance: 20, from: "挂机时偶有所得" },
  { quality: 5, years: 5, most: "12,6", chance: 8, from: "挂机时偶有所得" },
  { quality: 6, years: 20, most: "6,3", chance: 3, from: "挂机时偶有所得" },
  // Few ever see one, so it is offered only to whoever holds it.
  { quality: 7, years: 100, most: "2,1", chance: 1, from: "挂机时极难遇见", hide: 1 },
] as const;
/**
 * How many entries at the head of RARITY are numbered kind by kind. The one after them is numbered
 * behind all the usual foods.
 */
const USUAL_FOODS = 3;

interface Kind {
  name: string;
  art: [subject: string, tone: Tone];
  /**
   * In the order of RARITY, which is matched to it by position.
   */
  foods: readonly (readonly [name: string, subject: string])[];
  /** What a year is worth, and each step. */
  year: AttributeTemp;
  /**
   * The record of step n holds n times these values, not the gain over the step before.
   */
  step: AttributeTemp;
  /** The steps are told as the grades of this skill. */
  skill?: string;
  /** The steps count once for each different food that was eaten. */
  growing?: boolean;
}

/**
 * The position of a kind gives its number, which enters row ids, icons and food numbers. A fourth
 * kind would also move the rare foods, since they are numbered after three usual foods for each
 * kind.
 */
const KINDS: readonly Kind[] = [
  {
    name: "噬兽",
    art: ["wolf-head", "orange"],
    foods: [
      ["山狸血丹", "raccoon-head"],
      ["苍狼血丹", "wolf-howl"],
      ["玄虎血丹", "tiger-head"],
      ["真龙逆鳞", "dragon-spiral"],
    ],
    year: { atk: 6 },
    step: { atk: 240, hp: 2000 },
    skill: "吞天噬地",
  },
  {
    name: "噬木",
    art: ["oak", "green"],
    foods: [
      ["百年黄精", "ginkgo-leaf"],
      ["千年灵芝", "mushroom"],
      ["万年参王", "herbs-bundle"],
      ["建木之心", "tree-growth"],
    ],
    year: { hp: 120 },
    step: { hp: 5000, def: 80 },
  },
  {
    name: "噬金",
    art: ["metal-bar", "gold"],
    foods: [
      ["赤铜精", "ore"],
      ["寒铁髓", "minerals"],
      ["庚金魄", "gold-nuggets"],
      ["不周神铁", "floating-crystal"],
    ],
    year: { def: 6 },
    step: { def: 80, hp: 700 },
    growing: true,
  },
];

/**
 * Multiplies each value and builds a new record, so the constants in KINDS stay as they are.
 */
const scaled = (values: AttributeTemp, factor: number): AttributeTemp =>
  attributeRecord(Object.fromEntries(Object.entries(values).map(([key, value]) => [key, Number(value) * factor])));

/**
 * Its length decides the ids of attribute records, so the order of pushes matters.
 */
const rows: UpgradeTemp[] = [];
const records: Record<number, AttributeTemp> = {};
const goodsRecipes: Parameters<typeof defineGoods>[0][number][] = [];
const drops: DropTemp[] = [];
const skills: SkillTemp[] = [];

/**
 * Files the records under the row about to be pushed and returns the base, one below the first
 * record. For the first row the base is 31210000 and its ten steps take 31210001 to 31210010; the
 * second row starts from 31210100.
 */
function addRecords(values: readonly AttributeTemp[]): number {
  const base = FIRST_RECORD + RECORDS_PER_ROW * rows.length;
  for (const [index, record] of values.entries()) records[base + index + 1] = record;
  return base;
}

/**
 * Follows the order of ATTR_KEYS, and leaves out attributes that are absent or zero. With atk 240
 * and hp 2000, grade 3 tells of +720 and +6000.
 */
const gainsOf = (step: AttributeTemp, grade: number): string =>
  ATTR_KEYS.flatMap((key) =>
    step[key] ? `${ATTRIBUTE_NAMES[key]}<font color=#41ff28>+${step[key] * grade}</font>` : [],
  ).join("　");

/** The words of the skill that the steps of a kind are told as. */
function skillAt(grade: number, name: string, step: AttributeTemp): SkillTemp {
  return { id: FIRST_SKILL + grade, name, mtype: SkillType.Passive, desc: `「${name}」　${gainsOf(step, grade)}` };
}

/** The same for a kind whose steps grow with what was eaten. */
function growingStep(grade: number, step: AttributeTemp): AttributeTemp {
  // These are the values for a single food: at grade 2 the metal kind has def 160 and hp 1400, and
  // the description quotes the same figures.
  const record = scaled(step, grade);
  return {
    ...record,
    desc: `每食一种灵物：${gainsOf(step, grade)}（已食{p1}/{p2}种）`,
    calctype: GrowthType.DevouredFoods,
    calcmax: RARITY.length,
  };
}

for (const [index, { name, art, foods, year, step, skill, growing }] of KINDS.entries()) {
  const kind = index + 1;
  // The arguments are worked out before the push, so addRecords still sees the index of this very
  // row. The numbers in p6 run 20, 80, 180 and so on up to 2000, one for each step. A growing kind
  // files its records under attrext instead of attrid.
  rows.push({
    tid: upgradeId(DevourTrack.Kind, kind, 1),
    masType: DevourTrack.Kind,
    sonType: kind,
    maxgrade: STEPS,
    name,
    icon: kind,
    sort: kind,
    p6: times(STEPS, (done) => 20 * (done + 1) ** 2).join(),
    skillid: skill ? FIRST_SKILL : undefined,
    ...(growing
      ? { attrext: addRecords(times(STEPS, (done) => growingStep(done + 1, step))) }
      : { attrid: addRecords(times(STEPS, (done) => scaled(step, done + 1))) }),
  });
  if (skill) skills.push(...times(STEPS, (done) => skillAt(done + 1, skill, step)));
  // Whatever is not named here stays in rare and is spread into the row, which at present is only
  // the hide of the last rarity.
  for (const [rarity, { quality, years, most, chance, from, ...rare }] of RARITY.entries()) {
    const [foodName = "", subject = ""] = foods[rarity] ?? [];
    // Usual foods are 1 to 3 for the first kind, 4 to 6 for the second and 7 to 9 for the third;
    // the rare ones are 10, 11 and 12.
    const food = rarity < USUAL_FOODS ? USUAL_FOODS * index + rarity + 1 : USUAL_FOODS * KINDS.length + kind;
    const tid = itemOf(DevourTrack.Food, food);
    // Must come before the push below, or the record would land in the range of the next row. A
    // food of 20 years at 6 atk a year holds 120 atk.
    const attrid = addRecords([scaled(year, years)]);
    rows.push({
      tid: upgradeId(DevourTrack.Food, food, 1),
      masType: DevourTrack.Food,
      sonType: food,
      maxgrade: 1,
      ...rare,
      name: foodName,
      cost: String(tid),
      sort: rarity,
      fp: most,
      p1: years,
      p3: firstGradeOf(rarity + 1),
      p4: kind,
      p7: "枚",
      attrid,
    });
    // The recipe points at the record itself, hence attrid + 1, while the row above keeps the
    // base.
    goodsRecipes.push({
      tid,
      name: foodName,
      qua: quality,
      desc: `蕴含${years}年修为，可在“${name}”中吞噬。`,
      masttype: DevourTrack.Food,
      p1: attrid + 1,
      p3: years,
      jumpid: String(SourceJump.Road),
      fucjumpid: DEVOUR_JUMP,
      outsrc: from,
      art: goodsIcon(subject, art[1], { precious: rarity > 1 }),
    });
    // Each rarity starts four chapters after the one before: 33, 37, 41 and 45.
    const fromLevel = LEVELS_PER_CHAPTER * (OPENS_AT + 4 * rarity);
    drops.push({ id: FIRST_DROP + food, chance, goods: [tid], fromLevel });
  }
}

const goods = defineGoods(goodsRecipes);
const functions = defineFunctions([{ id: DEVOUR_SWITCH, name: "吞噬", opens: atChapter(OPENS_AT) }]);

export default defineContent(functions, goods, {
  tables: {
    upgradetemp: rowsBy("tid", rows),
    attrtemp: records,
    droptemp: rowsBy("id", drops),
    skilltemp: rowsBy("id", skills),
  },
  config: { VETERAN_DEVOUR_GOODS: goodsRecipes.map(({ tid }) => `${tid},10`).join("|") },
  files: Object.fromEntries(
    KINDS.flatMap(({ name, art: [subject, tone] }, index) => [
      [getDevourTapBtn(index + 1), goodsIcon(subject, tone)],
      [getDevoutYearIcon(index + 1), lettering(`${name}修为`, { size: 26 })],
    ]),
  ),
  images: pageScenery({ devour: ["dusk", 0.4, "grotto"] }),
  json: { output: { [DEVOUR_JUMP]: "吞噬" } },
  texts: {
    450: "当前效果",
    devour_tab: "吞噬",
    devour_next: "查看下阶",
    devour_tasted: "已尝过{}种灵物",
    devour_present: "查看当前",
    devour02: "吞噬满{}年，晋升下一阶",
    devour02_2: "吞噬满{}年后激活",
    devour05: "吞噬",
    devour07: "此物已吞噬至当前上限",
    devour09: "吞噬加成",
    devour10: "吞噬成功",
    devour12: "<font color={}>{}</font>　拥有：{}",
    devour13: "已吞噬：{}/{}{}",
    devour14: "{}时可吞噬{}{}",
    devour14_1: "{}后可吞噬",
    devour15: "点选灵物，查看吞噬所得",
    devour16: "（每{}+{}）",
    devour17: "累计增加{}年修为（每{}+{}年）",
  },
});
