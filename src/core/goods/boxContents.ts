import { TemplateManager } from "../config/TemplateManager";
import { GoodsSonTypeArray } from "./GoodsSonTypeArray";
import { sonTypeOf } from "./goodsKinds";
import { type GoodsAmount, previewGoods } from "./goodsList";
import { rebirthFault, wearFault } from "./rules";

/** How far somebody has come who opens a box. */
export interface Opener {
  level: number;
  rebirth: number;
}

/** Such a piece of the best tier that the player can wear. Tiers follow one another by id. */
function fitting(tid: number, { level, rebirth }: Opener): number {
  if (!GoodsSonTypeArray.EQUIP_TYPE_ARRAY.includes(sonTypeOf(tid))) return tid;
  let best = tid;
  for (let next = tid + 1; ; next++) {
    const piece = TemplateManager.getGoodsTempsById(next);
    if (!piece) return best;
    if (!wearFault(piece, level) && !rebirthFault(piece, rebirth)) best = next;
  }
}

/** What a box holds for this player. Its equipment grows with him, as the same boxes are won all along the road. */
export const boxContents = (preview: string | number | undefined, opener: Opener): GoodsAmount[] =>
  previewGoods(preview).map(({ tid, count }) => ({ tid: fitting(tid, opener), count }));
