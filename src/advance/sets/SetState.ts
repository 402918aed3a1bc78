import { powerOf } from "@/advance/shared/rules/cardAttrs";
import { costOf, numbersOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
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
import { TemplateManager } from "@/core/config/TemplateManager";
import type { GoodsAmount } from "@/core/goods/goodsList";
import type { SetRecord, SetSystem } from "./SetSystem";

/** How far a player has come with the sets of a system, and what may be done. Client and sandbox read by it. */
export class SetState {
  constructor(
    readonly system: SetSystem,
    private readonly countOf: CountOf,
    readonly record: SetRecord = {},
  ) {}

  starOf(piece: number): number {
    return this.record[this.system.key.piece(piece)] ?? 0;
  }

  gradeOf(set: number): number {
    return this.record[this.system.key.set(set)] ?? 0;
  }

  sets(): UpgradeTemp[] {
    return rowsOf(this.system.types.set);
  }

  piecesOf(set: UpgradeTemp | undefined): UpgradeTemp[] {
    return numbersOf(set?.p5).flatMap((piece) => rowOf(this.system.types.piece, piece) ?? []);
  }

  /** The grade that a set rises to next: one more, or the next of the thresholds in its row's `p6`. */
  nextGrade(set: UpgradeTemp): number {
    const grade = this.gradeOf(set.sonType);
    return numbersOf(set.p6).find((threshold) => threshold > grade) ?? grade + 1;
  }

  /** How many pieces have the stars for a grade of their set, and how many must. */
  conforming(set: UpgradeTemp, grade = this.nextGrade(set)): [met: number, needed: number] {
    const pieces = this.piecesOf(set);
    return [pieces.filter(({ sonType }) => this.starOf(sonType) >= grade).length, pieces.length];
  }

  nextCost(piece: UpgradeTemp): GoodsAmount {
    const { tid, count } = costOf(piece);
    return { tid, count: count * this.system.starCost(this.starOf(piece.sonType)) };
  }

  raisePiece(piece: UpgradeTemp | undefined): Verdict {
    if (!piece) return NO_SUCH_THING;
    return this.starOf(piece.sonType) >= piece.maxgrade ? AT_THE_TOP : priced(this.nextCost(piece), this.countOf);
  }

  raiseSet(set: UpgradeTemp | undefined): Verdict {
    if (!set) return NO_SUCH_THING;
    const next = this.nextGrade(set);
    if (next > set.maxgrade) return AT_THE_TOP;
    const [met, needed] = this.conforming(set, next);
    return needed > 0 && met === needed ? allowed() : refused("sets_needs_pieces", next);
  }

  /** A set that can rise, or has a piece that can. */
  canGrow(set: UpgradeTemp): boolean {
    return this.raiseSet(set).ok || this.piecesOf(set).some((piece) => this.raisePiece(piece).ok);
  }

  pieceAttrs(piece: UpgradeTemp, star = this.starOf(piece.sonType)): MaybeAttrs {
    const record = piece.attrid ? TemplateManager.getAttriTempsById(piece.attrid + 1) : undefined;
    return record && AttributeUtil.computeAttrByFun(record, this.system.pieceAttr, star);
  }

  /** The first grade gives the record of `attrid2`, and each further one that of `attrid`. */
  setAttrs({ attrid, attrid2, sonType }: UpgradeTemp, grade = this.gradeOf(sonType)): MaybeAttrs {
    if (grade === 0) return undefined;
    const first = attrid2 ? AttributeUtil.getAttrTempByAttrId(attrid2 + 1) : undefined;
    const further = attrid && grade > 1 ? AttributeUtil.getAttrTempByAttrId(attrid + 1, grade - 1) : undefined;
    return sumAttrs([first, further]);
  }

  /** What a set gives together with its pieces; without one, all of them. */
  attrsOf(set?: UpgradeTemp): MaybeAttrs {
    const sets = set ? [set] : this.sets();
    const records = sets.flatMap((each) => [
      this.setAttrs(each),
      ...this.piecesOf(each).map((piece) => this.pieceAttrs(piece)),
    ]);
    const total = sumAttrs(records);
    return { ...total, attrcap: powerOf(total) };
  }
}
