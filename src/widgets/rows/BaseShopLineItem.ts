import { App } from "@/core/App";
import { ClockManager } from "@/core/time/ClockManager";
import type { ListRow, PartsOf, RowClass } from "@/engine";
import { BaseItemRenderer } from "./BaseItemRenderer";
import { BaseShopItem, type ShopOffer } from "./BaseShopItem";
import { shopLineSkin } from "./BaseShopLineItem.skin";

const LAST_RISING_LINE = 2;
const RISE_FROM = 100;
const STAGGER_MS = 100;

type ShopLineParts<Entry> = PartsOf<ReturnType<typeof shopLineSkin<Entry>>>;

/** A list row that is a line of cells of any class. The first lines rise into place, once. */
export class CellLineItem<Entry> extends BaseItemRenderer<readonly Entry[], ShopLineParts<Entry>> {
  private isfirst = true;

  constructor(cell: RowClass<Entry, ListRow<Entry>>) {
    super(shopLineSkin(cell));
  }

  protected override dataChanged(entries: readonly Entry[]): void {
    const { itemGroup, content, show_mc } = this.parts;
    itemGroup.items = [...entries];
    if (!this.isfirst || this.itemIndex > LAST_RISING_LINE || !App.gamesetting.tweenPlay) return;
    this.isfirst = false;
    content.set({ shiftY: RISE_FROM, alpha: 0 });
    ClockManager.setTimeout(() => show_mc.play(), this, STAGGER_MS * this.itemIndex);
  }
}

/** A line of up to three shop cells. */
export class BaseShopLineItem extends CellLineItem<ShopOffer> {
  constructor() {
    super(BaseShopItem);
  }
}
