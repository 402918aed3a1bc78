import { capOf, firstOf } from "@/advance/shared/rules/cardAttrs";
import { numbersOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import {
  AT_THE_TOP,
  asManyAsFit,
  type CountOf,
  NO_SUCH_THING,
  refused,
  type Verdict,
} from "@/advance/shared/rules/Verdict";
import { UpgradeType } from "@/advance/shared/UpgradeType";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { StringUtil } from "@/core/utils/StringUtil";
import type { GodwareRecord } from "./protocol";

/** The switch of a seat's godware. */
export const godwareSwitch = (seat: number): number => 401 + seat;

export const godwareRow = (seat: number): UpgradeTemp | undefined => rowOf(UpgradeType.Godware, seat);

/** The card whose look a godware is. It grows with the godware alone. */
export const godwareCard = ({ p2, p3 }: UpgradeTemp): UpgradeTemp | undefined => rowOf(Number(p2), Number(p3));

/** The item that feeds it. */
export const godwareFood = ({ cost }: UpgradeTemp): number => numbersOf(cost)[0] ?? 0;

const EXP_PER_ITEM = 10;

/** The experience in total at the end of a grade. */
export const calLxGodwareExp = ({ fp }: UpgradeTemp, grade: number): number => (Number(fp) * grade * (grade + 1)) / 2;

const fullExp = (row: UpgradeTemp): number => calLxGodwareExp(row, row.maxgrade - 1);

/** The grade that so much experience reaches; whatever has been fed once has the first. */
export function godwareGrade(row: UpgradeTemp, exp: number): number {
  if (exp === 0) return 0;
  let grade = 1;
  while (grade < row.maxgrade && exp >= calLxGodwareExp(row, grade)) grade++;
  return grade;
}

/** How far it is within its grade. */
export function godwareProgress(row: UpgradeTemp, exp: number): readonly [now: number, need: number] {
  const grade = Math.max(1, godwareGrade(row, exp));
  const from = calLxGodwareExp(row, grade - 1);
  return [exp - from, calLxGodwareExp(row, grade) - from];
}

/** One feeding takes as many items as are held and fit. */
export function feedVerdict(row: UpgradeTemp | undefined, exp: number, countOf: CountOf): Verdict {
  if (!row) return NO_SUCH_THING;
  const room = Math.ceil((fullExp(row) - exp) / EXP_PER_ITEM);
  return room <= 0 ? AT_THE_TOP : asManyAsFit(godwareFood(row), room, countOf);
}

export const expOf = (row: UpgradeTemp, exp: number, items: number): number =>
  Math.min(fullExp(row), exp + items * EXP_PER_ITEM);

/** The power in the seat's category that each level of the skill takes. */
export const skillPowers = (row: UpgradeTemp | undefined): number[] => numbersOf(row?.p5);

/** Only whoever holds the seat can awaken its godware's skill. */
export function skillVerdict(row: UpgradeTemp | undefined, level: number, isHolder: boolean, power: number): Verdict {
  if (!row) return NO_SUCH_THING;
  const need = skillPowers(row)[level];
  if (need === undefined) return AT_THE_TOP;
  if (!isHolder) return refused("lxsq_not_holder");
  return power >= need ? { ok: true, cost: [] } : refused(`lxsq16_${row.sonType}`, StringUtil.formatNumber_6(need));
}

/** What a godware gives in place of its card's stars; its skill only once that is awakened. */
export function godwareAttrs(row: UpgradeTemp, { grade, skill }: Pick<GodwareRecord, "grade" | "skill">): MaybeAttrs[] {
  if (grade === 0) return [];
  return [firstOf(row.attrid, grade), skillAttrs(row, skill)];
}

function skillAttrs({ attrid2 }: UpgradeTemp, level: number): MaybeAttrs {
  return attrid2 === undefined || level === 0 ? undefined : firstOf(attrid2 + level - 1);
}

export const godwareCap = (row: UpgradeTemp, record: Pick<GodwareRecord, "grade" | "skill">): number =>
  capOf(...godwareAttrs(row, record));
