import type { Container } from "@/engine";
import { App } from "../../App";
import { SoundIds } from "../../sound/SoundIds";
import { Layer, LayerMode } from "../layers/Layer";
import { BaseFrame, type FrameParts } from "./BaseFrame";
import { playPopClose, playPopOpen } from "./popEffects";

const PIVOT_SHARE = 0.6;

/** A pop-up with a title and a close button. The button fades it out; `dispose` ends it at once. */
export class BasePopFrame<P extends FrameParts = FrameParts> extends BaseFrame<P> {
  private _isCloseing = false;

  get isCloseing(): boolean {
    return this._isCloseing;
  }

  show(): void {
    App.layer.addToLayer(this, Layer.Popups, LayerMode.Modal);
  }

  /** Opened as a screen, it is still shown as a pop-up. */
  override showFrame(): boolean {
    this.show();
    return false;
  }

  /** Closes as the close button does. */
  __closeBtnHandler(): void {
    if (this._isCloseing || this.disposed) return;
    App.sound.playEff(SoundIds.click_5);
    this._closeCurrPop();
  }

  protected override get contentHost(): Container {
    return this;
  }

  protected override init(): void {
    super.init();
    if (!this._isCloseing && !this.disposed) this.openEffect();
  }

  protected openEffect(): void {
    playPopOpen(this, PIVOT_SHARE, () => this.openEffectComplete());
  }

  /** Hook: the pop-up has come to rest. */
  protected openEffectComplete(): void {}

  protected _closeCurrPop(): void {
    this._isCloseing = true;
    playPopClose(this, () => this.dispose());
  }
}
