/*
 * Adds a depot piece to the smelting choice or removes it, asking first when a piece that is no
 * equipment is to be added. Letting go never asks.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { type Selectable, SelectableGoodsItem } from "./SelectableGoodsItem";

/** A piece of the depot that can be smelted. Whatever is no equipment asks first. */
export class FDepotSmeltingItem extends SelectableGoodsItem {
  protected toggle(goods: GoodsInfo, entry: Selectable): void {
    if (entry.isSelect || goods.isEquip) this.choose(goods, entry, !entry.isSelect);
    else Alert.show(Language.getString("family230"), { confirm: () => this.choose(goods, entry, true) });
  }

  private choose({ id }: GoodsInfo, entry: Selectable, isChosen: boolean): void {
    const { fdepot } = App;
    // The id is taken out in either case, so choosing it twice cannot list it twice.
    const others = fdepot.sectSmeltingArr.filter((chosen) => chosen !== id);
    const ids = isChosen ? [...others, id] : others;
    // The store wants whole records; an id that has no record in the depot any more drops out
    // here.
    fdepot.chooseForSmelting(ids.flatMap((chosen) => fdepot.depotInfo.find((record) => record.id === chosen) ?? []));
    entry.isSelect = isChosen;
    // The player may confirm after this cell is gone. The choice still counts then, but there is
    // nothing left to draw.
    if (!this.disposed) this.redraw();
    DispatcherManager.dispatch(GEvent.SECTDEPOT_SMELTINGSELECT);
  }
}
