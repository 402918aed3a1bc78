import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { GoodsTemp } from "@/core/config/rows";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsDetailsTipFrame } from "@/items/tips/goods/GoodsDetailsTipFrame";

/** The tip of what ends the wait after leaving a guild: one is enough, and only during the wait. */
export class FamilyCDItemTipPop extends GoodsDetailsTipFrame {
  constructor() {
    super("FamilyCDItemTipPop");
  }

  protected override updateUseCount(): void {
    this.maxCount = this.currSelectedCount = 1;
  }

  protected override use(stack: GoodsInfo, count: number, template: GoodsTemp): void {
    if (App.clock.serverSecond > App.family.cooldownEnd) showTip("familyboss105");
    else super.use(stack, count, template);
  }
}
