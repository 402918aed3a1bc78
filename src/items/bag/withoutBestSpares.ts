import { App } from "@/core/App";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";

/**
 * The pieces that can go: all but the strongest of each part, where that one would improve on what the part wears.
 * Of equal pieces the first is the one kept.
 */
export function withoutBestSpares(
  pieces: readonly GoodsInfo[],
  wornIn: (part: number) => GoodsInfo | undefined,
  powerOf: (piece: GoodsInfo) => number = (piece) => App.goods.calCap(piece),
): GoodsInfo[] {
  const best = new Map<number, GoodsInfo>();
  for (const piece of pieces) {
    const rival = best.get(piece.sonType);
    if (!rival || powerOf(piece) > powerOf(rival)) best.set(piece.sonType, piece);
  }
  const kept = [...best.values()].filter((piece) => {
    const worn = wornIn(piece.sonType);
    return !worn || powerOf(piece) > powerOf(worn);
  });
  return pieces.filter((piece) => !kept.includes(piece));
}
