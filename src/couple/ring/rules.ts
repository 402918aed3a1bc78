import { gradeCurves, stepOf } from "@/advance/shared/rules/curves";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { scaleAttrs } from "@/core/attributes/attributeMath";
import type { AttributeTemp } from "@/core/config/rows";
import { PERCENT } from "@/core/utils/shares";
import { RingType } from "./protocol";

const LEAST_BOND = 5;

const track = () => rowOf(RingType.Ring, 1);

/** In per cent: what married people have of each other's rings. It grows with each step that both have reached. */
export function ringBond(own: number, partners: number): number {
  const row = track();
  return LEAST_BOND + (row ? stepOf(row, Math.min(own, partners)) : 0);
}

/** What a ring gives whoever wears it. */
export function ringAttrs(grade: number): AttributeTemp {
  const row = track();
  return (row && gradeCurves.calcAttr(row, grade, gradeCurves.needExp(row, grade))) ?? {};
}

/** What the partner's ring gives, with the bond in per cent. */
export const bondAttrs = (partners: number, bond: number): AttributeTemp =>
  scaleAttrs(ringAttrs(partners), bond / PERCENT);
