/*
 * Works out what the enlivener's equipment has, what may be raised and what it gives, from one
 * flat record of stars and grades. Nothing here writes to that record: `raisePiece` and `raiseSet`
 * only return a verdict, and carrying out the raise is left to the caller. A set's grade depends
 * on the stars of the pieces that its row lists in `p5`, so the set methods go through
 * `getEquipSubVecBySkillSub`.
 */
import { starStock } from "@/advance/shared/rules/starRules";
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
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { getEnlivenerEquipUpAttr } from "./getEnlivenerEquipUpAttr";
import { EnlivenerType, type EquipRecord, equipKey } from "./protocol";

/**
 * The equipment of a player's enlivener, for client and sandbox alike. Pieces gain stars for their own item; a set
 * gains a grade for nothing once all its pieces have as many stars.
 */
export class EquipState {
  /**
   * The record is kept by reference, so a later change to it shows in the next answer.
   */
  constructor(
    private readonly countOf: CountOf,
    readonly equipInfo: EquipRecord = {},
  ) {}

  /**
   * A piece with no entry in the record has 0 stars, the same as one never raised.
   */
  getEquipStarGrade(piece: number): number {
    return this.equipInfo[equipKey.piece(piece)] ?? 0;
  }

  getEquipSkillGrade(set: number): number {
    return this.equipInfo[equipKey.set(set)] ?? 0;
  }

  sets(): UpgradeTemp[] {
    return rowsOf(EnlivenerType.set);
  }

  getEquipSubVecBySkillSub(set: number): number[] {
    return numbersOf(rowOf(EnlivenerType.set, set)?.p5);
  }

  /** How many pieces of a set meet a grade, and how many must. */
  getConformEquipLvVec(set: number, grade: number): [met: number, needed: number] {
    // For pieces with 3, 2 and 0 stars and a grade of 2, this gives [2, 3].
    const pieces = this.getEquipSubVecBySkillSub(set);
    return [pieces.filter((piece) => this.getEquipStarGrade(piece) >= grade).length, pieces.length];
  }

  /**
   * A piece counts as held from its first star.
   */
  getEquipProBySontype(set: number): [held: number, needed: number] {
    return this.getConformEquipLvVec(set, 1);
  }

  nextCost(piece: UpgradeTemp): GoodsAmount {
    const { tid } = costOf(piece);
    // `need` is the price of the next star, and `countOf` lets the stock be worked out along with
    // it.
    return { tid, count: starStock(piece, this.getEquipStarGrade(piece.sonType), this.countOf).need };
  }

  raisePiece(sonType: number): Verdict {
    const piece = rowOf(EnlivenerType.piece, sonType);
    if (!piece) return NO_SUCH_THING;
    // Checked before the price, so a piece at its top star is never priced for one more.
    if (this.getEquipStarGrade(sonType) >= piece.maxgrade) return AT_THE_TOP;
    return priced(this.nextCost(piece), this.countOf);
  }

  raiseSet(sonType: number): Verdict {
    const set = rowOf(EnlivenerType.set, sonType);
    if (!set) return NO_SUCH_THING;
    // The grade aimed for is also the star count asked of each piece: going from grade 1 to 2
    // takes two stars on all of them.
    const next = this.getEquipSkillGrade(sonType) + 1;
    if (next > set.maxgrade) return AT_THE_TOP;
    const [met, needed] = this.getConformEquipLvVec(sonType, next);
    // Without `needed > 0`, a set that lists no pieces would pass as 0 of 0 and could be raised
    // for nothing.
    return needed > 0 && met >= needed ? allowed() : refused("el_9", next);
  }

  /**
   * `star` can be given to preview another level. By the formula, a value of 100 gives 360 at
   * three stars: 100 * 3 * 1.2.
   */
  pieceAttrs(piece: UpgradeTemp, star = this.getEquipStarGrade(piece.sonType)): MaybeAttrs {
    const record = piece.attrid && TemplateManager.getAttriTempsById(piece.attrid + 1);
    return record ? AttributeUtil.computeAttrByFun(record, getEnlivenerEquipUpAttr, star) : undefined;
  }

  setAttrs({ attrid, attrid2, sonType }: UpgradeTemp, grade = this.getEquipSkillGrade(sonType)): MaybeAttrs[] {
    if (grade === 0) return [];
    // The first record comes with grade 1 and does not grow. The second starts at grade 2 and is
    // asked for one level lower, so grade 3 reads it at level 2.
    return [
      attrid2 ? AttributeUtil.getAttrTempByAttrId(attrid2 + 1) : undefined,
      attrid && grade > 1 ? AttributeUtil.getAttrTempByAttrId(attrid + 1, grade - 1) : undefined,
    ];
  }

  /** What a set gives together with its pieces. */
  attrsOfSet(sonType: number): MaybeAttrs[] {
    const set = rowOf(EnlivenerType.set, sonType);
    if (!set) return [];
    // The empty array makes `flatMap` drop a listed piece that has no row.
    const pieces = this.getEquipSubVecBySkillSub(sonType).flatMap((piece) => rowOf(EnlivenerType.piece, piece) ?? []);
    return [...this.setAttrs(set), ...pieces.map((piece) => this.pieceAttrs(piece))];
  }
}
