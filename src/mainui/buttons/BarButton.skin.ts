/*
 * Stacks the parts of a bar button from back to front: icon, note plate, note text, lock and red
 * dot.
 */
import { group, image, skin } from "@/engine";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { colors, lock, ONE_LINE, redDot, textStyles } from "@/widgets/theme";
import { BUTTON } from "../barMetrics";
import { mainArt } from "../mainArt";

/** The note lies across the lower half of the emblem, above the name, so that rows of buttons need no room for it. */
export const NOTE_TOP = 34;
/**
 * Plate and text share this box, so they cover each other exactly, and both stay hidden until
 * there is a note.
 */
const NOTE = { horizontalCenter: 0, top: NOTE_TOP, width: 58, height: 16, visible: false };

export const barButtonSkin = skin("BarButton", () => {
  const pivot = BUTTON.width / 2;
  const iconView = image(BUTTON);
  // Position and anchor offset are equal and cancel out: the icon stays where it was, but turns
  // about the pivot when it rocks.
  const iconGroup = group({ ...BUTTON, x: pivot, y: pivot, anchorOffsetX: pivot, anchorOffsetY: pivot }, iconView);
  const timeBackImg = image(mainArt("tag"), NOTE);
  const timeTxt = countdown(undefined, { ...textStyles.value, ...ONE_LINE, ...NOTE, size: 12, textColor: colors.gain });
  const lockImg = lock({ horizontalCenter: 0, top: 15, width: 28, height: 28, visible: false });
  const redPointImg = redDot({ right: 0, top: 0 });
  const contentGroup = group(BUTTON, iconGroup, timeBackImg, timeTxt, lockImg, redPointImg);
  return {
    root: contentGroup,
    parts: { contentGroup, iconGroup, iconView, timeBackImg, timeTxt, lockImg, redPointImg },
  };
});
