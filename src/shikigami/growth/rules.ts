/*
 * Works out the rate at which a card's attributes scale with its stars, and the level of element
 * skill that an artifact piece's grade yields.
 */
import { starRates } from "@/advance/shared/rules/curves";
import { elementOf } from "@/battle/formulas/elements";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { UpgradeTemp } from "@/core/config/rows";
import { isLegend, slotOf } from "../model/rules";
import { calSkgmArtifactRate, turnSkgmArtifactGrade } from "./formulas";

export function starRate(card: UpgradeTemp, star: number, lifeGrade: number): number {
  if (!isLegend(card)) return starRates.getSkgmRateByStar(star);
  // Life grade 0 counts as 1, and each life after that raises the quality by one: quality 4 at
  // life 3 is looked up as 6.
  return starRates.getSkgmRateByStar2(star, (card.qua ?? 0) + (lifeGrade || 1) - 1);
}

/** The level of the element skill that an artifact piece has at a grade. */
export function elementLevelOf(piece: UpgradeTemp, grade: number): number {
  const stem = elementOf(slotOf(piece))?.stem;
  if (!stem || !piece.attrid2) return 0;
  const attrs = AttributeUtil.getAttrTempByAttrId(piece.attrid2 + 1, calSkgmArtifactRate(grade));
  return turnSkgmArtifactGrade(slotOf(piece), attrs?.[`${stem}dam`] ?? 0);
}
