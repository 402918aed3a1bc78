/*
 * Builds the masks' card system and, beside it, a growth track of its own. The cards go through
 * the common recipe, but without a food or a skill; the masks to devour, the stone for breaking
 * through and the thirty grade rows are written into a RowBook instead. Loops fill the book while
 * the module loads, and the export at the end merges it with the cards. The grade rows also carry
 * the gifts that certain grades earn, which gradeGift looks up.
 */
import { surplusRecipe } from "@sandbox/content/items/surplus";
import { faceMaskSystem } from "@/advance/faceMask/faceMaskSystem";
import { FaceMaskJump, FaceMaskType } from "@/advance/faceMask/protocol";
import { MAIN_TRACK } from "@/advance/shared/rules/CardState";
import { gradeCondition } from "@/advance/shared/systemConditions";
import { SkillType } from "@/battle/records/SkillType";
import { skillIdOf } from "@/battle/records/skillTables";
import { IconManager } from "@/core/resources/IconManager";
import { PER_MILLE } from "@/core/utils/shares";
import { SourceJump } from "@/items/tips/protocol";
import { LEVELS_PER_CHAPTER } from "@/world/drops/rules";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { skillIcon } from "../art/recipes/skillIcon";
import { times } from "../art/svg";
import { defineContent, rowsBy } from "../build/defineContent";
import { atChapter } from "../core/privilegeRows";
import { type Mask, maskArt } from "../world/doll/mask";
import { mask } from "../world/doll/recipes";
import { joinSheets } from "../world/figureSheets";
import { at } from "../world/inking";
import { MASK_CHAPTER } from "./chapters";
import { gradeGift } from "./faceMaskGifts";
import { maskStage } from "./looks/chambers";
import { stillOf } from "./looks/showpiece";
import { cardSystemContent } from "./shared/cardSystemContent";
import { basicAttrs, itemOf, RowBook } from "./shared/RowBook";

/**
 * Each key is a mask's model number, used by the card's picture and by the worn mask's sheets.
 */
const LOOKS = {
  7601: { shape: "butterfly", color: 0x7fd0e8, accent: 0x2c5fa8 },
  7602: { shape: "fox", color: 0xfdf6f2, accent: 0xe0484c },
  7603: { shape: "horned", color: 0x5a3a8c, accent: 0xf08cff },
  7604: { shape: "phoenix", color: 0xf8cf5c, accent: 0xe0402c },
} satisfies Record<string, Mask>;

/**
 * The top grade. It sets the number of grade rows, the maxgrade in each of them and the grade
 * named in the recipe for spare stones, so all three move together.
 */
const GRADES = 30;
const EXP_OF_FIRST_GRADE = 100;
/** By how much each grade multiplies what was devoured, in per mille. */
const RATE_PER_GRADE = 50;
/**
 * Both the base of the skill ids and the number of the icon. All grades of the skill share that
 * icon, so one picture is enough.
 */
const SKILL = SkillType.Passive * 1000 + FaceMaskType.grade;
const DROP_CHANCE = 30;
const COINS_PER_STONE = 4;

/**
 * The order is data: an entry's index gives its goods id, its son type and its quality. The third
 * one gets 302600003, son type 3 and quality 6. Put new entries at the end, or the existing ids
 * would come to mean other masks.
 */
const FOOD = [
  { name: "泥塑残面", exp: 10, art: goodsIcon("cracked-mask", "jade"), attrs: { hp: 20 } },
  { name: "木雕傩面", exp: 30, art: goodsIcon("demon-face", "orange"), attrs: { hp: 30, atk: 1 } },
  { name: "白玉伶面", exp: 100, art: goodsIcon("opera-mask", "violet"), attrs: { hp: 40, atk: 3, def: 1 } },
];
const FIRST_FOOD = 302_600_001;

const pictureOf = (look: Mask) => stillOf(() => at({ y: 12, scale: 1.02 }, maskArt(look)));

/**
 * Specials that work by chance hold two numbers in tenths of a percent: vampire_chance 150 with
 * vampire_rate 100 is the 15% chance to drain 10% in the text.
 */
const content = cardSystemContent(faceMaskSystem, {
  name: "面具",
  art: ["opera-mask", "red"],
  mood: maskStage(),
  opens: atChapter(MASK_CHAPTER),
  gradeLink: FaceMaskJump.grade,
  cardsLink: FaceMaskJump.cards,
  cards: [
    {
      name: "蓝蝶",
      quality: 4,
      model: "7601",
      art: [pictureOf(LOOKS[7601]), "blue"],
      source: "首领掉落",
      special: ["蝶影翩跹，闪避+120", { dodge: 120 }],
      grows: { dodge: 20 },
    },
    {
      name: "白狐",
      quality: 5,
      model: "7602",
      art: [pictureOf(LOOKS[7602]), "red"],
      source: "首领掉落",
      special: ["狐魅噬心，对决时有15%几率吸血，吸取伤害的10%", { vampire_chance: 150, vampire_rate: 100 }],
      grows: { hit: 30 },
    },
    {
      name: "夜叉",
      quality: 6,
      model: "7603",
      art: [pictureOf(LOOKS[7603]), "violet"],
      source: "首领掉落",
      special: ["夜叉怒目，对决时有20%几率反弹所受伤害的10%", { thorns_chance: 200, thorns_rate: 100 }],
      grows: { crit: 40 },
    },
    {
      name: "金凤",
      quality: 7,
      model: "7604",
      art: [pictureOf(LOOKS[7604]), "gold"],
      source: "首领掉落",
      special: ["凤鸣九霄，攻击+480", { atk: 480 }],
      grows: { crit: 60 },
    },
  ],
  talents: [
    { name: "变脸", art: ["magic-swirl", "red"], desc: "瞬息千面，敌人无从下手。", attrs: { dodge: 180 } },
    { name: "摄神", art: ["third-eye", "violet"], desc: "面具之后，目光如电。", attrs: { hit: 200, lck_dmgup: 60 } },
    { name: "入戏", art: ["opera-mask", "gold"], desc: "戏如人生，气血绵长。", attrs: { hp: 3200 } },
  ],
});

/**
 * Filled by the statements below and read only in the export, so any new rows must be added before
 * that point.
 */
const book = new RowBook();
const breakStone = itemOf(FaceMaskType.grade);
/**
 * Joined with a comma into one string, and shared by the devoured masks and the stone as the
 * places where they are found.
 */
const jumpid = [SourceJump.ChapterBoss, SourceJump.Road].join();

for (const [index, { name, exp, art, attrs }] of FOOD.entries()) {
  const id = { masType: FaceMaskType.devour, sonType: index + 1 };
  const tid = FIRST_FOOD + index;
  const desc = `面具可将它吞噬，获得${exp}点经验，并永久提升属性。`;
  const links = { jumpid, fucjumpid: FaceMaskJump.grade, outsrc: "关卡奖励" };
  book.goods.push({ tid, name, qua: 4 + index, desc, p1: exp, sontype: id.sonType, art, ...links });
  // Devouring is a row with a single grade that costs one of the goods just added, so the cost and
  // the goods entry must use the same tid.
  book.addRow({ ...id, name, maxgrade: 1, cost: `${tid},1`, attrid: book.addAttrs(id, [attrs]) });
}
book.goods.push({
  tid: breakStone,
  name: "点睛砂",
  qua: 5,
  desc: "面具经验圆满后，用于突破到下一阶。到达顶阶后，余下的可以分解。",
  resolve: 1,
  jumpid,
  fucjumpid: FaceMaskJump.grade,
  art: goodsIcon("powder", "pink"),
});
// Pairs the masks' grade condition with the top grade, in keeping with the stone's description,
// which lets spare ones be dissolved only once that grade is reached.
book.recipes.push(
  surplusRecipe(breakStone, COINS_PER_STONE, [gradeCondition(faceMaskSystem) ?? 0, GRADES], MAIN_TRACK),
);
// Grades run from 1 to 30, so the index is raised by one.
for (const grade of times(GRADES, (index) => index + 1)) {
  const id = { masType: FaceMaskType.grade, sonType: MAIN_TRACK };
  // The bonus in percent for the text: grade 1 gives 0, grade 3 gives 50 * 2 / 10 = 10, and grade
  // 30 gives 145.
  const percent = (RATE_PER_GRADE * (grade - 1)) / 10;
  // Cost grows by one stone a grade, from 3 at grade 1 to 32 at grade 30. The experience in p3 is
  // 100 times a triangular number: 100, 300, 600 and so on up to 46,500, each step larger by 100
  // than the one before. p7 is the whole plus the bonus in per mille, so grade 3 holds PER_MILLE +
  // 100, matching the 10 percent above. p5 stays undefined for grades without a gift.
  book.addRow(
    {
      ...id,
      name: "面具",
      maxgrade: GRADES,
      cost: `${breakStone},${2 + grade}`,
      p3: (EXP_OF_FIRST_GRADE * grade * (grade + 1)) / 2,
      p5: gradeGift(grade),
      p7: PER_MILLE + RATE_PER_GRADE * (grade - 1),
      skillid: skillIdOf(SKILL, grade - 1),
      attrid: book.addAttrs(id, [{ ...basicAttrs(15 * grade), god_force: grade }], grade),
    },
    grade,
  );
  // At grade 1 the bonus is still zero, so the text speaks of growth in general instead of
  // promising 0%.
  const desc = percent > 0 ? `吞噬所得的属性提高${percent}%。` : "吞噬所得的属性，随阶数提高。";
  book.skills.push({ id: skillIdOf(SKILL, grade), icon: SKILL, name: "千面", mtype: SkillType.Passive, desc });
}

/**
 * The drop row lists the same ids as the goods, derived again from FOOD and FIRST_FOOD, so a new
 * mask to devour drops without further work. Its fromLevel is derived from the opening chapter and
 * moves with it.
 */
export default defineContent(content, book.content, {
  texts: {
    facemask_2: "获取材料",
    facemask_6: "吞噬加成 {}% → <font color='#41ff28'>{}%</font>",
    facemask_10: "暂无可吞噬之物",
    facemask_12: "一键吞噬",
    facemask_break: "突破",
    facemask_not_full: "经验圆满后方可突破",
  },
  tables: {
    droptemp: rowsBy("id", [
      {
        id: FaceMaskType.devour,
        chance: DROP_CHANCE,
        goods: FOOD.map((_, index) => FIRST_FOOD + index),
        fromLevel: MASK_CHAPTER * LEVELS_PER_CHAPTER,
      },
    ]),
  },
  files: {
    [IconManager.getSkillIconByIcon(SKILL)]: skillIcon("opera-mask", "red"),
  },
  json: { output: { [FaceMaskJump.grade]: "面具进阶", [FaceMaskJump.cards]: "面具幻化" } },
  animations: joinSheets(...Object.entries(LOOKS).map(([model, look]) => mask(model, look))),
});
