/*
 * Shows one line of text beneath the header for a moment, then disposes of itself. An instance
 * therefore serves for a single show, and the next text needs a new one.
 */
import { App } from "@/core/App";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Ease, group, type PartsOf, skin, Tween } from "@/engine";
import { banner, ONE_LINE, outlinedText } from "@/widgets/theme";
import { barMetrics } from "../barMetrics";

const SHOW = { inMs: 200, stayMs: 2500, outMs: 300, rise: 10 };
const PLACE = { horizontalCenter: 0, top: barMetrics.standingTop, height: 30 };

const standingTipSkin = skin("StandingTip", () => {
  const standingTxt = outlinedText({ ...ONE_LINE, size: 16 });
  return { root: group(PLACE, banner({ height: PLACE.height }, standingTxt)), parts: { standingTxt } };
});

/** Says beneath the header how many others the player has passed. */
export class StandingTip extends BaseUI<PartsOf<typeof standingTipSkin>> {
  constructor() {
    super("StandingTip", standingTipSkin);
    // The tip lies over the main screen, so it must not catch taps meant for what is beneath it.
    this.set({ touchEnabled: false, touchChildren: false });
  }

  show(text: string): void {
    this.parts.standingTxt.text = text;
    App.layer.addToLayer(this, Layer.Bars);
    // The steps take 200, 2500 and 300 ms, so the tip is gone after three seconds. The last one
    // disposes of the view, not just of its place on the layer.
    Tween.get<StandingTip>(this)
      .set({ alpha: 0, shiftY: SHOW.rise })
      .to({ alpha: 1, shiftY: 0 }, SHOW.inMs, Ease.backOut)
      .wait(SHOW.stayMs)
      .to({ alpha: 0 }, SHOW.outMs)
      .call(this.dispose, this);
  }
}
