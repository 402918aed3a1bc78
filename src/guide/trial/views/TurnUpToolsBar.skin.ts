import { FILL, group, skin } from "@/engine";
import { caption, colors, glassPanel, heading, ONE_LINE, redDot } from "@/widgets/theme";

/** Between the side bars, above the notices. */
const PLACE = { horizontalCenter: 0, bottom: 346, width: 220, height: 60 };

export const turnUpBarSkin = skin("TurnUpToolsBar", () => {
  const titleTxt = heading({ ...ONE_LINE, size: 17 });
  const descTxt = caption({ ...ONE_LINE, textColor: colors.text });
  const completeDot = redDot();
  const panel = glassPanel({ ...FILL, padding: [6, 12], gap: 2 }, titleTxt, descTxt);
  const infoGroup = group({ ...FILL, visible: false, touchThrough: false, touchChildren: false }, panel, completeDot);
  return { root: group(PLACE, infoGroup), parts: { infoGroup, titleTxt, descTxt, completeDot } };
});
