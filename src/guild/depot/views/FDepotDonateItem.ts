/*
 * Keeps the ids chosen for donation in App.fdepot.sectDonateArr and tells the window of each
 * change by an event.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { type Selectable, SelectableGoodsItem } from "./SelectableGoodsItem";

/** A piece of the bag that can be donated. */
export class FDepotDonateItem extends SelectableGoodsItem {
  protected toggle({ id }: GoodsInfo, entry: Selectable): void {
    const { fdepot } = App;
    fdepot.sectDonateArr = entry.isSelect
      ? fdepot.sectDonateArr.filter((chosen) => chosen !== id)
      : [...fdepot.sectDonateArr, id];
    // Flipped after the list is rebuilt, which depends on the old value, and before the redraw
    // that shows the tick.
    entry.isSelect = !entry.isSelect;
    this.redraw();
    DispatcherManager.dispatch(GEvent.SECTDEPOT_DONATESELECT);
  }
}
