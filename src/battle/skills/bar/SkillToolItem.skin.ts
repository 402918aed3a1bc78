import { Bitmap, CENTER, FILL, group, image, skin } from "@/engine";
import { outlinedText } from "@/widgets/theme";

export const SKILL_BUTTON_SIZE = 58;
/** The cover lies inside the icon's gold ring. */
export const COVER_SIZE = 52;

export const skillToolItemSkin = skin("SkillToolItemSkin", () => {
  const iconView = image({ ...FILL });
  const inset = (SKILL_BUTTON_SIZE - COVER_SIZE) / 2;
  const iconDisplay = new Bitmap().set({ x: inset, y: inset, visible: false, includeInLayout: false });
  const labelDisplay = outlinedText({ ...CENTER, size: 24, bold: true });
  const root = group({ width: SKILL_BUTTON_SIZE, height: SKILL_BUTTON_SIZE }, iconView, iconDisplay, labelDisplay);
  return { root, parts: { iconView, iconDisplay, labelDisplay } };
});
