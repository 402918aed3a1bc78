import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { IconManager } from "@/core/resources/IconManager";
import { Layer } from "@/core/ui/layers/Layer";
import type { XY } from "@/core/utils/GMath";
import { Ease, Tween } from "@/engine";
import { BaseIconView } from "@/widgets/items/BaseIconView";

const SIZE = 30;
const FLIGHT_MS = 520;

/** The icon of something that a wave has left. It pops up where the wave fell, waits, and flies to its counter. */
export class AthenaDfDropView extends BaseIconView {
  /** Between two points of the stage. */
  fly(tid: number, from: XY, to: XY, waitMs: number): void {
    const start = App.layer.pointIn(Layer.MapOverlay, from);
    const end = App.layer.pointIn(Layer.MapOverlay, to);
    this.set({ width: SIZE, height: SIZE, touchEnabled: false });
    this.source = IconManager.getGoodsIconURL(TemplateManager.getGoodsTempsById(tid)?.icon ?? tid);
    this.set({ x: start.x, y: start.y, zoom: 0.2 });
    App.layer.addToLayer(this, Layer.MapOverlay);
    Tween.get<AthenaDfDropView>(this)
      .to({ zoom: 1 }, Math.min(waitMs, 200), Ease.backOut)
      .wait(Math.max(0, waitMs - 200))
      .to({ x: end.x, y: end.y }, FLIGHT_MS, Ease.quadIn)
      .call(() => this.dispose());
  }
}
