import { capOf } from "@/advance/shared/rules/cardAttrs";
import { numbersOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import { AT_THE_TOP, asManyAsFit, type CountOf, NO_SUCH_THING, type Verdict } from "@/advance/shared/rules/Verdict";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { type GoddessFavour, PlaneTrack } from "../protocol";

const EXP_PER_GRADE = 100;

/** The exp that a grade takes in all. Each grade takes 100 more than the one before, and the first comes with her. */
export const calAthenaFaovrCost = (grade: number, _row?: UpgradeTemp): number =>
  (EXP_PER_GRADE * grade * (grade - 1)) / 2;

export const favourRow = (goddess: number): UpgradeTemp | undefined => rowOf(PlaneTrack.Favour, goddess);

/** 0 until the goddess has been won. */
export function favourGrade({ exp }: GoddessFavour, goddess: number): number {
  const gained = exp[goddess];
  if (gained === undefined) return 0;
  const row = favourRow(goddess);
  let grade = 1;
  while (grade < (row?.maxgrade ?? 1) && gained >= calAthenaFaovrCost(grade + 1, row)) grade++;
  return grade;
}

/** What a goddess adds to the player: her one record, once for each grade. */
export const favourAttrs = (goddess: number, grade: number): MaybeAttrs =>
  grade > 0 ? AttributeUtil.getAttrTempByAttrId(favourRow(goddess)?.attrid, grade) : undefined;

export const favourPower = (goddess: number, grade: number): number => capOf(favourAttrs(goddess, grade));

/** The gifts that a goddess likes. */
export const favourGifts = (goddess: number): number[] => numbersOf(favourRow(goddess)?.cost);

/** Gives as many of one gift as her next grade takes. */
export function giftVerdict(favour: GoddessFavour, goddess: number, tid: number, countOf: CountOf): Verdict {
  const row = favourRow(goddess);
  const exp = favour.exp[goddess];
  const each = TemplateManager.getGoodsTempsById(tid)?.p1 ?? 0;
  if (exp === undefined || each === 0) return NO_SUCH_THING;
  const grade = favourGrade(favour, goddess);
  if (grade >= (row?.maxgrade ?? 0)) return AT_THE_TOP;
  return asManyAsFit(tid, Math.ceil((calAthenaFaovrCost(grade + 1, row) - exp) / each), countOf);
}
