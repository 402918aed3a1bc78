import { type MaybeAttrs, mapAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { type GoodsAmount, parseGoodsList } from "@/core/goods/goodsList";
import type { TrackRecord } from "../protocol";
import { canPay, type SuitOwner } from "../SuitOwner";
import { godCastCost } from "./formulas";

export interface TrackRules {
  /** The master type of its rows. */
  type: number;
  record(): TrackRecord;
  scale(value: number, grade: number, row: UpgradeTemp): number;
  /** Whether the part is fit to be raised at all. */
  accepts(part: number): boolean;
}

/** The quenching or the casting of a family: a grade for each part, under the sub type of the part's row. */
export class PartTrack {
  constructor(
    private readonly owner: SuitOwner,
    private readonly rules: TrackRules,
  ) {}

  get type(): number {
    return this.rules.type;
  }

  get record(): TrackRecord {
    return this.rules.record();
  }

  get subs(): number[] {
    return Object.keys(UpgradeTempCate.getSubTempByMasType(this.type) ?? {}).map(Number);
  }

  get isAllMax(): boolean {
    return this.subs.every((sub) => !this.nextCost(sub));
  }

  rowOf(sub: number): UpgradeTemp | undefined {
    return UpgradeTempCate.getTempByParams(this.type, sub, 1);
  }

  /** 0 for a part without a row. */
  subOf(part: number): number {
    return this.subs.find((sub) => Number(this.rowOf(sub)?.p6) === part) ?? 0;
  }

  gradeOf(sub: number): number {
    return this.record.grades[sub] ?? 0;
  }

  attrsAt(sub: number, grade = this.gradeOf(sub)): MaybeAttrs {
    const row = this.rowOf(sub);
    const base = row && TemplateManager.getAttriTempsById((row.attrid ?? 0) + 1);
    return base && mapAttrs(base, (value) => this.rules.scale(value, grade, row));
  }

  attrs(): MaybeAttrs[] {
    return this.subs.filter((sub) => this.gradeOf(sub) > 0).map((sub) => this.attrsAt(sub));
  }

  /** Nothing at the top grade. A row's `p7`, if it has one, is the price of its first grade. */
  nextCost(sub: number): GoodsAmount | undefined {
    const [row, grade] = [this.rowOf(sub), this.gradeOf(sub)];
    if (!row || grade >= row.maxgrade) return undefined;
    if (grade === 0 && row.p7) return parseGoodsList(String(row.p7))[0];
    return { tid: Number(row.cost), count: godCastCost(grade + 1, row) };
  }

  accepts(sub: number): boolean {
    return this.rules.accepts(Number(this.rowOf(sub)?.p6));
  }

  /** @param activation Whether a first grade with a price of its own counts. */
  canRaise(sub: number, activation = true): boolean {
    if (!activation && this.gradeOf(sub) === 0 && this.rowOf(sub)?.p7) return false;
    return this.accepts(sub) && canPay(this.owner, this.nextCost(sub));
  }

  /** The sub types that one key raises by a grade each: the lowest first, as far as the shared material goes. */
  oneKeyList(): number[] {
    let budget = this.owner.countOf(Number(this.rowOf(1)?.cost));
    const lowestFirst = this.subs.sort((a, b) => this.gradeOf(a) - this.gradeOf(b) || a - b);
    return lowestFirst.filter((sub) => {
      const price = this.nextCost(sub)?.count ?? 0;
      if (!this.canRaise(sub, false) || price > budget) return false;
      budget -= price;
      return true;
    });
  }
}
