import type { NoParts } from "@/engine";
import { App } from "../../App";
import { SoundIds } from "../../sound/SoundIds";
import { Layer, LayerMode } from "../layers/Layer";
import { BaseUI } from "./BaseUI";
import { playPopClose, playPopOpen } from "./popEffects";
import { watchPerformance } from "./watchPerformance";

const CENTRE = 0.5;

/** A pop-up without a frame group. It fades out when disposed, and announces `DISPOSE` once it is gone. */
export class PopUI<P extends object = NoParts> extends BaseUI<P> {
  private _isCloseing = false;

  get isCloseing(): boolean {
    return this._isCloseing;
  }

  /** Hook: takes the open parameters, before the pop-up is shown. */
  preData(..._params: unknown[]): void {}

  /** Hook: takes parameters from a caller that keeps the pop-up and refills it. */
  showFun(..._params: unknown[]): void {}

  show(): void {
    App.layer.addToLayer(this, Layer.Popups, LayerMode.Modal);
  }

  /** Despite its name: answer true to stay open when the player taps beside the pop-up. */
  enabelTouchClose(): boolean {
    return false;
  }

  override dispose(): void {
    if (this._isCloseing || this.disposed) return;
    if (!this.stage) {
      this._closeCurrPop();
      return;
    }
    this._isCloseing = true;
    playPopClose(this, () => this._closeCurrPop());
  }

  protected override init(): void {
    this.touchThrough = false;
    watchPerformance(this);
    super.init();
    if (!this._isCloseing && !this.disposed) this.openEffect();
  }

  protected openEffect(): void {
    playPopOpen(this, CENTRE, () => this.openEffectComplete());
  }

  /** Hook: the pop-up has come to rest. */
  protected openEffectComplete(): void {}

  protected __closeBtnHandler(): void {
    if (this._isCloseing || this.disposed) return;
    App.sound.playEff(SoundIds.click_5);
    this.dispose();
  }

  /** Ends the pop-up at once. */
  protected _closeCurrPop(): void {
    this._isCloseing = false;
    super.dispose();
  }
}
