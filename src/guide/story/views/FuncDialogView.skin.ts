/*
 * Builds the talk page: a shade, a box near the bottom with the speaker's picture, name and words,
 * and a skip button. The view sets the sideways place of the picture and the name plate for each
 * speaker, so only their heights are fixed here.
 */
import { FILL, group, image, rect, skin } from "@/engine";
import { bodyText, goldPanel, goldPill, heading, hint, spacing } from "@/widgets/theme";
import { skipButton } from "./skipButton";

const PANEL_HEIGHT = 150;
const PICTURE_SIZE = 240;
/** The picture's lower edge hides behind the panel. */
const PICTURE_SUNK = 10;

export const funcDialogSkin = skin("FuncDialogView", () => {
  // Takes touches itself, so that a tap beside the box also hurries the line.
  const shade = rect({ ...FILL, fillColor: 0, fillAlpha: 0.3, touchEnabled: true });
  const roleImg = image({ width: PICTURE_SIZE, height: PICTURE_SIZE, bottom: PANEL_HEIGHT - PICTURE_SUNK });
  const speakerTxt = heading();
  // The plate straddles the panel's upper edge: it reaches from 134 to 172 above the box's bottom,
  // and the panel ends at 150. The panel's top padding of 32 keeps the words below it.
  const namePlate = goldPill({ height: 38, minWidth: 120, padding: [0, 20], bottom: PANEL_HEIGHT - 16 }, speakerTxt);
  const lineTxt = bodyText({ size: 21, lineSpacing: 9 });
  const skipBtn = skipButton();
  const box = group(
    { width: 516, height: PANEL_HEIGHT + PICTURE_SIZE, horizontalCenter: 0, bottom: 136 },
    roleImg,
    goldPanel(
      { left: 0, right: 0, bottom: 0, height: PANEL_HEIGHT, padding: { top: 32, left: 24, right: 24 } },
      lineTxt,
    ),
    namePlate,
    hint("story_continue", { right: spacing.lg, bottom: spacing.md }),
  );
  return {
    root: group(FILL, shade, box, skipBtn),
    parts: { shade, box, roleImg, namePlate, speakerTxt, lineTxt, skipBtn },
  };
});
