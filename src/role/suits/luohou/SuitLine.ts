import { gradeCurves } from "@/advance/shared/rules/curves";
import { type MaybeAttrs, scaleAttrs, sumAttrs } from "@/core/attributes/attributeMath";
import { asNumbers } from "@/core/config/configParsers";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { HELD_NEW_GOD_SUIT_BAGS } from "@/core/goods/BagType";
import { bestSpare } from "@/core/goods/bestSpares";
import type { GoodsAmount } from "@/core/goods/goodsList";
import type { GoodsMove } from "@/core/goods/protocol";
import { equipmentAttrs } from "@/core/goods/rules";
import { sumOf } from "@/core/utils/lists";
import { PER_MILLE } from "@/core/utils/shares";
import { type NewGodSuitRecord, SuitRows } from "../protocol";
import { canPay, gradeOf, type Piece, piecesOf, type SuitOwner } from "../SuitOwner";
import type { Line } from "./lines";

/** A part of a line: its son type, the sub type of its upgrade row, and its place counted from 1. */
export interface LinePart {
  partType: number;
  stype: number;
  index: number;
}

const listOf = (row: UpgradeTemp | undefined) => (row?.p5 ? asNumbers(row.p5) : []);

const recordAt = (row: UpgradeTemp | undefined, grade: number): MaybeAttrs =>
  row && grade > 0 ? TemplateManager.getAttriTempsById((row.attrid ?? 0) + grade) : undefined;

/** One player's line of the new god suit, as the screens, the red dots and the server all judge it. */
export class SuitLine {
  constructor(
    readonly line: Line,
    private readonly owner: SuitOwner,
    readonly record: NewGodSuitRecord,
  ) {}

  get suitRow(): UpgradeTemp | undefined {
    return UpgradeTempCate.getTempByParams(SuitRows.NewGodSuit, this.line, 1);
  }

  get upgradeRow(): UpgradeTemp | undefined {
    return UpgradeTempCate.getTempByParams(SuitRows.LineUpgrade, this.line, 1);
  }

  get parts(): LinePart[] {
    const stypes = listOf(this.upgradeRow);
    return listOf(this.suitRow).map((partType, at) => ({ partType, stype: stypes[at] ?? 0, index: at + 1 }));
  }

  get power(): number {
    return sumAttrs([...this.stepAttrs(), ...this.upgradeAttrs()]).attrcap;
  }

  // Pieces

  get wornBag(): number {
    return Number(this.suitRow?.p1);
  }

  get spareBag(): number {
    return Number(this.suitRow?.p2) || HELD_NEW_GOD_SUIT_BAGS[0];
  }

  wornPiece(partType: number): Piece | undefined {
    return piecesOf(this.owner, this.wornBag, partType)[0];
  }

  betterPiece(partType: number): Piece | undefined {
    return bestSpare(piecesOf(this.owner, this.spareBag, partType), this.wornPiece(partType));
  }

  /** The moves that put the best spare pieces on, by ascending son type. */
  getNGsuitChangeListBySub(): GoodsMove[] {
    return listOf(this.suitRow)
      .sort((a, b) => a - b)
      .flatMap((partType) => this.betterPiece(partType) ?? [])
      .map(({ id, btype }) => ({ fb: btype, tb: this.wornBag, id }));
  }

  // The suit skill

  get skillGrade(): number {
    return this.record.skills[this.line] ?? 0;
  }

  get topSkillGrade(): number {
    return this.suitRow?.maxgrade ?? 0;
  }

  get isSkillMax(): boolean {
    return this.skillGrade >= this.topSkillGrade;
  }

  /** How many parts wear a piece of at least this grade. */
  countReaching(grade: number): number {
    return this.parts.filter(({ partType }) => gradeOf(this.wornPiece(partType)) >= grade).length;
  }

  /** How many parts are ready for the next skill grade. */
  getCurrPro(): number {
    return this.isSkillMax ? 0 : this.countReaching(this.skillGrade + 1);
  }

  get canRaiseSkill(): boolean {
    return !this.isSkillMax && this.getCurrPro() === this.parts.length;
  }

  skillAttrs(grade = this.skillGrade): MaybeAttrs {
    return recordAt(this.suitRow, grade);
  }

  stepAttrs(): MaybeAttrs[] {
    return [...this.owner.piecesIn(this.wornBag).map(equipmentAttrs), this.skillAttrs()];
  }

  // Part upgrades

  getNGSuitItemGrade({ stype }: LinePart): number {
    return this.record.upgrades[stype] ?? 0;
  }

  get totalUpgrades(): number {
    return sumOf(this.parts, (part) => this.getNGSuitItemGrade(part));
  }

  /** Nothing at the top grade. */
  upgradeCost(part: LinePart): GoodsAmount | undefined {
    const [row, grade] = [this.partRow(part), this.getNGSuitItemGrade(part)];
    if (!row || grade >= row.maxgrade) return undefined;
    return { tid: Number(row.cost), count: gradeCurves.calNGodSuitUgCost(row, grade + 1) };
  }

  canUpgrade(part: LinePart): boolean {
    return this.wornPiece(part.partType) !== undefined && canPay(this.owner, this.upgradeCost(part));
  }

  get areUpgradesMax(): boolean {
    return this.parts.every((part) => !this.upgradeCost(part));
  }

  /** The lowest part that can be upgraded. */
  nextToUpgrade(): LinePart | undefined {
    const open = this.parts.filter((part) => this.canUpgrade(part));
    return open.sort((a, b) => this.getNGSuitItemGrade(a) - this.getNGSuitItemGrade(b))[0];
  }

  partAttrs(part: LinePart, grade = this.getNGSuitItemGrade(part)): MaybeAttrs {
    const row = this.partRow(part);
    const base = recordAt(row, 1);
    return row && base && scaleAttrs(base, gradeCurves.attrAdd(row, grade, 1) / PER_MILLE);
  }

  upgradeAttrs(): MaybeAttrs[] {
    return [...this.parts.map((part) => this.partAttrs(part)), this.fetterAttrs()];
  }

  // The fetter

  get fetterGrade(): number {
    return this.record.fetters[this.line] ?? 0;
  }

  /** The upgrade grade that every part needs for the next fetter grade, and how many have it. Nothing at the top. */
  get fetterGoal(): { grade: number; reached: number } | undefined {
    const row = this.upgradeRow;
    if (!row || this.fetterGrade >= row.maxgrade) return undefined;
    const grade = Number(row.p1) * (this.fetterGrade + 1);
    return { grade, reached: this.parts.filter((part) => this.getNGSuitItemGrade(part) >= grade).length };
  }

  get canRaiseFetter(): boolean {
    return this.fetterGoal?.reached === this.parts.length;
  }

  fetterAttrs(grade = this.fetterGrade): MaybeAttrs {
    return recordAt(this.upgradeRow, grade);
  }

  private partRow({ stype }: LinePart): UpgradeTemp | undefined {
    return UpgradeTempCate.getTempByParams(SuitRows.PartUpgrade, stype, 1);
  }
}
