/*
 * Draws one cell of the furnace and plays its melting. `dataChanged` puts the piece in at full
 * size, and `playEffect`, called by `SmeltingView`, shrinks it away, with a burst on higher
 * display settings. The next data change undoes the shrinking.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { DisplayQuality } from "@/core/settings/protocol";
import { group, type PartsOf, skin, Tween } from "@/engine";
import { equipGoodsItem } from "@/items/tips/equipment/EquipGoodsItem";
import { EffectData } from "@/widgets/effects/EffectData";
import { slideIn } from "@/widgets/lists/slideIn";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { emptySlot, frameMetrics } from "@/widgets/theme";

/** How many pieces the furnace shows at the least, and takes at a time. */
export const MAX_COUNT = 25;
/**
 * `SmeltingView` waits just as long before it refreshes the grid; a shorter wait there would cut
 * the shrinking off.
 */
export const SMELT_MS = 1000;
const MIDDLE = frameMetrics.slotSize / 2;

const smeltingItemSkin = skin("SmeltingItem", () => {
  const item = equipGoodsItem();
  // The empty slot lies beneath the item and is not scaled with it, so it remains in view when the
  // piece is gone.
  const mainGroup = group(emptySlot(), item);
  return { root: group({ elastic: false }, mainGroup), parts: { mainGroup, item } };
});

/** A piece in the furnace. */
export class SmeltingItem extends BaseItemRenderer<GoodsInfo | null, PartsOf<typeof smeltingItemSkin>> {
  constructor() {
    super(smeltingItemSkin);
  }

  /** Melts the piece away. */
  playEffect(): void {
    // The grid is padded with empty cells, and these have nothing to melt.
    if (!this.data) return;
    Tween.get(this.parts.item).to({ zoom: 0 }, SMELT_MS);
    if (!App.gamesetting.isHigher(DisplayQuality.High)) return;
    this.addChild(App.uiEffFactory.getBurst(EffectData.APERTURE_MC, MIDDLE, MIDDLE));
  }

  protected override initEvent(): void {
    this.onTap(this, () => DispatcherManager.dispatch(GEvent.OPEN_SMELTINGEQUIP));
  }

  protected override dataChanged(piece: GoodsInfo | null): void {
    const { item, mainGroup } = this.parts;
    // A tween still running would go on shrinking the new piece after its zoom is set back to 1.
    Tween.removeTweens(item);
    item.set({ data: piece ?? undefined, zoom: 1, visible: piece !== null }).showEquipLvName();
    // The cell's index is passed along with the size of the grid, so the entrance can differ from
    // cell to cell.
    slideIn(mainGroup, this.itemIndex, { cells: MAX_COUNT, drop: 86 });
  }
}
