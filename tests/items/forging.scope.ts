/*
 * Shows a piece as the property of another player, whose stone levels the caller hands in through
 * the slot that the tip reads.
 */
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { otherStonesSlot } from "@/items/forging/otherForging";
import { TipsManager } from "@/widgets/items/TipsManager";

declare module "../driver/page/scope" {
  interface Scope {
    showOthersPiece: typeof showOthersPiece;
  }
}

const OTHER_UID = 2;

export function showOthersPiece(piece: GoodsInfo, levels: number[]): void {
  // The slot has to be filled before the tip is shown.
  otherStonesSlot.get = () => () => ({ levels, master: 1 });
  TipsManager.instance.show(piece, false, undefined, OTHER_UID);
}
