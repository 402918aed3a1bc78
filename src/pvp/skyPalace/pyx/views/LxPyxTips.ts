/*
 * Describes an item that raises a pyx part by the attributes of that part's grade 1, whatever
 * grade the player has reached. The item's sontype is the part number.
 */
import { attrText } from "@/advance/shared/attrText";
import { App } from "@/core/App";
import type { GoodsTemp } from "@/core/config/rows";
import type { DescriptionRow } from "@/items/tips/rows/GoodsAttributeRenderer";
import { SoulGoodsTip, section } from "@/role/soul/tips/SoulGoodsTip";

/** The item that raises a part of a pyx. */
export class LxPyxTips extends SoulGoodsTip {
  constructor() {
    super("LxPyxTips");
  }

  protected override power({ sontype = 0 }: GoodsTemp): number {
    return App.lx.pyxState.partAttrs(sontype, 1)?.attrcap ?? 0;
  }

  /**
   * The item's own description comes first, and its section is dropped when empty.
   */
  protected override describe({ sontype = 0, desc }: GoodsTemp): DescriptionRow[] {
    const gain = section("advance_attr_gain", attrText(App.lx.pyxState.partAttrs(sontype, 1)));
    return desc ? [section("public162", desc), gain] : [gain];
  }
}
