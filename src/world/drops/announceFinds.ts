import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { GoodsMasterType, masterTypeOf, sonTypeOf } from "@/core/goods/goodsKinds";
import type { DropRecord } from "./protocol";

/** Celebrates rare equipment that is finer than the piece in its place, unless the player is busy with a screen. */
export function announceFinds(loot: readonly DropRecord[]): void {
  const finds = loot.filter(isFind).map(({ id }) => ({ tid: id }));
  if (finds.length > 0 && !App.ui.existUI) DispatcherManager.dispatch(GEvent.YOUKAI_DROP, finds);
}

function isFind({ id }: DropRecord): boolean {
  const quality = TemplateManager.getGoodsTempsById(id)?.qua ?? 0;
  if (masterTypeOf(id) !== GoodsMasterType.Equipment || quality < GoodsQuality.QUALITY_6) return false;
  return quality > (App.goods.getWornPiece(sonTypeOf(id))?.quality ?? 0);
}
