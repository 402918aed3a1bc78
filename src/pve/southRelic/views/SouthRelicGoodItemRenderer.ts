import { App } from "@/core/App";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { GoodsItemRenderer2 } from "@/widgets/items/GoodsItemRenderer";
import { RelicGoods } from "../protocol";
import { extraCoins } from "../rules";

/** A reward of the relic. Beside the coins stands what the player's stars add to them. */
export class SouthRelicGoodItemRenderer extends GoodsItemRenderer2 {
  protected override dataChanged(goods: GoodsInfo | null): void {
    const extra = goods?.tid === RelicGoods.coin ? extraCoins(goods.count, App.southRelic.starAddPer) : 0;
    this.parts.item.specialNumType = extra ? Language.getString("southrelic46", goods?.count ?? 0, extra) : "";
    super.dataChanged(goods);
  }
}
