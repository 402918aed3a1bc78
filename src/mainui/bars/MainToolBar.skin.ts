import { CENTER, FILL, group, image, row, skin } from "@/engine";
import { heading, ONE_LINE, outlinedText, progressBar, sectionHeading } from "@/widgets/theme";
import { barMetrics } from "../barMetrics";
import { mainArt } from "../mainArt";

const EXPERIENCE_HEIGHT = 16;
const IN_PLACE_OF_BUTTONS = { left: 60, right: 60, verticalCenter: EXPERIENCE_HEIGHT / 2 };

export const mainToolBarSkin = skin("MainToolBar", () => {
  const culPro = progressBar({ ...FILL, tone: "gold", labelled: false, maximum: 100 });
  const culLbel = outlinedText({ ...CENTER, size: 13, stroke: 1.5, wordWrap: false });
  const btnGroup = row({ ...FILL, top: EXPERIENCE_HEIGHT, justify: "evenly" });
  const motto = sectionHeading("main_motto", IN_PLACE_OF_BUTTONS);
  const loadingTxt = heading(ONE_LINE);
  const loadingNote = sectionHeading(loadingTxt, IN_PLACE_OF_BUTTONS);
  const root = group(
    { left: 0, right: 0, bottom: 0, height: barMetrics.mainBarHeight, touchThrough: false },
    image(mainArt("footer"), FILL),
    group({ left: 0, right: 0, top: 0, height: EXPERIENCE_HEIGHT }, culPro, culLbel),
    motto,
    loadingNote,
    btnGroup,
  );
  return { root, parts: { culPro, culLbel, motto, loadingNote, loadingTxt, btnGroup } };
});
