/*
 * Lays out the foot of the screen: a picture over the full area, a strip for experience along its
 * top edge, and a loading note in place of the buttons.
 */
import { CENTER, FILL, group, image, skin } from "@/engine";
import { barText, heading, ONE_LINE, progressBar, sectionHeading } from "@/widgets/theme";
import { barMetrics, EXPERIENCE_HEIGHT, IN_PLACE_OF_BUTTONS } from "../barMetrics";
import { mainArt } from "../mainArt";

export const footerBarSkin = skin("FooterBar", () => {
  // The maximum of 100 lets `FooterBar` set the value as a plain percentage.
  const culPro = progressBar({ ...FILL, tone: "gold", labelled: false, maximum: 100 });
  const culLbel = barText({ ...CENTER, size: 13 });
  const loadingTxt = heading(ONE_LINE);
  const loadingNote = sectionHeading(loadingTxt, IN_PLACE_OF_BUTTONS);
  const root = group(
    { left: 0, right: 0, bottom: 0, height: barMetrics.mainBarHeight, touchThrough: false },
    image(mainArt("footer"), FILL),
    group({ left: 0, right: 0, top: 0, height: EXPERIENCE_HEIGHT }, culPro, culLbel),
    loadingNote,
  );
  return { root, parts: { culPro, culLbel, loadingNote, loadingTxt } };
});
