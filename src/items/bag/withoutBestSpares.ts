import { App } from "@/core/App";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";

/** The strongest piece of each part, where it would improve on what the part wears. Of equal pieces, the first. */
export function bestSpares(
  pieces: readonly GoodsInfo[],
  wornIn: (part: number) => GoodsInfo | undefined,
  powerOf: (piece: GoodsInfo) => number = (piece) => App.goods.calCap(piece),
): GoodsInfo[] {
  const best = new Map<number, GoodsInfo>();
  for (const piece of pieces) {
    const rival = best.get(piece.sonType);
    if (!rival || powerOf(piece) > powerOf(rival)) best.set(piece.sonType, piece);
  }
  return [...best.values()].filter((piece) => {
    const worn = wornIn(piece.sonType);
    return !worn || powerOf(piece) > powerOf(worn);
  });
}

/** The pieces that can go: all but the best spares. */
export function withoutBestSpares(...[pieces, ...rule]: Parameters<typeof bestSpares>): GoodsInfo[] {
  const kept = bestSpares(pieces, ...rule);
  return pieces.filter((piece) => !kept.includes(piece));
}
