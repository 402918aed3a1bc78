import type { NoParts } from "@/engine";
import { App } from "../../App";
import { Layer } from "../layers/Layer";
import { BaseUI } from "./BaseUI";

/** One of the bars that frame the main screen. */
export class BarView<P extends object = NoParts> extends BaseUI<P> {
  protected _barType = 0;

  /** The bit by which a map asks for this bar to be hidden; a bar without one shows on every map. */
  get barType(): number {
    return this._barType;
  }

  show(): void {
    if (!this.parent) App.layer.addToLayer(this, Layer.Bars);
  }

  hide(): void {
    this.removeFromParent();
  }
}
