import { elementOf } from "@/battle/formulas/elements";
import type { AttrValues } from "@/core/attributes/attributeKeys";
import type { UpgradeTemp } from "@/core/config/rows";

/** A player's damage of the element that a god rule belongs to. */
export function elementDamage(attrs: AttrValues, { p3 }: Pick<UpgradeTemp, "p3">): number {
  const element = elementOf(Number(p3));
  return element ? (attrs[`${element.stem}dam`] ?? 0) : 0;
}
