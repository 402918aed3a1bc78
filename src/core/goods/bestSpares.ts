import { sonTypeOf } from "./goodsKinds";
import type { GoodsTraits } from "./protocol";
import { equipmentPower } from "./rules";

type Piece = GoodsTraits & { tid: number };
type WornIn = (part: number) => Piece | undefined;

/** The strongest of one part's spares, the first of equals, where it would improve on what is worn. */
export function bestSpare<Spare extends Piece>(spares: readonly Spare[], worn: Piece | undefined): Spare | undefined {
  let best: Spare | undefined;
  for (const spare of spares) {
    const rival = best ?? worn;
    if (!rival || equipmentPower(spare) > equipmentPower(rival)) best = spare;
  }
  return best;
}

/** The best spare of each part that has one. */
export function bestSpares<Spare extends Piece>(spares: readonly Spare[], wornIn: WornIn): Spare[] {
  const parts = new Set(spares.map(({ tid }) => sonTypeOf(tid)));
  const sparesOf = (part: number) => spares.filter(({ tid }) => sonTypeOf(tid) === part);
  return [...parts].flatMap((part) => bestSpare(sparesOf(part), wornIn(part)) ?? []);
}

/** The pieces that can go: all but the best spares. */
export function withoutBestSpares<Spare extends Piece>(spares: readonly Spare[], wornIn: WornIn): Spare[] {
  const kept = bestSpares(spares, wornIn);
  return spares.filter((spare) => !kept.includes(spare));
}
