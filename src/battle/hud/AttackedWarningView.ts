/*
 * Makes a red border and a warning tip fade up and down together until they are hidden. show
 * starts one repeating ticker, and its cancel function doubles as the sign that the warning is
 * running. hide cancels it and leaves the view ready to be shown again, whereas dispose also gives
 * up the border and the tip.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { Layer } from "@/core/ui/layers/Layer";
import { type Cancel, FILL, image, ticker } from "@/engine";
import { RED_BORDER } from "./hudArt";
import { WarningTipsPop } from "./WarningTipsPop";

const STEP_MS = 180;
const STEP_RADIANS = 0.5;

/** Tells the player of an attack by another: a red border round the screen that breathes, and a tip. */
export class AttackedWarningView {
  private readonly border = image(RED_BORDER, { ...FILL, touchEnabled: false });
  private readonly tip = new WarningTipsPop();
  private stopBreathing: Cancel | undefined;
  private angle = 0;

  show(): void {
    // Another attack during the warning must not start a second ticker, of which only one could be
    // cancelled.
    if (this.stopBreathing) return;
    this.angle = 0;
    this.border.alpha = this.tip.alpha = 1;
    App.layer.addToLayer(this.border, Layer.Bars);
    this.tip.text = Language.getString("map35");
    this.tip.play();
    this.stopBreathing = ticker.every(STEP_MS, () => this.breathe());
  }

  hide(): void {
    this.stopBreathing?.();
    this.stopBreathing = undefined;
    this.tip.hide();
    this.border.removeFromParent();
  }

  dispose(): void {
    this.hide();
    this.tip.dispose();
    this.border.dispose();
  }

  private breathe(): void {
    // Alpha swings between 0.5 and 1, starting at 1. A full breath takes 2π / 0.5, about 12.6
    // steps, or some 2.3 seconds.
    this.border.alpha = this.tip.alpha = 0.75 + 0.25 * Math.cos(this.angle);
    this.angle += STEP_RADIANS;
  }
}
