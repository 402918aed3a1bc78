import { App } from "@/core/App";
import { Layer } from "@/core/ui/layers/Layer";
import { anchorAtCentre, Container, type DisplayObject, TICK_MS, Tween } from "@/engine";

const ticks = (count: number) => count * TICK_MS;

/** Something that pops up over the screens at its point of the stage, rises 80 pixels, fades and disposes itself. */
export abstract class PoppingAction extends Container {
  protected centre(content: DisplayObject): void {
    content.set(anchorAtCentre(content));
  }

  /** @param swell The scale that it shoots up to before it settles. */
  protected pop(swell: number): void {
    const { x, y } = App.layer.pointIn(Layer.Popups, this);
    this.set({ x, y, scaleX: 0, scaleY: 0, alpha: 1 });
    App.layer.addToLayer(this, Layer.Popups);
    Tween.removeTweens(this);
    Tween.get<PoppingAction>(this)
      .to({ scaleX: swell, scaleY: swell, y: y - 10 }, ticks(5))
      .to({ scaleX: 1, scaleY: 1, y: y - 20 }, ticks(5))
      .to({ y: y - 60 }, ticks(40))
      .to({ y: y - 80, alpha: 0 }, ticks(20))
      .wait(ticks(1))
      .call(this.dispose, this);
  }
}
