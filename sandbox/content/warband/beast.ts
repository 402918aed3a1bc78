/*
 * Defines the band's guardian beast and its four skins: rows, skills, goods, rewards for grades,
 * portraits and animations. The guardian and the skins each add a row to a RowBook and their
 * skills to a shared list, which the export turns into tables. A skin's position, counted from 1,
 * links its row, skill family, portrait and animation, while the guardian takes the place of 0.
 */
import { SkillType } from "@/battle/records/SkillType";
import { skillIdOf } from "@/battle/records/skillTables";
import type { SkillTemp } from "@/core/config/rows";
import { LuckType } from "@/draw/shared/protocol";
import { BEAST_LOOK } from "@/warband/beast/beastArt";
import { BEAST_EXP, BEAST_JUMP, BEAST_TYPE, BeastEffect, SKIN_POINT, SKIN_TYPE } from "@/warband/beast/rules";
import { BAND_LUCK } from "@/warband/draw/protocol";
import { BAND_JUMP, BAND_PACKS_JUMP, BandSwitch } from "@/warband/model/rules";
import { basicAttrs, RowBook } from "../advance/shared/RowBook";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { atChapter } from "../core/privilegeRows";
import { points, prize, spirits, whetstones } from "../guide/daily/prizes";
import { mailTexts } from "../social/mail/mailTexts";
import { beast } from "../world/creatures/beast";
import { bird } from "../world/creatures/hillFolk";
import type { Creature } from "../world/creatures/motion";
import { creaturePortrait, joyfulScreenSheets } from "../world/creatures/recipes";
import { haloed } from "../world/creatures/regalia";
import { serpent, turtle } from "../world/creatures/waterFolk";
import { BAND_CHAPTER } from "./chapters";

/**
 * Sets both the guardian's highest grade and the number of grade rewards in previewtemp, so the
 * two stay equal.
 */
const TOP_GRADE = 30;
const TOP_STAR = 5;
/**
 * Goes into the guardian's row as p6 and starts the preview keys, band_beast_grade_1 to
 * band_beast_grade_30.
 */
const REWARD = "band_beast_grade";
const SKIN_POINTS = 60;
const DAYS_PER_STAR = 7;
/** The draws that cost less, and what the player calls them. */
const DRAWS = [BAND_LUCK, LuckType.Gold].join();
/**
 * The same wording begins the skill texts and the row descriptions of the guardian and the skins.
 */
const LESS = "战队令与召灵符消耗降低";
const MORE = "战队积分提升";

/**
 * Base of the skill families: the guardian takes this one and the skins the next four.
 */
const FIRST_SKILL = SkillType.Guild * 1000 + 101;

const guardian = haloed(beast(0x7f8fd0, { ruff: 0xf3f6ff, mane: 0xf3f6ff, pale: 0xdfe6ff, eyes: 0xffc04a }), 0xffd36a);

/** The price share and the merit share of each star, in thousandths. */
const SKINS: readonly [name: string, creature: Creature, price: number, merit: number][] = [
  ["青龙", serpent(0x2f9c7c, 0xd8f2c8, 0xf2c14e), 10, 10],
  ["白虎", beast(0xf4f1ec, { ears: "round", striped: true, mane: 0xd9dde8, eyes: 0x3aa0e0 }), 5, 20],
  ["朱雀", bird(0xe8503a, 0xffc04a, 0xffe08a), 15, 5],
  ["玄武", turtle(0x4d7f73, 0x2f4a5c, 0x9fd0c0, 0xd89a4a), 10, 15],
];

const book = new RowBook();
const skills: SkillTemp[] = [];

/**
 * Adds one skill row for each level from 1 up and returns the id for level 0, which has no row of
 * its own. The share is spread last, so its fields land beside the text and would override a field
 * of the same name.
 */
function addSkill(index: number, name: string, levels: number, textOf: (level: number) => string, share = {}): number {
  const family = FIRST_SKILL + index;
  for (let level = 1; level <= levels; level++) {
    skills.push({ id: skillIdOf(family, level), name, mtype: SkillType.Guild, desc: textOf(level), ...share });
  }
  return skillIdOf(family, 0);
}

/**
 * Turns thousandths into a percentage with one decimal: 75 becomes "7.5%".
 */
const percent = (thousandths: number): string => `${(thousandths / 10).toFixed(1)}%`;

const own = { masType: BEAST_TYPE, sonType: 1 };
// The figures 3 and 5 stand twice, in the skill's share that fills {p1} and {p2}, and in p8 by
// effect. Change them together, or the text and the effect will disagree. The double braces reach
// the data as they are, since only a dollar sign before a brace opens an expression in a template
// string.
book.addRow({
  ...own,
  name: "护队神兽",
  modulstr: BEAST_LOOK,
  maxgrade: TOP_GRADE,
  attrid: book.addAttrs(own, [basicAttrs(12)]),
  skillid: addSkill(0, "同心护佑", 1, () => `${LESS}{p1}\n${MORE}{p2}`, { p1: 3, p2: 5 }),
  desc: `${LESS}{{}}\n${MORE}{{}}`,
  p8: `${BeastEffect.DrawPrice}_0_3,${BeastEffect.Merit}_0_5`,
  p1: 5,
  p2: 3,
  p6: REWARD,
  p7: DRAWS,
});

for (const [index, [name, , price, merit]] of SKINS.entries()) {
  const sonType = index + 1;
  // Multiplies the share of one star by the stars: the white tiger at star 5 shows 2.5% for the
  // price and 10.0% for the merit. The row's p8 holds the share of a single star.
  const textOf = (star: number) => `${LESS}${percent(price * star)}\n${MORE}${percent(merit * star)}`;
  book.addRow({
    masType: SKIN_TYPE,
    sonType,
    name,
    maxgrade: TOP_STAR,
    modulstr: `${BEAST_LOOK}_${sonType}`,
    cost: `${SKIN_POINT},${SKIN_POINTS}`,
    skillid: addSkill(sonType, `${name}之佑`, TOP_STAR, textOf),
    desc: `${LESS}{{}}\n${MORE}{{}}`,
    p8: `${BeastEffect.DrawPrice}_0_${price},${BeastEffect.Merit}_0_${merit}`,
    p1: DAYS_PER_STAR,
    p7: DRAWS,
  });
}

const goods = defineGoods([
  {
    tid: BEAST_EXP,
    name: "神兽灵果",
    qua: 5,
    jumpid: `${BAND_JUMP},${BAND_PACKS_JUMP}`,
    fucjumpid: BEAST_JUMP,
    desc: "护队神兽爱吃的灵果，任一成员都可用来喂养神兽。",
    outsrc: "战队玩法与战队礼包",
    art: goodsIcon("peach", "pink", { mark: "兽" }),
  },
  {
    tid: SKIN_POINT,
    name: "四神精魄",
    qua: 6,
    jumpid: `${BAND_JUMP},${BAND_PACKS_JUMP}`,
    fucjumpid: BEAST_JUMP,
    desc: "得到后自动归入战队，队长可用来点亮四神化形。",
    outsrc: "战队玩法与战队礼包",
    art: goodsIcon("star-swirl", "orange"),
  },
]);

const functions = defineFunctions([
  { id: BandSwitch.Beast, name: "护队神兽", opens: atChapter(BAND_CHAPTER) },
  { id: BandSwitch.BeastPacks, name: "神兽礼包", opens: atChapter(BAND_CHAPTER) },
]);

/**
 * Points and whetstones grow with every grade, and spirits come only at multiples of 5. Grade 4
 * gives 18 points and 9 whetstones; grade 5 gives 20, 10 and one spirit. The empty array adds no
 * argument at other grades.
 */
const rewardAt = (grade: number): string =>
  prize(points(10 + 2 * grade), whetstones(5 + grade), ...(grade % 5 === 0 ? [spirits(grade / 5)] : []));

/**
 * The guardian is put ahead of the skins, so card 0 is the guardian and card n the skin with
 * sonType n. The animation names carry the same number and must equal the modulstr of the skin's
 * row.
 */
export default defineContent(functions, book.content, goods, {
  tables: {
    skilltemp: rowsBy("id", skills),
    previewtemp: Object.fromEntries(
      Array.from({ length: TOP_GRADE }, (_, index) => [`${REWARD}_${index + 1}`, rewardAt(index + 1)]),
    ),
  },
  texts: mailTexts({ band_beast: ["护队神兽奖励", "护队神兽升级的奖励尚未领取，特随信奉上。"] }),
  sheets: {
    battleteam: {
      group: "screens",
      frames: Object.fromEntries(
        [guardian, ...SKINS.map(([, creature]) => creature)].map((look, index) => [
          `beast_card_${index}`,
          creaturePortrait(look),
        ]),
      ),
    },
  },
  animations: {
    ...joyfulScreenSheets(BEAST_LOOK, guardian),
    ...Object.assign(
      {},
      ...SKINS.map(([, creature], index) => joyfulScreenSheets(`${BEAST_LOOK}_${index + 1}`, creature)),
    ),
  },
});
