import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { ForgingRows, MasterKind, STONE_KIND } from "./protocol";
import { countReaching, gradeAt, POSITIONS, weakestPosition } from "./rules";

/** What the masters judge. */
export interface ForgingProgress {
  strength: readonly number[];
  stones: readonly number[];
  gemTotal: number;
}

/** The grade that all parts have reached in strengthening or in stone evolution, by the master type of its rows. */
export function gradeOfAll({ strength, stones }: ForgingProgress, masType: number | string = 0): number {
  const grades = Number(masType) === ForgingRows.Stone ? stones : strength;
  return gradeAt(grades, weakestPosition(grades));
}

export type Tally = [reached: number, wanted: number];

/** A grade for all parts together. Each grade's row asks for something in `p5`, and gives the record `attrid` + 1. */
export class Master {
  constructor(
    private readonly masType: number,
    private readonly sonType: number,
    private readonly measure: (progress: ForgingProgress, requirement: number) => Tally,
  ) {}

  rowOf(grade: number): UpgradeTemp | undefined {
    return UpgradeTempCate.getTempByParams(this.masType, this.sonType, grade);
  }

  requirementOf(grade: number): number {
    return Number(this.rowOf(grade)?.p5 ?? Number.POSITIVE_INFINITY);
  }

  attrIdOf(grade: number): number {
    const attrid = this.rowOf(grade)?.attrid;
    return attrid === undefined ? 0 : attrid + 1;
  }

  attrsAt(grade: number): MaybeAttrs {
    return TemplateManager.getAttriTempsById(this.attrIdOf(grade));
  }

  hasNext(grade: number): boolean {
    const first = this.rowOf(1);
    return first !== undefined && !(first.maxgrade && grade >= first.maxgrade);
  }

  /** How far the parts are towards what a grade asks for. */
  tally(progress: ForgingProgress, grade: number): Tally {
    return this.measure(progress, this.requirementOf(grade));
  }

  canRaise(progress: ForgingProgress, grade: number): boolean {
    const [reached, wanted] = this.tally(progress, grade + 1);
    return this.hasNext(grade) && reached >= wanted;
  }
}

const everyPartAt = (grades: readonly number[], grade: number): Tally => [
  countReaching(grades, grade),
  POSITIONS.length,
];

export const masters: Record<MasterKind, Master> = {
  [MasterKind.Strengthen]: new Master(ForgingRows.Master, MasterKind.Strengthen, ({ strength }, grade) =>
    everyPartAt(strength, grade),
  ),
  [MasterKind.Gems]: new Master(ForgingRows.Master, MasterKind.Gems, ({ gemTotal }, total) => [gemTotal, total]),
};

export const stoneMaster = new Master(ForgingRows.StoneMaster, STONE_KIND, ({ stones }, level) =>
  everyPartAt(stones, level),
);
