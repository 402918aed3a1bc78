/*
 * Lays a skip button over a curtain across the screen. The lines are no parts, since the view adds
 * them itself.
 */
import { FILL, group, rect, skin } from "@/engine";
import { colors } from "@/widgets/theme";
import { skipButton } from "./skipButton";

export const forceTextDialogSkin = skin("ForceTextDialogView", () => {
  const curtain = rect({ ...FILL, fillColor: colors.well, fillAlpha: 0.6 });
  const skipBtn = skipButton();
  return { root: group(FILL, curtain, skipBtn), parts: { skipBtn } };
});
