import { nSUpExp } from "@/advance/formulas/gradeFormulas";
import { levelAttrs, powerOf } from "@/advance/shared/rules/cardAttrs";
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
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { type ConditionTest, isRowReached } from "@/core/conditions/rules";
import type { PrivilegeTemp, SkillTemp, UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { FIGHT_POSITIONS, LAST_POSITION_GRADE, type SwordStars, SwordType, type SwordUps } from "./protocol";
import { nSPartStarAttrFunc, nSPartStarCostFunc, nSStarAttrFunc, nsUpAttr, upPartCost } from "./swordCurves";

/** The qualities whose swords can be fed. */
const FED_QUALITIES = [7, 8, 9];

export const emptyStars = (): SwordStars => ({ sword: {}, part: {}, fight: {} });
export const emptyUps = (): SwordUps => ({ exp: {}, part: {} });

/** What the state must know of the player. */
export interface SwordOwner {
  countOf: CountOf;
  test: ConditionTest;
  svipGrade(): number;
}

/** A player's swords, and what may be done with them. Client and sandbox read by it. */
export class NewSwordState {
  constructor(
    private readonly owner: SwordOwner,
    readonly starInfo: SwordStars = emptyStars(),
    readonly upInfo: SwordUps = emptyUps(),
  ) {}

  // Stars

  getStarGrade(sword: number): number {
    return this.starInfo.sword[sword] ?? 0;
  }

  getStarPartGrade(part: number): number {
    return this.starInfo.part[part] ?? 0;
  }

  getStarPartSubVec(sword: number): number[] {
    return numbersOf(rowOf(SwordType.Star, sword)?.p5);
  }

  /** The star that all parts need for the sword's next one. */
  getStarPartNGrade(sword: number): number {
    return this.getStarGrade(sword) + 1;
  }

  /** How many parts have it. */
  getStarGradePro(sword: number): number {
    const needed = this.getStarPartNGrade(sword);
    return this.getStarPartSubVec(sword).filter((part) => this.getStarPartGrade(part) >= needed).length;
  }

  starVerdict(sword: number): Verdict {
    const row = rowOf(SwordType.Star, sword);
    if (!row) return NO_SUCH_THING;
    if (this.getStarGrade(sword) >= row.maxgrade) return AT_THE_TOP;
    const isReady = this.getStarGradePro(sword) >= this.getStarPartSubVec(sword).length;
    return isReady ? allowed() : refused("sets_needs_pieces", this.getStarPartNGrade(sword));
  }

  partVerdict(part: number): Verdict {
    const row = rowOf(SwordType.StarPart, part);
    const star = this.getStarPartGrade(part);
    if (!row) return NO_SUCH_THING;
    if (star >= row.maxgrade) return AT_THE_TOP;
    return priced({ tid: costOf(row).tid, count: nSPartStarCostFunc(row, star) }, this.owner.countOf);
  }

  // Grades

  getTotalExp(sword: number): number {
    return this.upInfo.exp[sword] ?? 0;
  }

  getUpBySub(sword: number): number {
    const row = rowOf(SwordType.Up, sword);
    return row ? this.getGradeByExp(row, this.getTotalExp(sword)) : 0;
  }

  /** The grade that a total exp reaches. */
  getGradeByExp(row: UpgradeTemp, exp: number): number {
    let grade = 0;
    while (canBeFed(row) && grade < row.maxgrade && exp >= nSUpExp(row, grade + 1)) grade++;
    return grade;
  }

  /** How many of an item take the sword to a grade, by default the next; 0 where none would. */
  itemsFor(sword: number, item: number, grade = this.getUpBySub(sword) + 1): number {
    const row = rowOf(SwordType.Up, sword);
    const exp = expOf(item);
    if (!row || exp <= 0 || !canBeFed(row) || grade > row.maxgrade) return 0;
    return Math.max(0, Math.ceil((nSUpExp(row, grade) - this.getTotalExp(sword)) / exp));
  }

  /** Whether the sword can be fed at all. */
  feedVerdict(sword: number): Verdict {
    const row = rowOf(SwordType.Up, sword);
    if (!row || !canBeFed(row)) return NO_SUCH_THING;
    if (this.getStarGrade(sword) === 0) return refused("ns_12");
    return this.getUpBySub(sword) >= row.maxgrade ? AT_THE_TOP : allowed();
  }

  /** Whether one kind of the items held takes the sword to its next grade. */
  reachesNextGrade(sword: number): boolean {
    const items = numbersOf(rowOf(SwordType.Up, sword)?.cost);
    return this.feedVerdict(sword).ok && items.some((item) => this.owner.countOf(item) >= this.itemsFor(sword, item));
  }

  // What the grades unlock

  getUpPartSubVec(sword: number): number[] {
    return rowsOf(SwordType.UpPart).flatMap(({ p1, sonType }) => (Number(p1) === sword ? sonType : []));
  }

  getUpPartLv(part: number): number {
    return this.upInfo.part[part] ?? 0;
  }

  getUpPartUnLockLv(part: number): number {
    return rowOf(SwordType.UpPart, part)?.needgrade ?? 0;
  }

  upPartVerdict(part: number): Verdict {
    const row = rowOf(SwordType.UpPart, part);
    const level = this.getUpPartLv(part);
    const unlocksAt = this.getUpPartUnLockLv(part);
    if (!row) return NO_SUCH_THING;
    if (this.getUpBySub(Number(row.p1)) < unlocksAt) return refused("gameset06", unlocksAt);
    if (level >= row.maxgrade) return AT_THE_TOP;
    return priced({ tid: costOf(row).tid, count: upPartCost(level) }, this.owner.countOf);
  }

  // What it all gives

  starAttrs(sword: number, star = this.getStarGrade(sword)): MaybeAttrs {
    return computed(rowOf(SwordType.Star, sword), star, (value) => nSStarAttrFunc(value, star));
  }

  partAttrs(part: number, star = this.getStarPartGrade(part)): MaybeAttrs {
    return computed(rowOf(SwordType.StarPart, part), star, (value) => nSPartStarAttrFunc(value, star));
  }

  upPartAttrs(part: number, level = this.getUpPartLv(part)): MaybeAttrs {
    return levelAttrs(rowOf(SwordType.UpPart, part), level);
  }

  /** The sword's stars and those of its parts. */
  starPieces(sword: number): MaybeAttrs[] {
    return [this.starAttrs(sword), ...this.getStarPartSubVec(sword).map((part) => this.partAttrs(part))];
  }

  upPieces(sword: number): MaybeAttrs[] {
    const row = rowOf(SwordType.Up, sword);
    const grade = this.getUpBySub(sword);
    const ofGrade = row && computed(row, grade, (value) => nsUpAttr(value, row, grade));
    return [ofGrade, ...this.getUpPartSubVec(sword).map((part) => this.upPartAttrs(part))];
  }

  getStarCap(sword: number): number {
    return powerOf(sumAttrs(this.starPieces(sword)));
  }

  getUpCap(sword: number): number {
    return powerOf(sumAttrs(this.upPieces(sword)));
  }

  allAttrs(): MaybeAttrs[] {
    return rowsOf(SwordType.Star).flatMap(({ sonType }) => [...this.starPieces(sonType), ...this.upPieces(sonType)]);
  }

  getBladeGodForce(): number {
    return sumAttrs(rowsOf(SwordType.Star).map(({ sonType }) => this.starAttrs(sonType))).god_force;
  }

  // Fight positions

  getFightSubByIndex(position: number): number {
    return this.starInfo.fight[position] ?? 0;
  }

  /** Its order numbers the swords' skills in the fight. */
  getAllFightSub(): number[] {
    return Object.values(this.starInfo.fight).filter((sword) => sword > 0);
  }

  getSubIsFight(sword: number): boolean {
    return this.getAllFightSub().includes(sword);
  }

  /** The positions that the player gets to see: first those that are open. */
  positions(): PrivilegeTemp[] {
    const rows = [...(PrivilegeTempCate.instance.getMasTypeTempByMas(FIGHT_POSITIONS) ?? [])];
    const listed = this.owner.svipGrade() < LAST_POSITION_GRADE ? rows.slice(0, -1) : rows;
    const isOpen = (row: PrivilegeTemp) => Number(isRowReached(row, this.owner.test));
    return listed.sort((a, b) => isOpen(b) - isOpen(a) || a.id - b.id);
  }

  isPositionOpen(position: number): boolean {
    return isRowReached(
      this.positions().find(({ sonType }) => sonType === position),
      this.owner.test,
    );
  }

  /** Whether a sword may take a position, or with 0, leave it. */
  fightVerdict(position: number, sword: number): Verdict {
    if (!this.isPositionOpen(position)) return refused("ns_position_locked");
    return sword === 0 || this.getStarGrade(sword) > 0 ? allowed() : refused("ns_12");
  }

  /** A sword that stands elsewhere changes places with the one that it relieves. */
  fightWith(position: number, sword: number): SwordStars["fight"] {
    const { fight } = this.starInfo;
    const left = Object.keys(fight).find((each) => sword > 0 && fight[Number(each)] === sword);
    return { ...fight, ...(left && { [left]: this.getFightSubByIndex(position) }), [position]: sword };
  }

  /** Whether a position is empty while a sword waits to take one. */
  positionWaits(position: number): boolean {
    const isIdle = ({ sonType }: UpgradeTemp) => this.getStarGrade(sonType) > 0 && !this.getSubIsFight(sonType);
    const isEmpty = this.getFightSubByIndex(position) <= 0;
    return isEmpty && this.isPositionOpen(position) && rowsOf(SwordType.Star).some(isIdle);
  }

  // Lists

  /** The swords of a kind, which has a tab of its own. */
  getSubTypeVecByP(type: number): number[] {
    return rowsOf(SwordType.Star).flatMap(({ p4, sonType }) => (Number(p4) === type ? sonType : []));
  }

  swordTypes(): number[] {
    return [...new Set(rowsOf(SwordType.Star).map(({ p4 }) => Number(p4)))];
  }

  /** Swords that can gain a star first, then the player's own, then by rising quality. */
  readonly cardSort = (a: UpgradeTemp, b: UpgradeTemp): number =>
    Number(this.starVerdict(b.sonType).ok) - Number(this.starVerdict(a.sonType).ok) || this.ownFirst(a, b);

  readonly cardSort2 = (a: UpgradeTemp, b: UpgradeTemp): number =>
    Number(this.reachesNextGrade(b.sonType)) - Number(this.reachesNextGrade(a.sonType)) || this.ownFirst(a, b);

  private ownFirst(a: UpgradeTemp, b: UpgradeTemp): number {
    const isOwned = ({ sonType }: UpgradeTemp) => Number(this.getStarGrade(sonType) > 0);
    return isOwned(b) - isOwned(a) || (a.qua ?? 0) - (b.qua ?? 0) || a.sonType - b.sonType;
  }
}

/** The exp that one item gives. */
export const expOf = (item: number): number => Number(TemplateManager.getGoodsTempsById(item)?.p1 ?? 0);

/** A sword has its skill from its first star on, and always at the first level. */
export function skillOfSword(sword: number): SkillTemp | undefined {
  const { skillid } = rowOf(SwordType.Star, sword) ?? {};
  return skillid === undefined ? undefined : TemplateManager.getSkillTempById(skillid + 1);
}

const canBeFed = ({ qua = 0 }: UpgradeTemp): boolean => FED_QUALITIES.includes(qua);

function computed(row: UpgradeTemp | undefined, level: number, compute: (value: number) => number): MaybeAttrs {
  const record = row?.attrid === undefined ? undefined : TemplateManager.getAttriTempsById(row.attrid + 1);
  return record && level > 0 ? AttributeUtil.computeAttrByFun(record, compute) : undefined;
}
