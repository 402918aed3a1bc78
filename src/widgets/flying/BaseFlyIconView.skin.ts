/*
 * Holds a single image, outside the layout so that tweens can place it.
 */
import { group, image, skin } from "@/engine";

export const flyIconSkin = skin("BaseFlyIconView", () => {
  const iconView = image({ includeInLayout: false });
  return { root: group(iconView), parts: { iconView } };
});
