/*
 * Holds the forging state and answers questions about it for pages, red points and conditions.
 * Strengthen grades, master grades and stone levels sit in three records that ForgingMsgProxy
 * registers as targets for server pushes. Gems are not stored here: they are read from the goods
 * bags at each access, so their totals follow the bags.
 */
import { App } from "@/core/App";
import { sumAttrs } from "@/core/attributes/attributeMath";
import { BagType } from "@/core/goods/BagType";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { singleton } from "@/core/utils/singleton";
import { type Gems, gemAttrs, totalGemGrade } from "./gemRules";
import { type ForgingProgress, masters } from "./masters";
import { MasterKind, type MasterRecord, STONE_KIND, type StoneRecord, type StrengthRecord } from "./protocol";
import { countReaching, gradeAt, POSITIONS } from "./rules";

/** `isOneKey` from this on stands for every part. */
export const ALL_PARTS = 12;

/** The strengthen grades, gems and stone levels of the ten worn parts, and their masters (`App.forg`). */
export class ForgingManager {
  /**
   * The proxy passes this very object to its mirror call, as it does the two records below, so the
   * reference must stay the same and only the contents may change.
   */
  readonly forg: StrengthRecord = { cap: 0, grades: [] };
  readonly master: MasterRecord = { [MasterKind.Strengthen]: 0, [MasterKind.Gems]: 0 };
  readonly stoneInfo: StoneRecord = { cap: 0, levels: [], master: 0 };
  /** The position last acted on, or `ALL_PARTS`: the cells that celebrate when their grade changes. */
  isOneKey = 0;

  static get instance(): ForgingManager {
    return singleton(ForgingManager);
  }

  /**
   * Both lists are looked up anew at each access, so a caller that needs them repeatedly should
   * keep the result.
   */
  get gems(): Gems<GoodsInfo> {
    return {
      inlaid: App.goods.getGoodsListByBagType(BagType.InlaidGems),
      loose: App.goods.getGoodsListByBagType(BagType.Gems),
    };
  }

  get gemCap(): number {
    const masterAttrs = masters[MasterKind.Gems].attrsAt(this.getMasterGrade(MasterKind.Gems));
    // Adds the gem master's attributes to those of each inlaid gem and takes the attrcap of the
    // sum.
    return sumAttrs([masterAttrs, ...this.gems.inlaid.map(({ tid }) => gemAttrs(tid))]).attrcap;
  }

  get progress(): ForgingProgress {
    return { strength: this.forg.grades, stones: this.stoneInfo.levels, gemTotal: this.getGemTotalGrade() };
  }

  getStGrade(position: number): number {
    return gradeAt(this.forg.grades, position);
  }

  getMasterGrade(kind: MasterKind): number {
    return this.master[kind];
  }

  getStoneLvGrade(position: number): number {
    return gradeAt(this.stoneInfo.levels, position);
  }

  getStoneMasterGrade(kind = STONE_KIND): number {
    // There is one stone master, so any other kind yields 0.
    return kind === STONE_KIND ? this.stoneInfo.master : 0;
  }

  getEvoReachLvCounts(level: number): number {
    return countReaching(this.stoneInfo.levels, level);
  }

  getGemTotalGrade(): number {
    // Sums grades, not gems: inlaid ids ending in 003 and 005 give 8.
    return totalGemGrade(this.gems.inlaid);
  }

  getEquipGradeByNextStep(grade: number, kind: MasterKind): number {
    return masters[kind].requirementOf(grade);
  }

  /** Whether every part is strengthened to this grade. */
  checkCanUpGrade(requirement: number): boolean {
    // One part short is enough to fail, since the count must equal the number of positions.
    return countReaching(this.forg.grades, requirement) === POSITIONS.length;
  }
}
