import { FILL, group, rect, skin } from "@/engine";
import { colors, smallQuietButton, spacing } from "@/widgets/theme";

export const forceTextDialogSkin = skin("ForceTextDialogView", () => {
  const curtain = rect({ ...FILL, fillColor: colors.well, fillAlpha: 0.6 });
  const skipBtn = smallQuietButton("story_skip", { right: spacing.md, top: 190 });
  return { root: group(FILL, curtain, skipBtn), parts: { skipBtn } };
});
