/*
 * Shows an icon with a text that moves up while it fades, then disposes of itself, so whoever adds
 * it need not keep it.
 */
import { BaseUI } from "@/core/ui/views/BaseUI";
import { image, type PartsOf, row, skin, Tween } from "@/engine";
import { SMALL_ICON_SIZE } from "@/widgets/items/SmallIcon";
import { colors, ONE_LINE, outlinedText } from "@/widgets/theme";

const RISE = { distance: 30, ms: 2000 };

const offineTipSkin = skin("OffineTipView", () => {
  const iconImg = image({ width: SMALL_ICON_SIZE, height: SMALL_ICON_SIZE });
  const numTxt = outlinedText({ ...ONE_LINE, textColor: colors.gain });
  return { root: row(iconImg, numTxt), parts: { iconImg, numTxt } };
});

/** A gain that rises, fades and is gone. */
export class OffineTipView extends BaseUI<PartsOf<typeof offineTipSkin>> {
  constructor() {
    super("OffineTipView", offineTipSkin);
    // Taps pass to what lies beneath, and the parent's layout is not shifted by the tip.
    this.set({ touchEnabled: false, touchChildren: false, includeInLayout: false });
  }

  setNumAndSource(text: string, iconSource: string): void {
    this.parts.numTxt.text = text;
    this.parts.iconImg.source = iconSource;
    // The target is fixed here from the current `y`: placed at -20, the tip ends at -50.
    Tween.get<OffineTipView>(this)
      .to({ y: this.y - RISE.distance, alpha: 0 }, RISE.ms)
      .call(this.dispose, this);
  }
}
