import { App } from "@/core/App";
import { singleton } from "@/core/utils/singleton";
import type { BySuit } from "./protocol";
import { claimedBonuses, currentSuit, gatherSuits, hasPiece, isListed, pieceCount, STAGES } from "./rules";
import type { SuitTemp } from "./SuitTempCate";

/** A suit with its place among all the suits of the gather. */
export interface GatherEntry {
  index: number;
  temp: SuitTemp;
}

/** The pieces collected and the stages claimed of each suit (`App.suit`). */
export class SuitManager {
  /** Piece masks. */
  readonly suit_info: BySuit = {};
  readonly claimedStages: BySuit = {};
  readonly skgmSuitInfo: BySuit = {};

  static get instance(): SuitManager {
    return singleton(SuitManager);
  }

  get suitTemp(): SuitTemp[] {
    return gatherSuits();
  }

  /** The suits that the player has enough turn-ups to see. */
  get listed(): GatherEntry[] {
    const { turnupNum } = App.player.revolveLifeInfo;
    return this.suitTemp.map((temp, index) => ({ index, temp })).filter(({ temp }) => isListed(temp, turnupNum));
  }

  hasPiece(tid: number, part: number): boolean {
    return hasPiece(this.suit_info[tid] ?? 0, part);
  }

  checkCollectByTid(tid: number): boolean {
    return this.getActivitySuitCount(tid) >= STAGES;
  }

  /** That of the last suit once all are complete. */
  getCurrentGatherSuitIndex(): number {
    const suits = this.suitTemp;
    const current = currentSuit(this.claimedStages);
    return current ? suits.indexOf(current) : suits.length - 1;
  }

  getCurUpgSuitTid(): number | undefined {
    return currentSuit(this.claimedStages)?.tid;
  }

  getCollectNum(tid: number): number {
    return pieceCount(this.suit_info[tid] ?? 0);
  }

  getActivitySuitCount(tid: number): number {
    return this.claimedStages[tid] ?? 0;
  }

  /** The claimed stages as a mask. */
  getActivitySuit(tid: number): number {
    return 2 ** this.getActivitySuitCount(tid) - 1;
  }

  getActiveAttrTids(): number[] {
    return claimedBonuses(this.claimedStages);
  }
}
