/*
 * Builds the footer's skin: a row of evenly spread buttons below the experience strip, and a motto
 * in the same area that stays hidden until `MainToolBar` finds no buttons to show.
 */
import { FILL, group, row, skin } from "@/engine";
import { sectionHeading } from "@/widgets/theme";
import { barMetrics, EXPERIENCE_HEIGHT, IN_PLACE_OF_BUTTONS } from "../barMetrics";

export const mainToolBarSkin = skin("MainToolBar", () => {
  const btnGroup = row({ ...FILL, top: EXPERIENCE_HEIGHT, justify: "evenly" });
  const motto = sectionHeading("main_motto", { ...IN_PLACE_OF_BUTTONS, visible: false });
  const root = group({ left: 0, right: 0, bottom: 0, height: barMetrics.mainBarHeight }, motto, btnGroup);
  return { root, parts: { motto, btnGroup } };
});
