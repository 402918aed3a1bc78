/*
 * Builds the goods, packs, drops, texts and pictures of random cards from two lists, one of card
 * types and one of affixes. A place in a list, plus one, is the number of a type or affix, and the
 * ids of goods, packs, attribute rows, skills and icons are reckoned from that place, so inserting
 * or reordering entries shifts them. Types lead to goods, packs and opening conditions; affixes
 * lead to attribute rows and, for some, a skill row per grade. The rows are computed once, when
 * the module loads, and the default export hands them over together.
 */
import { TOP_GRADE } from "@/collection/randomCards/affixes";
import { randomCardArt } from "@/collection/randomCards/cardArt";
import {
  CARD_PACKS,
  CARD_PACKS_JUMP,
  CARD_TYPES,
  RANDOM_CARD_JUMP,
  RANDOM_CARD_SWITCH,
} from "@/collection/randomCards/protocol";
import type { AttrValues } from "@/core/attributes/attributeKeys";
import { ConditionType } from "@/core/conditions/ConditionType";
import type { AffixTemp, SkillTemp } from "@/core/config/rows";
import { BagType } from "@/core/goods/BagType";
import { Currency } from "@/core/goods/currencies";
import { SourceJump } from "@/items/tips/protocol";
import { LEVELS_PER_CHAPTER } from "@/world/drops/rules";
import { basicAttrs } from "../../advance/shared/RowBook";
import { alpha, BLACK, type Tone } from "../../art/color";
import { radial } from "../../art/gradients";
import { picture, resized } from "../../art/picture";
import { card } from "../../art/recipes/card";
import { pageScenery } from "../../art/recipes/pageScenery";
import { skillIcon } from "../../art/recipes/skillIcon";
import { ellipse, times } from "../../art/svg";
import { defineContent, rowsBy } from "../../build/defineContent";
import { attributeRecord } from "../../core/attributeRecord";
import { defineFunctions } from "../../core/defineFunctions";
import { defineGoods } from "../../core/goods/defineGoods";
import { atChapter, type PrivilegeRecipe, privilegeRows } from "../../core/privilegeRows";
import { prize } from "../../guide/daily/prizes";
import { definePacks } from "../../shop/definePacks";
import { RANDOM_CARD_CHAPTER, randomCardOf } from "./ids";

interface TypeRecipe {
  name: string;
  /**
   * Goes into the privilege row as tempName; the goods show the name instead.
   */
  motto: string;
  art: string;
  tone: Tone;
  /** The god force that opens it. */
  opensAt: number;
}

/**
 * Order counts: the entry at index 2 becomes type 3, with goods randomCardOf(3), base row
 * 315000002 and packs 3150120 to 3150122.
 */
const CARD_TYPE_RECIPES: readonly TypeRecipe[] = [
  { name: "青龙符", motto: "木德长生", art: "dragon-spiral", tone: "jade", opensAt: 0 },
  { name: "朱雀符", motto: "离火焚邪", art: "phoenix", tone: "red", opensAt: 10 },
  { name: "白虎符", motto: "庚金破敌", art: "tiger-head", tone: "silver", opensAt: 40 },
  { name: "玄武符", motto: "癸水镇岳", art: "turtle", tone: "blue", opensAt: 100 },
];

interface AffixRecipe {
  art: string;
  tone: Tone;
  attrs: AttrValues;
  /** The words of a skill, with its value at a grade. */
  skill?: (grade: number) => string;
}

/**
 * The eleven entries take affix ids 1 to 11 and attribute rows 315000100 to 315000110. Adding at
 * the end keeps the ids of those before.
 */
const AFFIXES: readonly AffixRecipe[] = [
  { art: "broadsword", tone: "red", attrs: { atk: 20 } },
  { art: "hearts", tone: "green", attrs: { hp: 400 } },
  { art: "shield", tone: "blue", attrs: { def: 20 } },
  { art: "bullseye", tone: "cyan", attrs: { hit: 24 } },
  { art: "sprint", tone: "jade", attrs: { dodge: 24 } },
  { art: "sword-brandish", tone: "orange", attrs: { crit: 24 } },
  { art: "checked-shield", tone: "silver", attrs: { block: 24 } },
  { art: "energy-shield", tone: "violet", attrs: { critresist: 24 } },
  {
    art: "flame-spin",
    tone: "red",
    attrs: { dmgup: 4 },
    // The 0.4 stands here by hand and is not read from attrs, so a new dmgup leaves this text as
    // it was. Rounding hides floating-point noise: at grade 3 the product is 1.2000000000000002
    // and the text says 1.2.
    skill: (grade) => `烈阳：造成的伤害提高${(0.4 * grade).toFixed(1)}%`,
  },
  {
    art: "stone-wall",
    tone: "gold",
    attrs: { dmgresistup: 4 },
    skill: (grade) => `磐石：受到的伤害降低${(0.4 * grade).toFixed(1)}%`,
  },
  {
    art: "spark-spirit",
    tone: "cyan",
    attrs: { god_force: 1 },
    skill: (grade) => `通神：神力增加${grade}`,
  },
];

/**
 * Affix rows share attrtemp with the base rows of the types, which start a hundred lower, so up to
 * a hundred types fit before the two ranges meet.
 */
const FIRST_ATTR = 315_000_100;
const FIRST_BASE = 315_000_000;
/**
 * Equal to the first base row without a clash, since skills lie in skilltemp.
 */
const FIRST_SKILL = 315_000_000;
/**
 * Grades take base + 1 to base + TOP_GRADE, so TOP_GRADE may not pass 100 or the ids would run
 * into the next affix.
 */
const SKILLS_APART = 100;
const FIRST_PACK = 3_150_100;
/** What a type must be worth for each pack, the cards in it and its price. */
const PACKS: readonly [power: number, cards: number, price: number][] = [
  [1500, 2, 300],
  [6000, 4, 600],
  [15_000, 8, 1000],
];
/** Of each kill, in per mille. */
const DROP_CHANCE = 3;

/**
 * The base id of an affix's skill, one below its grade 1. Index 8 gives 315000800, and grade 1 is
 * then 315000801. The affix row stores this base; the skill rows add the grade.
 */
const skillIdOf = (affix: number) => FIRST_SKILL + affix * SKILLS_APART;
const affixRows = AFFIXES.map(
  ({ skill }, index): AffixTemp => ({
    id: index + 1,
    icon: index + 1,
    attrId: FIRST_ATTR + index,
    ...(skill && { p3: 1, skillId: skillIdOf(index) }),
  }),
);
const skills = AFFIXES.flatMap(({ skill }, index) =>
  skill
    ? times(TOP_GRADE, (step): SkillTemp => {
        // The first two characters of the text serve as the name, as 烈阳 before its colon, so a
        // longer name would be cut.
        const desc = skill(step + 1);
        return { id: skillIdOf(index) + step + 1, name: desc.slice(0, 2), desc, mtype: 0 };
      })
    : [],
);

/**
 * Merges the rows of the types into one table; were two to share a key, the later would win.
 */
const typeRows = Object.assign(
  {},
  ...CARD_TYPE_RECIPES.map(({ motto, opensAt }, index) => {
    // Zero is falsy, so the first type opens by chapter, while the others open at 10, 40 and 100
    // god force.
    const opens: PrivilegeRecipe = opensAt
      ? { condictionType: ConditionType.GodForce, condictionValue: opensAt }
      : { condictionType: ConditionType.Chapter, condictionValue: RANDOM_CARD_CHAPTER };
    // p1 points to the type's base attributes, filed in attrtemp below under the same sum.
    return privilegeRows(CARD_TYPES, index + 1, [{ ...opens, tempName: motto, p1: FIRST_BASE + index }]);
  }),
);

const goods = defineGoods(
  CARD_TYPE_RECIPES.map(({ name, art, tone }, index) => ({
    tid: randomCardOf(index + 1),
    name,
    qua: 6,
    desc: "蕴藏随机词条的灵符，可置入符位，亦可两两合成。",
    nbtype: BagType.HeldRandomCards,
    sontype: index + 1,
    jumpid: [SourceJump.ChapterBoss, SourceJump.Road, CARD_PACKS_JUMP].join(),
    fucjumpid: RANDOM_CARD_JUMP,
    art: resized(card(art, tone, { width: 96, height: 96 }), 64),
  })),
);
const functions = defineFunctions([{ id: RANDOM_CARD_SWITCH, name: "灵符", opens: atChapter(RANDOM_CARD_CHAPTER) }]);
/**
 * Each type gets each pack, twelve in all. Types lie ten ids apart: the third pack of type 2 is
 * 3150100 + 10 + 2 = 3150112. More than ten packs per type would overlap.
 */
const packs = definePacks(
  CARD_TYPE_RECIPES.flatMap((_, index) =>
    PACKS.map(([value1, count, price], step) => ({
      tid: FIRST_PACK + index * 10 + step,
      mastype: CARD_PACKS,
      sontype: index + 1,
      buytype: Currency.point,
      price,
      value1,
      goods: prize({ tid: randomCardOf(index + 1), count }),
    })),
  ),
);

/**
 * The ellipse touches the edges of the picture and fades to nothing there, so the shadow has no
 * hard rim.
 */
const shadow = picture(84, 22, () => ellipse(42, 11, 42, 11, { fill: radial(alpha(BLACK, 0.6), alpha(BLACK, 0)) }));

export default defineContent(functions, goods, packs, {
  texts: {
    rc_title: "灵符",
    rc_1: "符位",
    rc_8: "请先选择一张灵符",
    rc_14: "可能获得的技能",
    rc_15: "合成结果",
    rc_19: "{}战力达到{}（<font color={}>{}/{}</font>）",
    rc_25: "神力达到{}开启",
    rc_27: "请先放入两张灵符",
    rc_28: "<font color=#ffab3d>{}</font>",
    rc_29: "可得{}：{}",
    rc_33: "未选择",
    rc_34: "尚未置入灵符",
    rc_35: "取下",
    rc_36: "可能获得的属性",
    rc_made: "{}星，从以下词条中随机保留至多{}条",
    rc_hint: "放入两张灵符，合成更高星级的灵符",
    rc_bag_full: "灵符已满，合成后才会继续掉落",
    rc_preview: "预览",
    rc_auto: "自动放入",
    rc_again: "继续合成",
    rc_too_few: "没有足够的闲置灵符",
    rc_best: "已是最佳搭配",
    rc_best_title: "最佳搭配",
    rc_gain: "战力 {} → <font color='#41ff28'>{}</font>",
    rc_packs: "灵符礼包",
    rc_unreached: "未达成",
    rc_power: "战力 {}",
    rc_placed: "已置入",
    rc_pick: "选择灵符",
    rc_whole: "显示整组属性",
    rc_locked: "{}",
    role8: "替换",
    ...Object.fromEntries(CARD_TYPE_RECIPES.map(({ name }, index) => [`rc_18_${index + 1}`, name])),
  },
  tables: {
    privilegetemp: typeRows,
    affixattrtemp: rowsBy("id", affixRows),
    attrtemp: Object.fromEntries([
      ...AFFIXES.map(({ attrs }, index) => [FIRST_ATTR + index, attributeRecord(attrs)]),
      ...CARD_TYPE_RECIPES.map((_, index) => [FIRST_BASE + index, attributeRecord(basicAttrs(8))]),
    ]),
    skilltemp: rowsBy("id", skills),
    droptemp: rowsBy("id", [
      {
        id: CARD_TYPES,
        chance: DROP_CHANCE,
        goods: CARD_TYPE_RECIPES.map((_, index) => randomCardOf(index + 1)),
        fromLevel: RANDOM_CARD_CHAPTER * LEVELS_PER_CHAPTER,
      },
    ]),
  },
  files: Object.fromEntries([
    ...CARD_TYPE_RECIPES.map(({ art, tone }, index) => [
      randomCardArt.getRandomTypeIcon(index + 1),
      skillIcon(art, tone),
    ]),
    ...AFFIXES.map(({ art, tone }, index) => [randomCardArt.getRandomAttrIcon(index + 1), skillIcon(art, tone, 32)]),
  ]),
  images: { ...pageScenery({ randomCards: ["mystic", 0.6, "terrace"] }), "rc_21.png": shadow },
  json: { output: { [RANDOM_CARD_JUMP]: "灵符", [CARD_PACKS_JUMP]: "灵符礼包" } },
});
