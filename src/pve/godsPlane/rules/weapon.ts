import { firstOf, levelAttrs } from "@/advance/shared/rules/cardAttrs";
import { costOf, numbersOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import {
  AT_THE_TOP,
  allowed,
  type CountOf,
  NO_SUCH_THING,
  priced,
  refused,
  type Verdict,
} from "@/advance/shared/rules/Verdict";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import type { GodsPlane } from "../GodsPlane";
import { ATHENA, PlaneTrack } from "../protocol";
import { favourRow } from "./favour";

const PLEDGE_PER_STEP = 6;

/** The grades that all parts must have together for a step of the weapon's skill. Each step takes 6 more. */
export const calAthenapledgeCost = (step: number): number => (PLEDGE_PER_STEP * step * (step + 1)) / 2;

export const weaponParts = (): UpgradeTemp[] =>
  numbersOf(favourRow(ATHENA)?.p5).flatMap((part) => rowOf(PlaneTrack.WeaponPart, part) ?? []);

/** Each grade of a part takes one of its item, and as much of the goddess's favour. */
export function weaponPartVerdict(plane: GodsPlane, part: UpgradeTemp | undefined, countOf: CountOf): Verdict {
  if (!part) return NO_SUCH_THING;
  const grade = plane.getAthenaWeaponPartGrade(part.sonType);
  if (grade >= part.maxgrade) return refused("shikigami41");
  if (grade >= plane.getAthenaWeaponMaxGrade(Number(part.p4))) return refused("athena_6");
  return priced({ tid: costOf(part).tid, count: 1 }, countOf);
}

export function weaponSuitVerdict(plane: GodsPlane, suit: number): Verdict {
  const row = rowOf(PlaneTrack.WeaponSuit, suit);
  const step = plane.getAthenaWeaponSuitStep(suit);
  if (!row) return NO_SUCH_THING;
  if (step >= row.maxgrade) return AT_THE_TOP;
  const need = calAthenapledgeCost(step + 1);
  return plane.getAthenaPledgeByStype(suit) < need ? refused("athena_pledge_need", need) : allowed();
}

/** A part has one record, which counts once for each grade. */
export const weaponPartAttrs = ({ attrid }: UpgradeTemp, grade: number): MaybeAttrs => firstOf(attrid, grade);

export const weaponSuitAttrs = (suit: number, step: number): MaybeAttrs =>
  levelAttrs(rowOf(PlaneTrack.WeaponSuit, suit), step);

export function weaponAttrs(plane: GodsPlane): MaybeAttrs[] {
  return [
    ...weaponParts().map((part) => weaponPartAttrs(part, plane.getAthenaWeaponPartGrade(part.sonType))),
    weaponSuitAttrs(ATHENA, plane.getAthenaWeaponSuitStep(ATHENA)),
  ];
}
