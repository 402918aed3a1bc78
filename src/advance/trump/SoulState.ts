import { costOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import {
  AT_THE_TOP,
  allowed,
  type CountOf,
  NO_SUCH_THING,
  priced,
  refused,
  type Verdict,
} from "@/advance/shared/rules/Verdict";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { type MaybeAttrs, sumAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { sumOf } from "@/core/utils/lists";
import { type SoulGrades, SoulType } from "./protocol";

/**
 * The treasure souls of a player, for client and sandbox alike. Parts are bought grade by grade, at most one ahead of
 * their soul, and the soul follows for nothing once all of them are ahead.
 */
export class SoulState {
  constructor(
    private readonly countOf: CountOf,
    readonly serverInfo: SoulGrades = {},
  ) {}

  merge(changes: SoulGrades): void {
    for (const [key, grades] of Object.entries(changes)) {
      const masType = Number(key);
      this.serverInfo[masType] = { ...this.serverInfo[masType], ...grades };
    }
  }

  getGradeByMasAndSubType(masType: number, sonType: number): number {
    return this.serverInfo[masType]?.[sonType] ?? 0;
  }

  gradeOf({ masType, sonType }: UpgradeTemp): number {
    return this.getGradeByMasAndSubType(masType, sonType);
  }

  souls(): UpgradeTemp[] {
    return rowsOf(SoulType.Soul);
  }

  partsOf(soul: number): UpgradeTemp[] {
    return rowsOf(SoulType.Part).filter(({ p1 }) => Number(p1) === soul);
  }

  totalGrade(): number {
    return sumOf(this.souls(), (soul) => this.gradeOf(soul));
  }

  /** What a soul or a part gives by itself. */
  attrsOf(row: UpgradeTemp, grade = this.gradeOf(row)): MaybeAttrs {
    return row.attrid && grade > 0 ? AttributeUtil.getAttrTempByAttrId(row.attrid + 1, grade) : undefined;
  }

  /** What a soul gives together with its parts. */
  getMainAttrVec(soul: number): MaybeAttrs {
    const row = rowOf(SoulType.Soul, soul);
    const records = row ? [row, ...this.partsOf(soul)].flatMap((each) => this.attrsOf(each) ?? []) : [];
    return records.length > 0 ? sumAttrs(records) : undefined;
  }

  nextCost(part: UpgradeTemp): GoodsAmount {
    const { tid, count } = costOf(part);
    return { tid, count: count * (this.gradeOf(part) + 1) };
  }

  /** Whether a soul or a part can gain a grade now. */
  raise(row: UpgradeTemp | undefined): Verdict {
    if (!row) return NO_SUCH_THING;
    const grade = this.gradeOf(row);
    if (grade >= row.maxgrade) return AT_THE_TOP;
    if (row.masType === SoulType.Soul) {
      const isLed = this.partsOf(row.sonType).every((part) => this.gradeOf(part) > grade);
      return isLed ? allowed() : refused("soul_needs_parts", grade + 1);
    }
    const isAhead = grade > this.getGradeByMasAndSubType(SoulType.Soul, Number(row.p1));
    return isAhead ? refused("soul_needs_soul", grade) : priced(this.nextCost(row), this.countOf);
  }

  /** What the automatic raise tries next: the part that lags most, or the soul once none does. */
  nextOf(soul: number): UpgradeTemp | undefined {
    const grade = this.getGradeByMasAndSubType(SoulType.Soul, soul);
    return this.partsOf(soul).find((part) => this.gradeOf(part) <= grade) ?? rowOf(SoulType.Soul, soul);
  }
}
