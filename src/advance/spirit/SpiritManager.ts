import { countHeld } from "@/advance/shared/cardTabs";
import { costOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import type { UpgradeTemp } from "@/core/config/rows";
import { groupBy, sumOf } from "@/core/utils/lists";
import { singleton } from "@/core/utils/singleton";

const KNIGHTS = 188;
const KNIGHT_KINDS = 189;

const Standing = { Available: 2, Owned: 1, Lacking: 0 } as const;

/** `App.spirit`: the spirit knights. */
export class SpiritManager {
  /** Stars of knights and grades of groups. */
  readonly upstarInfo: Record<string, number> = {};

  static get instance(): SpiritManager {
    return singleton(SpiritManager);
  }

  getStarByType(knight: number): number {
    return this.upstarInfo[`star_${knight}`] ?? 0;
  }

  getGroupGradeByType(group: number): number {
    return this.upstarInfo[`grd_${group}`] ?? 0;
  }

  getAllKnight(): UpgradeTemp[] {
    return rowsOf(KNIGHTS);
  }

  getKnightByIndex2(group: number): UpgradeTemp[] {
    return groupBy(this.getAllKnight(), ({ p1 }) => Number(p1))[group] ?? [];
  }

  /** The stars of a group's knights together. */
  getKnightLv(group: number): number {
    return sumOf(this.getKnightByIndex2(group), ({ sonType }) => this.getStarByType(sonType));
  }

  /** The limit of a kind at a level; 0 for a kind or a level without a row. */
  KnightTypeLimit(kind: number, level: number): number {
    const first = rowsOf(KNIGHT_KINDS).find(({ p4 }) => Number(p4) === kind);
    return Number((first && rowOf(KNIGHT_KINDS, first.sonType, Math.max(1, level)))?.p3 ?? 0);
  }

  /** Knights that can be won now, then the owned ones, then the others. */
  readonly compareFunBySort = (a: UpgradeTemp, b: UpgradeTemp): number => {
    const standing = this.standingOf(a);
    if (standing !== this.standingOf(b)) return this.standingOf(b) - standing;
    return standing === Standing.Owned ? 0 : (a.sort ?? 0) - (b.sort ?? 0);
  };

  private standingOf(knight: UpgradeTemp): number {
    if (this.getStarByType(knight.sonType) > 0) return Standing.Owned;
    return countHeld(costOf(knight).tid) > 0 ? Standing.Available : Standing.Lacking;
  }
}
