import { App } from "@/core/App";
import { QVEvent } from "@/core/events/QVEvent";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type DisplayObject, Ease, Tween } from "@/engine";
import { barMetrics } from "../barMetrics";
import type { SpecialTipInfo, SpecialTipType } from "./SpecialTipType";

const SLIDE_MS = 300;
/** The second half of a double tap must not confirm the tip that follows. */
const DEAF_MS = 700;

export interface SideTipParts {
  group: DisplayObject;
  closeBtn?: DisplayObject;
  confirmBtn?: DisplayObject;
  showTween?: { play(): void };
}

/** A small offer that slides up beside the chat strip. `SpecialTipsBar` makes and shows it. */
export abstract class SpecialBaseTip<P extends SideTipParts = SideTipParts> extends BaseUI<P> {
  /** From the bottom of the stage to the top of the tip at rest. */
  readonly tipHeight = 323;
  private info: SpecialTipInfo | undefined;

  get specialInfo(): SpecialTipInfo | undefined {
    return this.info;
  }

  set specialInfo(info: SpecialTipInfo | undefined) {
    this.info = info;
    this.updateView();
  }

  get tipType(): SpecialTipType | "" {
    return this.info?.tipType ?? "";
  }

  show(): void {
    // Beneath any open screen, whose buttons it would cover, and gone with the bars while a map's name is shown.
    App.layer.addToLayer(this, Layer.Bars);
    this.rest();
    const restY = this.y;
    this.set({ y: App.layer.barLayer.height - this.parts.group.height, touchChildren: false });
    Tween.get(this)
      .to({ y: restY }, SLIDE_MS, Ease.backOut)
      .wait(DEAF_MS)
      .call(() => this.rest());
    this.parts.showTween?.play();
  }

  /** Hook: whether the tip is still wanted. */
  checkShow(): boolean {
    return true;
  }

  /** Hook: draws `specialInfo`. */
  updateView(): void {}

  /** Hook: what confirming does. */
  protected execute(): void {}

  protected override initEvent(): void {
    const { closeBtn, confirmBtn } = this.parts;
    if (closeBtn) this.onTap(closeBtn, this.dispose);
    if (confirmBtn) this.onTap(confirmBtn, this.confirm);
    this.addGevent(QVEvent.RESIZE, this.rest);
  }

  private confirm(): void {
    this.execute();
    this.dispose();
  }

  private rest(): void {
    Tween.removeTweens(this);
    this.set({ x: barMetrics.sideTip.left, y: App.layer.barLayer.height - this.tipHeight, touchChildren: true });
  }
}
