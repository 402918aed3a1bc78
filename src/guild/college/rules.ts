/*
 * Holds the rules of the college: what is open, which step comes next, what it costs, whether it
 * can be taken and which attributes result. Each function works on the discipline it is given, and
 * the goods held come in through `countOf`, so nothing here changes progress. Verdicts build on
 * one another: the next step or position is found first, then its limits are tested, and the price
 * comes last. Elements and stars are stored by slot, a number made of the subtype and the
 * position.
 */
import { firstOf } from "@/advance/shared/rules/cardAttrs";
import { numbersOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import {
  AT_THE_TOP,
  allowed,
  type CountOf,
  lacking,
  NO_SUCH_THING,
  refused,
  type Verdict,
} from "@/advance/shared/rules/Verdict";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { sequence } from "@/core/utils/lists";
import { COLLEGE_TYPE, type College, type Discipline, disciplineAt, SLOTS_PER_DISCIPLINE } from "../model/college";
import { costCurves, familyCollegeStepAttr, familyCollegeUpAttr } from "./curves";

export const COLLEGE_SWITCH = 31840;
export const COLLEGE_JUMP = 31842;

/** What belongs to a discipline in the upgrade table, beside its levels. */
export const CollegeType = { Advance: 266, Element: 268, ElementSkill: 269, Star: 270 } as const;

/** The kinds of `GuildRequest.college`. */
export const UpgradeKind = { Level: 1, Advance: 2 } as const;

export const POSITIONS = sequence(6, 1);

/** An advance falls due after so many levels, so that the last one comes before the top level. */
export const LEVELS_PER_ADVANCE = 5;

/**
 * The same number finds the row in the upgrade table and the entry in a discipline's dictionaries,
 * so both must keep to this formula.
 */
export const slotOf = ({ subtype }: Discipline, position: number): number => subtype * SLOTS_PER_DISCIPLINE + position;

export const advanceRow = ({ subtype }: Discipline) => rowOf(CollegeType.Advance, subtype);
export const elementRow = (discipline: Discipline, position: number) =>
  rowOf(CollegeType.Element, slotOf(discipline, position));
export const elementSkillRow = ({ subtype }: Discipline) => rowOf(CollegeType.ElementSkill, subtype);
export const starRow = (discipline: Discipline, position: number) =>
  rowOf(CollegeType.Star, slotOf(discipline, position));

/**
 * A position that was never raised has no entry and counts as level 0.
 */
export const elementLevel = (discipline: Discipline, position: number): number =>
  discipline.fiveElementDic[slotOf(discipline, position)] ?? 0;
export const starLevel = (discipline: Discipline, position: number): number =>
  discipline.starDic[slotOf(discipline, position)] ?? 0;

// What opens as the guild grows

const disciplinesAt = (college: College, tab: number): Discipline[] =>
  Object.values(college).filter(({ temp }) => Number(temp.p3) === tab);

export const collegeTabs = (college: College): number[] => [
  ...new Set(Object.values(college).map(({ temp }) => Number(temp.p3))),
];

/** The first discipline of a tab says when the tab opens. */
export function isTabOpen(college: College, tab: number, guildLevel: number): boolean {
  // Integer keys are listed in ascending order, so the first discipline is the one with the lowest
  // key in the college, not the one that opens earliest. A tab without disciplines stays closed.
  const [first] = disciplinesAt(college, tab);
  return first !== undefined && guildLevel >= Number(first.temp.p2 ?? 0);
}

/**
 * Here `p1` is the guild level for the discipline itself, while `p2` is the one for its tab.
 */
export const isDisciplineOpen = ({ temp }: Discipline, guildLevel: number): boolean =>
  guildLevel >= Number(temp.p1 ?? 0);

export { disciplinesAt };

/** How far what the college's rows stand for has come, by their master type. */
export const collegeGrades: Readonly<Record<number, (college: College, sonType: number) => number | undefined>> = {
  // Levels and advances are found by the discipline's own key, elements and stars by slot. An
  // unknown key gives undefined, which the caller has to turn into a number.
  [COLLEGE_TYPE]: (college, sonType) => college[sonType]?.lv,
  [CollegeType.Advance]: (college, sonType) => college[sonType]?.advance,
  [CollegeType.Element]: (college, slot) => disciplineAt(college, slot)?.fiveElementDic[slot],
  [CollegeType.Star]: (college, slot) => disciplineAt(college, slot)?.starDic[slot],
};

// What comes next

export const Step = { Activate: "public012", Advance: "familycollege02", Level: "familycollege04" } as const;
export type Step = (typeof Step)[keyof typeof Step];

/** The next step of a discipline, by the words on its button; nothing at the top. */
export function nextStep(discipline: Discipline): Step | undefined {
  // The order of the tests matters: the top level ends everything, and activation comes before any
  // level.
  const { lv, advance, temp } = discipline;
  if (lv >= temp.maxgrade) return undefined;
  if (advance === 0) return Step.Activate;
  // With advance 1 the next advance is due at level 5, with advance 2 at level 10. Once the
  // advances are used up, levels go on without them.
  const isDue = lv >= advance * LEVELS_PER_ADVANCE && advance < (advanceRow(discipline)?.maxgrade ?? 0);
  return isDue ? Step.Advance : Step.Level;
}

/** The elements rise a level at a time and in turn. */
export function nextElement(discipline: Discipline): number {
  // Position 6 is the last of a turn, so its level tells how many turns are complete, and any
  // position above it has had its rise in this turn. Levels 3, 3, 2, 2, 2, 2 give `last` 2 and
  // `raised` 2, so position 3 is next. When all are equal, `raised` is 0 and the turn starts at 1.
  const last = elementLevel(discipline, 6);
  const raised = POSITIONS.findLast((position) => elementLevel(discipline, position) > last) ?? 0;
  // Without an entry for position 1 the answer is 1, whatever the other positions hold.
  const hasBegun = discipline.fiveElementDic[slotOf(discipline, 1)] !== undefined;
  return hasBegun ? (raised % POSITIONS.length) + 1 : 1;
}

/** The skill of the elements gains a level with each full turn. */
export const elementSkillLevel = (discipline: Discipline): number =>
  Math.min(...POSITIONS.map((position) => elementLevel(discipline, position)));

/**
 * Only the first good that falls short is reported, with the missing amount: 6 needed and 4 held
 * gives 2. An empty cost is allowed, so callers must rule out a missing row beforehand.
 */
const pricedAll = (cost: readonly GoodsAmount[], countOf: CountOf): Verdict => {
  const short = cost.find(({ tid, count }) => countOf(tid) < count);
  return short ? lacking({ tid: short.tid, count: short.count - countOf(short.tid) }) : allowed(...cost);
};

const goodsOf = (row: UpgradeTemp): number => Number(row.cost);

export function levelCost({ temp, lv }: Discipline): GoodsAmount[] {
  // The cost is that of the level to be reached. With a base of 2, levels 1 to 5 take 2 each and
  // levels 6 to 10 take 4.
  return [{ tid: goodsOf(temp), count: costCurves.getFamilyCollegeCost(temp, lv + 1) }];
}

export function advanceCost(discipline: Discipline): GoodsAmount[] {
  const row = advanceRow(discipline);
  const next = discipline.advance + 1;
  // The count is the base times the advance to be reached, so with a base of 3 the second one
  // takes 6.
  return row ? [{ tid: goodsOf(row), count: costCurves.getFamilyCollegeAdvanceCost(row, next) }] : [];
}

export function elementCost(row: UpgradeTemp, level: number): GoodsAmount[] {
  // Elements take two goods, and the numbers in `cost` and `fp` belong together by their place.
  // Both counts grow after every second level: levels 1 and 2 take the base, levels 3 and 4 twice
  // as much.
  const [first = 0, second = 0] = numbersOf(row.cost);
  return [
    { tid: first, count: costCurves.getFamilyCollegeFiveElementCost1(row, level + 1) },
    { tid: second, count: costCurves.getFamilyCollegeFiveElementCost2(row, level + 1) },
  ];
}

export const starCost = (row: UpgradeTemp, level: number): GoodsAmount[] => [
  { tid: goodsOf(row), count: costCurves.getFamilyCollegeStarCost(row, level + 1) },
];

export function levelVerdict(discipline: Discipline, countOf: CountOf): Verdict {
  const step = nextStep(discipline);
  if (!step) return AT_THE_TOP;
  // A level is refused while an activation or an advance is due, even if the goods are there.
  return step === Step.Level ? pricedAll(levelCost(discipline), countOf) : refused("familycollege_advance_first");
}

/**
 * Whether the discipline has the levels for an advance is not asked here. `canStep` settles that
 * through `nextStep` before it comes to this verdict.
 */
export function advanceVerdict(discipline: Discipline, countOf: CountOf): Verdict {
  const row = advanceRow(discipline);
  if (!row) return NO_SUCH_THING;
  if (discipline.lv >= discipline.temp.maxgrade || discipline.advance >= row.maxgrade) return AT_THE_TOP;
  return pricedAll(advanceCost(discipline), countOf);
}

/** What a position needs before it can rise, whatever it costs. */
function positionVerdict({ advance }: Discipline, row: UpgradeTemp | undefined, level: number): Verdict {
  if (!row) return NO_SUCH_THING;
  // Here `p1` is the advance that the discipline must have reached, and the refusal carries it for
  // the text.
  if (advance < Number(row.p1 ?? 0)) return refused("familycollege06", Number(row.p1));
  return level < row.maxgrade ? allowed() : AT_THE_TOP;
}

export function elementVerdict(discipline: Discipline, countOf: CountOf): Verdict {
  const position = nextElement(discipline);
  const row = elementRow(discipline, position);
  const level = elementLevel(discipline, position);
  const verdict = positionVerdict(discipline, row, level);
  // The price is only looked at once the position may rise, so a missing advance is reported
  // before missing goods.
  return verdict.ok && row ? pricedAll(elementCost(row, level), countOf) : verdict;
}

export function starVerdict(discipline: Discipline, position: number, countOf: CountOf): Verdict {
  const row = starRow(discipline, position);
  const level = starLevel(discipline, position);
  const verdict = positionVerdict(discipline, row, level);
  return verdict.ok && row ? pricedAll(starCost(row, level), countOf) : verdict;
}

/** Whether the step that is due can be paid: a level, an advance or the activation. */
export function canStep(discipline: Discipline, countOf: CountOf): boolean {
  const step = nextStep(discipline);
  if (!step) return false;
  // Activation is the first advance, so it shares the verdict and the cost of the others.
  return (step === Step.Level ? levelVerdict : advanceVerdict)(discipline, countOf).ok;
}

export const canGrow = (discipline: Discipline, countOf: CountOf): boolean =>
  canStep(discipline, countOf) ||
  elementVerdict(discipline, countOf).ok ||
  POSITIONS.some((position) => starVerdict(discipline, position, countOf).ok);

// What it gives

const firstRecord = (row: UpgradeTemp | undefined) =>
  row?.attrid ? TemplateManager.getAttriTempsById(row.attrid + 1) : undefined;

export function levelAttrs({ temp, lv }: Discipline): MaybeAttrs {
  const record = firstRecord(temp);
  // Level 0 gives undefined and not a set of zeros. A value of 100 becomes 1210 at level 11, as
  // 100 × 11 × 1.1.
  return record && lv > 0 ? AttributeUtil.computeAttrByFun(record, familyCollegeUpAttr, temp, lv) : undefined;
}

/**
 * The grade can be given to look at another advance than the present one. A value of 100 yields
 * 100, 250 and 450 at the first three.
 */
export function advanceAttrs(discipline: Discipline, grade = discipline.advance): MaybeAttrs {
  const record = firstRecord(advanceRow(discipline));
  return record && grade > 0 ? AttributeUtil.computeAttrByFun(record, familyCollegeStepAttr, grade) : undefined;
}

/** How often an element gives its attributes: 1, 2.5, 4.5, 7 and 10 times at the first five levels. */
export const elementShare = (level: number): number => ((2 + 0.5 * (level - 1)) * level) / 2;

export const elementAttrs = (discipline: Discipline, position: number): MaybeAttrs =>
  firstOf(elementRow(discipline, position)?.attrid, elementShare(elementLevel(discipline, position)));

/**
 * The level itself is the multiplier here, while an element goes through `elementShare` and gains
 * more with each level.
 */
export const elementSkillAttrs = (discipline: Discipline, level = discipline.fiveElementSkillLv): MaybeAttrs =>
  firstOf(elementSkillRow(discipline)?.attrid, level);

export const starAttrs = (
  discipline: Discipline,
  position: number,
  level = starLevel(discipline, position),
): MaybeAttrs => firstOf(starRow(discipline, position)?.attrid, level);

/** The pages of a discipline. */
export const CollegePage = { Upgrade: 1, Elements: 2, Stars: 3 } as const;
export type CollegePage = (typeof CollegePage)[keyof typeof CollegePage];

/**
 * The upgrade page gives two entries, the elements seven with their skill, and the stars six.
 * Entries may be undefined, so whoever adds them up must allow for that.
 */
const PAGE_ATTRS: Record<CollegePage, (discipline: Discipline) => MaybeAttrs[]> = {
  [CollegePage.Upgrade]: (discipline) => [levelAttrs(discipline), advanceAttrs(discipline)],
  [CollegePage.Elements]: (discipline) => [
    ...POSITIONS.map((position) => elementAttrs(discipline, position)),
    elementSkillAttrs(discipline),
  ],
  [CollegePage.Stars]: (discipline) => POSITIONS.map((position) => starAttrs(discipline, position)),
};

export const pageAttrs = (page: CollegePage, discipline: Discipline): MaybeAttrs[] => PAGE_ATTRS[page](discipline);

/**
 * Runs through all pages of the table, so a page added there counts towards the discipline's total
 * as well.
 */
export const disciplineAttrs = (discipline: Discipline): MaybeAttrs[] =>
  Object.values(PAGE_ATTRS).flatMap((attrsOf) => attrsOf(discipline));
