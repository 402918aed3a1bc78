/*
 * Wraps one picture in a button of fixed size; the picture fills it, and the cell reaches it
 * through the button's own parts.
 */
import { button, FILL, group, skin } from "@/engine";
import { iconView } from "./BaseIconView";

const jumpButtonSkin = skin("JumpIconButton", () => {
  const iconImg = iconView(FILL);
  return { root: group({ width: 72, height: 74 }, iconImg), parts: { iconImg } };
});

export const jumpIconSkin = skin("JumpIconItem", () => {
  const jumpBtn = button({ skin: jumpButtonSkin });
  return { root: group(jumpBtn), parts: { jumpBtn } };
});
