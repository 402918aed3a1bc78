import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { otherStoneLevelsSlot } from "@/items/forging/otherForging";
import { TipsManager } from "@/widgets/items/TipsManager";

declare module "../driver/page/scope" {
  interface Scope {
    showOthersPiece: typeof showOthersPiece;
  }
}

const OTHER_UID = 2;

export function showOthersPiece(piece: GoodsInfo, stoneLevels: Record<number, number>): void {
  otherStoneLevelsSlot.get = () => () => stoneLevels;
  TipsManager.instance.show(piece, false, undefined, OTHER_UID);
}
