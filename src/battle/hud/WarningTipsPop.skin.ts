/*
 * Builds a line of text on a band of fixed size, and the timeline that fades it in while it
 * shrinks from 1.4 to its normal size. The timeline moves the band inside the root, so the root's
 * place on the screen stays untouched.
 */
import { CENTER, FILL, group, image, skin, timeline, track } from "@/engine";
import { ONE_LINE, outlinedText } from "@/widgets/theme";
import { hpBarArt } from "./hudArt";

export const warningTipsSkin = skin("WarningTipsPop", () => {
  const tipTxt = outlinedText({ ...CENTER, ...ONE_LINE, width: 400, size: 21, bold: true });
  const band = group({ width: 480, height: 46 }, image(hpBarArt("warning_band"), FILL), tipTxt);
  const show_mc = timeline(track(band, (tween) => tween.set({ alpha: 0, zoom: 1.4 }).to({ alpha: 1, zoom: 1 }, 180)));
  // Above the middle, where the fight is.
  return { root: group({ horizontalCenter: 0, verticalCenter: -200 }, band), parts: { tipTxt, show_mc } };
});
