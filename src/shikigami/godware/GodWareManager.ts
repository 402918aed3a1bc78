/*
 * Answers questions about god wares and their suits from the shared set record and the config
 * rows. Stars, grades and caps come from the record that the server's pushes are merged into, so
 * nothing is copied here. The base class supplies the general rules for sets; this one adds the
 * rows by element, the caps and the order of the pieces.
 */
import { SetManager } from "@/advance/sets/SetManager";
import { countHeld } from "@/advance/shared/cardTabs";
import { costOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { UpgradeTemp } from "@/core/config/rows";
import { singleton } from "@/core/utils/singleton";
import { godWareSystem } from "./godWareSystem";
import { GodWareType } from "./protocol";

/** `App.godware`: the god wares of the companions' elements. */
export class GodWareManager extends SetManager {
  /**
   * Filled at the first call of `getSuitTempArr` and handed out to every caller after that, so the
   * array must not be sorted or changed in place.
   */
  private suitTemp: UpgradeTemp[] | undefined;

  constructor() {
    super(godWareSystem);
  }

  static get instance(): GodWareManager {
    return singleton(GodWareManager);
  }

  get infoData(): Record<string, number> {
    return this.record;
  }

  /**
   * Arrow fields, so that they can be passed on as bare functions without losing `this`.
   */
  readonly getStarGrade = (ware: number): number => this.starOf(ware);
  readonly getFettersGrade = (suit: number): number => this.gradeOf(suit);
  readonly getFettersCap = (suit: number): number => this.capOf(suit);
  readonly getStarCapByType = (ware: number): number => this.capOf(ware);

  /** The god wares of an element. */
  getStarTempArr(element: number): UpgradeTemp[] {
    // `p1` is turned into a number before comparing; a row without it gives NaN and matches no
    // element.
    return rowsOf(GodWareType.Ware).filter(({ p1 }) => Number(p1) === element);
  }

  getSuitTempArr(): UpgradeTemp[] {
    this.suitTemp ??= rowsOf(GodWareType.Suit);
    return this.suitTemp;
  }

  override sets(): UpgradeTemp[] {
    return this.getSuitTempArr();
  }

  /** Those that can be woken come first, and then the strongest. */
  override piecesOf(suit: UpgradeTemp | undefined): UpgradeTemp[] {
    return super.piecesOf(suit).sort(this.compareFunBySort);
  }

  /**
   * Unwoken wares whose material is held come first, then the woken ones by strength, then the
   * rest by `sort`. With woken wares of strength 300 and 200, one that can be woken and one that
   * cannot, the order is: the one that can, 300, 200, the one that cannot.
   */
  readonly compareFunBySort = (a: UpgradeTemp, b: UpgradeTemp): number => {
    const [isWokenA, isWokenB] = [this.starOf(a.sonType) > 0, this.starOf(b.sonType) > 0];
    const [heldA, heldB] = [a, b].map((ware) => countHeld(costOf(ware).tid) > 0);
    if (isWokenA && isWokenB) return this.strengthOf(a) > this.strengthOf(b) ? -1 : 1;
    if (isWokenB) return heldA ? -1 : 1;
    if (isWokenA) return heldB ? 1 : -1;
    if (heldA !== heldB) return heldA ? -1 : 1;
    return (a.sort ?? 0) <= (b.sort ?? 0) ? -1 : 1;
  };

  private capOf(sonType: number): number {
    // Wares and suits share this key space, so both public cap getters end here. A number the
    // record lacks counts as 0.
    return this.record[`cap_${sonType}`] ?? 0;
  }

  /** A god ware's first record has the number of its row. */
  private strengthOf({ tid, sonType }: UpgradeTemp): number {
    return AttributeUtil.getAttrTempByAttrId(tid, this.starOf(sonType))?.attrcap ?? 0;
  }
}
