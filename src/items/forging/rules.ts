import { type MaybeAttrs, scaleAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { GoodsSonTypeArray } from "@/core/goods/GoodsSonTypeArray";
import { type GoodsAmount, multiplyGoods, parseGoodsList } from "@/core/goods/goodsList";
import { ForgingRows } from "./protocol";

const EQUIPMENT_SON_TYPES = 2000;

/** The ten parts by their place in the display order, which is their key in every record and request. */
export const POSITIONS: readonly number[] = GoodsSonTypeArray.EQUIP_TYPE_ARRAY.map((_, index) => index + 1);

export const sonTypeAt = (position: number): number => GoodsSonTypeArray.EQUIP_TYPE_ARRAY[position - 1] ?? 0;
export const subTypeAt = (position: number): number => sonTypeAt(position) % EQUIPMENT_SON_TYPES;
export const positionOf = (sonType: number): number => GoodsSonTypeArray.EQUIP_TYPE_ARRAY.indexOf(sonType) + 1;
export const gradeAt = (grades: readonly number[], position: number): number => grades[position - 1] ?? 0;
export const countReaching = (grades: readonly number[], grade: number): number =>
  POSITIONS.filter((position) => gradeAt(grades, position) >= grade).length;

/** The part with the lowest grade; of equals, the first. */
export function weakestPosition(grades: readonly number[], among = POSITIONS): number {
  return among.reduce((weakest, next) => (gradeAt(grades, next) < gradeAt(grades, weakest) ? next : weakest));
}

/** How many of the row's cost goods it takes to reach a grade: the count of `cost`, and `p1` more with each grade. */
export function getNeedEisByGrade(row: UpgradeTemp, grade: number): number {
  const [first] = parseGoodsList(row.cost);
  return Math.floor((first?.count ?? 0) + Number(row.p1 ?? 0) * (grade - 1));
}

/** A grade that each part has of its own. One row for each part describes all its grades. */
export class PartTrack {
  constructor(private readonly masType: number) {}

  rowOf(position: number): UpgradeTemp | undefined {
    return UpgradeTempCate.getTempByParams(this.masType, subTypeAt(position), 1);
  }

  materialOf(position: number): number | undefined {
    return parseGoodsList(this.rowOf(position)?.cost)[0]?.tid;
  }

  /** What the step up from `grade` costs; nothing where there is none. */
  nextCost(position: number, grade: number): GoodsAmount[] | undefined {
    const row = this.rowOf(position);
    const tid = this.materialOf(position);
    if (!row || !tid || grade >= row.maxgrade) return undefined;
    return [{ tid, count: getNeedEisByGrade(row, grade + 1) }, ...multiplyGoods(parseGoodsList(row.cost2), grade + 1)];
  }

  attrsAt(position: number, grade: number): MaybeAttrs {
    const perGrade = TemplateManager.getAttriTempsById(this.rowOf(position)?.attrid ?? 0);
    return perGrade && scaleAttrs(perGrade, grade);
  }

  attrsOfAll(grades: readonly number[]): MaybeAttrs[] {
    return POSITIONS.map((position) => this.attrsAt(position, gradeAt(grades, position)));
  }
}

export const strengthTrack = new PartTrack(ForgingRows.Strengthen);
export const stoneTrack = new PartTrack(ForgingRows.Stone);
