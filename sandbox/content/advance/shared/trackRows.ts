/*
 * Turns a card system's recipe into the rows, goods, skills, smelting recipes and icons of its
 * grade track, steps, talents and pool pill. Nothing is returned: each function writes into the
 * RowBook it is handed, and item ids come from itemOf, so that a row's cost and the goods it names
 * agree. A function whose part the system or the recipe lacks leaves the book untouched. Ten steps
 * underlie the top grade, the step rows and the levels of the skills alike.
 */
import { goodsIcon } from "@sandbox/content/art/recipes/goodsIcon";
import { skillIcon } from "@sandbox/content/art/recipes/skillIcon";
import type { CardSystem } from "@/advance/shared/CardSystem";
import { cardSystemIcons } from "@/advance/shared/icons";
import { CARD_STAR_CONDITION } from "@/advance/shared/protocol";
import { MAIN_TRACK } from "@/advance/shared/rules/CardState";
import { EXP_PER_ITEM, GRADES_PER_STEP } from "@/advance/shared/rules/curves";
import { gradeCondition } from "@/advance/shared/systemConditions";
import { SkillType } from "@/battle/records/SkillType";
import { skillIdOf } from "@/battle/records/skillTables";
import { Currency } from "@/core/goods/currencies";
import { IconManager } from "@/core/resources/IconManager";
import { upgradeId } from "../../core/upgradeTrack";
import { surplusRecipe } from "../../items/surplus";
import type { CardSystemRecipe, Named, SkillRecipe } from "./CardSystemRecipe";
import { basicAttrs, itemOf, type RowBook } from "./RowBook";

const STEPS = 10;
/**
 * Both the track's maxgrade and the condition for smelting leftovers use this, so leftovers count
 * as surplus just when the track can rise no further.
 */
const TOP_GRADE = STEPS * GRADES_PER_STEP;
/** The smelting coins for food that a full track leaves over. */
const COINS_PER_EXP = 0.4;
const COINS_PER_STEP_ITEM = 20;
/** For the scroll of a talent that is already learnt. */
const COINS_PER_SCROLL = 50;
const GOLD_PER_STEP = 10_000;
/** What each level of the skill adds. */
const SKILL_ATTACK = 30;
const SKILL_GAIN_PER_LEVEL = 0.15;
const SKILL_TARGETS = 3;

/** The family key of a track's skill. */
export const familyOf = (skill: SkillRecipe): number => skill.type * 1000 + 1;
/**
 * The track's type stands where familyOf has a fixed 1, so the passives of two tracks do not share
 * a family.
 */
const passiveFamily = (trackType: number): number => SkillType.Passive * 1000 + trackType;

/**
 * The condition and the value it must reach, as surplusRecipe takes them. A system without a grade
 * condition falls back to condition 0.
 */
const whenFull = (system: CardSystem) => [gradeCondition(system) ?? 0, TOP_GRADE] as const;

export function addTrack(book: RowBook, system: CardSystem, recipe: CardSystemRecipe): void {
  const { name, food, richerFood = [], skill, passive, foundAt: jumpid, gradeLink: fucjumpid } = recipe;
  const masType = system.types.grade;
  // Leaving here also skips the skill and the passive, which are added at the end.
  if (!masType || !food) return;
  const tid = itemOf(masType);
  // The plain food comes first and the richer ones follow, each taking the next item id and the
  // next quality from 4 up. The row's cost2 below counts the same way: two richer foods give tid +
  // 1 and tid + 2, so the order here must stay as the recipe lists it.
  for (const [index, { exp, ...kind }] of [{ ...food, exp: EXP_PER_ITEM }, ...richerFood].entries()) {
    // Rounded, since the rate is a fraction: food worth 100 points would give 40 coins.
    book.recipes.push(surplusRecipe(tid + index, Math.round(exp * COINS_PER_EXP), whenFull(system), MAIN_TRACK));
    book.goods.push({
      tid: tid + index,
      name: kind.name,
      qua: 4 + index,
      desc: `用于${name}进阶，每个提供${exp}点经验。${name}圆满后，余下的可以分解。`,
      resolve: 1,
      p1: exp,
      score: exp,
      jumpid,
      fucjumpid,
      outsrc: "关卡奖励",
      art: goodsIcon(...kind.art),
    });
  }

  // The skill's family wins when there is one. The row keeps its id at level 0, while the skills
  // themselves are written from level 1.
  const family = skill ? familyOf(skill) : passiveFamily(masType);
  // Either a track for each card, numbered from 1 in the recipe's order, or a single one for the
  // whole system. All of them eat the same food.
  const tracks = system.gradePerCard ? recipe.cards.map((_, index) => index + 1) : [MAIN_TRACK];
  for (const sonType of tracks) {
    const id = { masType, sonType };
    book.addRow({
      ...id,
      name,
      maxgrade: TOP_GRADE,
      fp: recipe.curve,
      cost: String(tid),
      cost2: richerFood.map((_, index) => tid + index + 1).join() || undefined,
      attrid: book.addAttrs(id, [basicAttrs(12)]),
      attrid2: book.addAttrs(id, [{ atk: SKILL_ATTACK }], 1),
      skillid: (skill ?? passive) && skillIdOf(family, 0),
    });
  }
  if (skill) addSkill(book, skill);
  if (passive) addPassive(book, family, passive);
}

/** A row for each step, with the grade at which it ends and the price of the next. */
export function addSteps(book: RowBook, system: CardSystem, recipe: CardSystemRecipe): void {
  const { types } = system;
  const { name, stepItem, foundAt: jumpid, gradeLink: fucjumpid } = recipe;
  if (!types.step || !stepItem) return;
  const tid = itemOf(types.step);
  const desc = `${name}一阶圆满后，用于突破到下一阶。${name}圆满后，余下的可以分解。`;
  const tip = { desc, resolve: 1, jumpid, fucjumpid };
  book.recipes.push(surplusRecipe(tid, COINS_PER_STEP_ITEM, whenFull(system), MAIN_TRACK));
  book.goods.push({ ...tip, tid, name: stepItem.name, qua: 5, art: goodsIcon(...stepItem.art) });
  // The first step ends at GRADES_PER_STEP and asks 2 items and 10,000 gold; the tenth asks 11
  // items and 100,000 gold. The step is also handed to addRow, since the rows share both their
  // types.
  for (let step = 1; step <= STEPS; step++) {
    const cost = `${tid},${step + 1}|${Currency.gold},${step * GOLD_PER_STEP}`;
    book.addRow({ masType: types.step, sonType: MAIN_TRACK, maxgrade: STEPS, p1: step * GRADES_PER_STEP, cost }, step);
  }
}

function addPassive(book: RowBook, icon: number, { name, art }: Named): void {
  book.files[IconManager.getSkillIconByIcon(icon)] = skillIcon(...art);
  for (let level = 1; level <= STEPS; level++) {
    // The text multiplies the same SKILL_ATTACK that addTrack puts into attrid2, so level 3 reads
    // 90. Changing one without the other would make the text untrue.
    const desc = `攻击永久提高${SKILL_ATTACK * level}点。`;
    book.skills.push({ id: skillIdOf(icon, level), icon, name, mtype: SkillType.Passive, desc });
  }
}

export function addSkill(book: RowBook, skill: SkillRecipe): void {
  const icon = familyOf(skill);
  book.files[IconManager.getSkillIconByIcon(icon)] = skillIcon(...skill.art);
  for (let level = 1; level <= STEPS; level++) {
    // The share is in per mille and grows by 15% of its first value, not of the level before: 1600
    // becomes 1840 at level 2 and 3760 at level 10, told as 184% and 376%.
    const damagep1 = Math.round(skill.share * (1 + (level - 1) * SKILL_GAIN_PER_LEVEL));
    const desc = `自动施放，对至多${SKILL_TARGETS}个敌人造成${damagep1 / 10}%伤害。`;
    const row = { name: skill.name, mtype: skill.type, cd: 15, atkcount: SKILL_TARGETS };
    book.skills.push({ ...row, id: skillIdOf(icon, level), icon, damagep1, desc });
  }
}

export function addTalents(book: RowBook, { types }: CardSystem, recipe: CardSystemRecipe): void {
  const masType = types.talent;
  if (!masType) return;
  for (const [index, { name, desc, attrs, art }] of (recipe.talents ?? []).entries()) {
    // A talent's place in the recipe is its identity: son type, scroll and icon all derive from
    // it, so a new talent belongs at the end.
    const id = { masType, sonType: index + 1 };
    const tid = itemOf(masType, id.sonType);
    const attrid = book.addAttrs(id, [attrs]);
    book.addRow({ ...id, name, desc, attrid, maxgrade: 1, icon: id.sonType, cost: `${tid},1` });
    book.files[cardSystemIcons.getTalentIcon(types.card, id.sonType)] = skillIcon(...art);
    // The id of the talent at level 1, its only level. The recipe is bound to it, so that a scroll
    // counts as spare once the talent is learnt.
    const talent = upgradeId(masType, id.sonType, 1);
    book.recipes.push(surplusRecipe(tid, COINS_PER_SCROLL, [CARD_STAR_CONDITION, 1], talent));
    book.goods.push({
      tid,
      name: `${name}秘卷`,
      qua: 5,
      desc: `用于领悟${recipe.name}天赋「${name}」。领悟之后，余下的可以分解。`,
      resolve: 1,
      jumpid: recipe.foundAt,
      fucjumpid: recipe.gradeLink,
      art: goodsIcon("scroll-unfurled", art[1], { mark: name.slice(0, 2) }),
    });
  }
}

export function addPoolPill(book: RowBook, { poolPill: tid, types }: CardSystem, recipe: CardSystemRecipe): void {
  if (!tid) return;
  book.goods.push({
    tid,
    name: `${recipe.name}灵丹`,
    qua: 5,
    desc: `服用后永久提升属性，${recipe.name}的星级越高，可服用的越多。`,
    p1: book.addAttrs({ masType: types.card, sonType: 0 }, [basicAttrs(4)]) + 1,
    jumpid: recipe.foundAt,
    fucjumpid: recipe.gradeLink,
    art: goodsIcon("concentration-orb", recipe.art[1], { mark: recipe.name.charAt(0) }),
  });
}
