import type { Player } from "@sandbox/server/runtime";
import type { GoodsTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsSonTypeArray } from "@/core/goods/GoodsSonTypeArray";
import { sonTypeOf } from "@/core/goods/goodsKinds";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { rebirthFault, wearFault } from "@/core/goods/rules";
import { profileOf } from "../player/profile";
import { rebirth } from "../rebirth";

/** Such a piece of the best tier that the player can wear. Tiers follow one another by id. */
function fitting(player: Player, tid: number): number {
  if (!GoodsSonTypeArray.EQUIP_TYPE_ARRAY.includes(sonTypeOf(tid))) return tid;
  const [level, reborn] = [profileOf(player).grade, rebirth.of(player).grade];
  let best = tid;
  for (let next = tid + 1; ; next++) {
    const piece = TemplateManager.getGoodsTempsById(next);
    if (!piece) return best;
    if (!wearFault(piece, level) && !rebirthFault(piece, reborn)) best = next;
  }
}

/**
 * What a box holds for this player. Its equipment grows with him, as the same boxes are won all along the road. Their
 * tips show the first tier and say so.
 */
export const boxContents = (player: Player, preview: GoodsTemp["p10"]): GoodsAmount[] =>
  previewGoods(preview).map(({ tid, count }) => ({ tid: fitting(player, tid), count }));
