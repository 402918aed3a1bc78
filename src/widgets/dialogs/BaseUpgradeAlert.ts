import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import type { AlertGoods, AlertRequest, GoodsAlertOptions } from "@/core/ui/Alert";
import { Layer, LayerMode } from "@/core/ui/layers/Layer";
import { AlertView } from "./AlertView";
import { type UpgradeAlertParts, upgradeAlertSkin } from "./BaseUpgradeAlert.skin";

const toGoods = (goods: AlertGoods | GoodsInfo) =>
  goods instanceof GoodsInfo ? goods : new GoodsInfo(goods.id, goods.count);

/** The alert of `Alert.showFn`: what will be spent, an arrow, and what it yields. */
export class BaseUpgradeAlert extends AlertView<UpgradeAlertParts, GoodsAlertOptions> {
  constructor() {
    super("BaseUpgradeAlert", upgradeAlertSkin);
  }

  override preData(request: AlertRequest<GoodsAlertOptions>): void {
    super.preData(request);
    const { cost, goods = [] } = request;
    const { goodsGroup, costItem, arrow, results } = this.parts;
    costItem.set({ data: cost && toGoods(cost), visible: cost !== undefined });
    results.set({ goods: goods.map(toGoods), visible: goods.length > 0 });
    arrow.visible = costItem.visible && results.visible;
    goodsGroup.visible = costItem.visible || results.visible;
  }

  /** Among the pop-ups rather than over them, so that the tips of its icons open in front of it. */
  override show(): void {
    App.layer.addToLayer(this, Layer.Popups, LayerMode.Modal);
  }
}
