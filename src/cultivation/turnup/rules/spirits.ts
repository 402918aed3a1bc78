/*
 * Works out which star spirits can still rise, how many are owned and what attributes they give.
 * Every function starts from the same rows and takes the grades by `sonType`; a missing entry
 * counts as grade 0, which means not owned.
 */
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { type MaybeAttrs, scaleAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { TurnupTrack } from "../protocol";

export const spiritRows = (): UpgradeTemp[] => rowsOf(TurnupTrack.StarSpirit);

/** Of those spirits that can still rise, a further copy raises one. */
export const risingSpirits = (grades: Readonly<Record<number, number>>): UpgradeTemp[] =>
  spiritRows().filter(({ sonType, maxgrade }) => (grades[sonType] ?? 0) < maxgrade);

export const countSpirits = (grades: Readonly<Record<number, number>>): number =>
  spiritRows().filter(({ sonType }) => (grades[sonType] ?? 0) > 0).length;

/** Some give their attributes once for each star spirit that the player has. */
export function spiritAttributes(grades: Readonly<Record<number, number>>): MaybeAttrs[] {
  const owned = countSpirits(grades);
  return spiritRows().map(({ sonType, attrid, attrext }) => {
    const grade = grades[sonType] ?? 0;
    // The grade is added to the id: `attrext` 500 at grade 3 looks up 503. What is found is
    // multiplied by the number of owned spirits; if nothing is found, `attrid` is tried instead.
    const growing = attrext && TemplateManager.getAttriTempsById(attrext + grade);
    if (growing) return scaleAttrs(growing, owned);
    return attrid ? AttributeUtil.getAttrTempByAttrId(attrid + 1, grade) : undefined;
  });
}
