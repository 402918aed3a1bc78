/*
 * Puts one line of warning on the Bars layer and takes it off again. The owner sets text or
 * textFlow and then calls play; no timer ends the warning, so it stays until hide is called.
 */
import { App } from "@/core/App";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { warningTipsSkin } from "./WarningTipsPop.skin";

/** One line of warning on a red band across the screen. */
export class WarningTipsPop extends BaseUI<PartsOf<typeof warningTipsSkin>> {
  constructor() {
    super("WarningTipsPop", warningTipsSkin);
    // The band lies over the fight, so it must not catch taps meant for what is beneath.
    this.touchEnabled = false;
    this.touchChildren = false;
  }

  /**
   * Takes markup, whereas text takes a plain string. Both write to the same field, so the later
   * call wins.
   */
  set textFlow(markup: string) {
    this.parts.tipTxt.richText = markup;
  }

  set text(text: string) {
    this.parts.tipTxt.text = text;
  }

  play(): void {
    App.layer.addToLayer(this, Layer.Bars);
    this.parts.show_mc.play();
  }

  stop(): void {
    this.parts.show_mc.stop();
  }

  hide(): void {
    this.stop();
    this.removeFromParent();
  }
}
