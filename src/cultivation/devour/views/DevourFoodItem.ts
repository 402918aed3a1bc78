/*
 * Draws one food as the goods it costs, with the held amount and a red dot. Events redraw it when
 * goods or limits change, while DevourView calls burst on the chosen cell as it sends the request.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { alter, CENTER, FILL, group, type PartsOf, skin } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { plainItem } from "@/widgets/items/BaseItemView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { redDot, slotHighlight } from "@/widgets/theme";
import { DEVOUR_EVENTS, devourChecks } from "../redPoints";

const SIZE = 96;

const devourFoodSkin = skin("DevourFoodItem", () => {
  const item = plainItem(CENTER);
  const dot = redDot({ right: 2, top: 2 });
  const highlight = slotHighlight({ ...FILL, visible: false });
  return {
    root: group({ width: SIZE, height: SIZE, touchThrough: false }, highlight, item, dot),
    parts: { item, dot },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

/** A food and how many the player holds. */
export class DevourFoodItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof devourFoodSkin>> {
  constructor() {
    super(devourFoodSkin);
  }

  /** What is held of it has been eaten. */
  burst(): void {
    // Half of SIZE each way puts the burst at the middle of the cell, at 48, 48.
    this.addChild(App.uiEffFactory.getBurst(EffectData.JS_BAODIAN_XIAO, SIZE / 2, SIZE / 2));
  }

  protected override initEvent(): void {
    // The held amount is read while drawing and is no part of the row, so a change of goods has to
    // trigger a redraw.
    this.refreshOn(DEVOUR_EVENTS);
  }

  protected override dataChanged({ sonType, cost }: UpgradeTemp): void {
    const tid = Number(cost);
    if (!TemplateManager.getGoodsTempsById(tid)) return;
    // The goods come from the cost of the food, whereas the dot below goes by its sonType.
    this.parts.item.data = new GoodsInfo(tid, App.goods.getCountByTId(tid));
    this.parts.dot.visible = devourChecks.checkFoodRPByStype(sonType);
  }
}
