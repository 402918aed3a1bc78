import { powerOf } from "@/advance/shared/rules/cardAttrs";
import { numberGroupsOf } from "@/advance/shared/rules/upgradeRows";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import { TemplateManager } from "@/core/config/TemplateManager";
import { ComConst } from "@/core/utils/ComConst";
import type { RandomCard } from "./protocol";

/** One affix of a card. */
export interface RandomCardAttrVO {
  tempId: number;
  grade: number;
  attrTemp?: MaybeAttrs;
  /** On a preview: that it would be better than on either card. */
  percent?: number;
}

export const TOP_STAR = 10;
export const TOP_GRADE = 10;

/** The value of an affix at a grade. */
export const computeRandDomRanAttr = (value: number, grade: number): number => Math.round(value * grade);

export function affixAttrs({ tempId, grade, attrTemp }: RandomCardAttrVO): MaybeAttrs {
  const record = TemplateManager.getAttriTempsById(TemplateManager.getAffixattrTempById(tempId)?.attrId ?? 0);
  return attrTemp ?? (record && AttributeUtil.computeAttrByFun(record, computeRandDomRanAttr, grade));
}

export const affixPower = (affix: RandomCardAttrVO): number => powerOf(affixAttrs(affix));

/** The strongest first. */
export const sortByCap = (a: RandomCardAttrVO, b: RandomCardAttrVO): number => affixPower(b) - affixPower(a);

export const isSkillAffix = ({ tempId }: RandomCardAttrVO): boolean =>
  TemplateManager.getAffixattrTempById(tempId)?.p3 === 1;

export const affixesOf = ({ p5 }: Pick<RandomCard, "p5">): RandomCardAttrVO[] =>
  numberGroupsOf(p5).map(([tempId = 0, grade = 1]) => ({ tempId, grade }));

export const formatAffixes = (affixes: readonly RandomCardAttrVO[]): string =>
  affixes.map(({ tempId, grade }) => [tempId, grade].join(ComConst.SPL1)).join(ComConst.SPL2);

/** How many affixes a card of a star carries. */
export const affixCount = (star: number): number => 1 + Math.floor(star / 2);

/** The star of what two cards make, by the better one's. */
export const combinedStar = (star: number): number => Math.min(TOP_STAR, star + 1);

/**
 * The affixes among which a combination chooses: all that either card has. One that both have is raised by a grade above
 * the better of the two.
 */
export function combineRandomCard(
  left: readonly RandomCardAttrVO[],
  right: readonly RandomCardAttrVO[],
): RandomCardAttrVO[] {
  const ids = new Set([...left, ...right].map(({ tempId }) => tempId));
  return [...ids].map((tempId) => {
    const grades = [...left, ...right].filter((affix) => affix.tempId === tempId).map(({ grade }) => grade);
    const best = Math.max(...grades);
    const raised = Math.min(TOP_GRADE, best + 1);
    return grades.length > 1 && raised > best ? { tempId, grade: raised, percent: 1 } : { tempId, grade: best };
  });
}
