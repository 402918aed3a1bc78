/*
 * Places one quiet button, centred and 203 up from the bottom, and exposes it as a part.
 */
import { group, skin } from "@/engine";
import { smallQuietButton } from "@/widgets/theme";

export const newbieSkipSkin = skin("NewbieSceneSkin", () => {
  const skipOpeningBtn = smallQuietButton("opening_skip");
  return { root: group({ horizontalCenter: 0, bottom: 203 }, skipOpeningBtn), parts: { skipOpeningBtn } };
});
