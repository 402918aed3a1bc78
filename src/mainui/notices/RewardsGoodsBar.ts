/*
 * Compares each stack that an update names with the count last recorded for it, and lets an icon
 * fall into the bag's button for those that grew. The start method records what the player already
 * holds: a stack with no record counts as zero, so without that step its next update would pass
 * for a gain. Counts are recorded even while nothing may be shown, so old gains are not replayed
 * later.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { BagType } from "@/core/goods/BagType";
import { IconManager } from "@/core/resources/IconManager";
import { Layer } from "@/core/ui/layers/Layer";
import { singleton } from "@/core/utils/singleton";
import { type DisplayObject, Ease, image, Tween } from "@/engine";
import { MainToolBar } from "../bars/MainToolBar";

const MOST_AT_ONCE = 4;
const ICON_SIZE = 44;
const DROP = { height: 90, staggerMs: 220, appearMs: 180, fallMs: 320, endZoom: 0.4 };
const GULP = { zoom: 1.12, ms: 90 };

/** Lets the player see goods arrive: the picture of each stack that has grown drops into the bag's button. */
export class RewardsGoodsBar {
  private readonly counts = new Map<number, number>();
  private falling = 0;

  static get instance(): RewardsGoodsBar {
    return singleton(RewardsGoodsBar);
  }

  start(): void {
    for (const { id, count } of App.goods.store.allStacks()) this.counts.set(id, count);
    DispatcherManager.addListener(GEvent.GOODS_UPDATE, this.showGains, this);
  }

  private showGains(stackIds: readonly number[]): void {
    // Holds tids, which the icons need, while the recorded counts go by stack id. Two stacks of
    // the same goods that both grow give two icons.
    const grown: number[] = [];
    for (const id of stackIds) {
      const stack = App.goods.getGoodsInfoByGoodsId(id);
      if (stack && stack.count > (this.counts.get(id) ?? 0) && stack.btype !== BagType.Counters) grown.push(stack.tid);
      if (stack) this.counts.set(id, stack.count);
      else this.counts.delete(id);
    }

    const bagBtn = MainToolBar.instance.getBtnByType("bagBtn");
    if (!bagBtn?.stage || App.ui.existUI || !App.common.showsChanges) return;
    // With three icons under way one more may start, and with four none. The rest are dropped, not
    // queued. The limit keeps the end of the slice from going negative, which would count from the
    // back of the list.
    for (const tid of grown.slice(0, MOST_AT_ONCE - this.falling)) this.drop(tid, bagBtn);
  }

  private drop(tid: number, bagBtn: DisplayObject): void {
    const icon = image(IconManager.getGoodsIconSrc(tid), { name: "goodsGain", width: ICON_SIZE, height: ICON_SIZE });
    App.layer.addToLayer(icon, Layer.Bars);
    // The button and the icon have different parents, so the middle of the button's top edge goes
    // through global coordinates into those of the bar layer.
    const mouth = bagBtn.localToGlobal(bagBtn.width / 2, 0);
    const { x, y } = App.layer.barLayer.globalToLocal(mouth.x, mouth.y);
    // The icon waits by the number already under way: with two falling, the third starts after 440
    // ms.
    Tween.get(icon.set({ x: x - ICON_SIZE / 2, y: y - DROP.height, zoom: 0 }))
      .wait(this.falling++ * DROP.staggerMs)
      .to({ zoom: 1 }, DROP.appearMs, Ease.backOut)
      .to({ y, zoom: DROP.endZoom }, DROP.fallMs, Ease.quadIn)
      .call(() => {
        this.falling--;
        icon.dispose();
        Tween.get(bagBtn).to({ zoom: GULP.zoom }, GULP.ms).to({ zoom: 1 }, GULP.ms);
      });
  }
}
