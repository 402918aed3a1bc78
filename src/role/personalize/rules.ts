import { type MaybeAttrs, sumAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { type GoodsAmount, parseGoodsList } from "@/core/goods/goodsList";

/** The son type of the head and the frame that everybody has. */
export const PLAIN_PORTRAIT = 1;

/** The `p2` of a head that is bound to a shikigami. */
export const SHIKIGAMI_BOUND = 2;

/** Whether it is exchanged once the shikigami `p3` has `p4` stars. */
export const isShikigamiBound = (row: UpgradeTemp): boolean => Number(row.p2) === SHIKIGAMI_BOUND;

export function hasStars(row: UpgradeTemp, starsOf: (shikigami: number) => number): boolean {
  return !isShikigamiBound(row) || starsOf(Number(row.p3)) >= Number(row.p4);
}

/** What the next grade takes; nothing at the top. A bound head takes twice as much once it is owned. */
export function nextGradeCost(row: UpgradeTemp, grade: number): GoodsAmount | undefined {
  const [cost] = parseGoodsList(row.cost);
  if (!cost || grade >= row.maxgrade) return undefined;
  return isShikigamiBound(row) && grade > 0 ? { ...cost, count: 2 * cost.count } : cost;
}

/** Each grade of a portrait has a row, with a record of its own. Some have another that all grades share. */
export function portraitAttrs({ masType, sonType }: Pick<UpgradeTemp, "masType" | "sonType">, grade = 1): MaybeAttrs {
  const { attrid, attrid2 } = UpgradeTempCate.getTempByParams(masType, sonType, grade) ?? {};
  const records = [attrid, attrid2].map((id) => TemplateManager.getAttriTempsById(id));
  return attrid2 ? sumAttrs(records) : records[0];
}
