import { CENTER, FILL, group, image, rect, skin } from "@/engine";
import { outlinedText } from "@/widgets/theme";

export const SKILL_BUTTON_SIZE = 58;
/** The cover lies inside the icon's gold ring. */
export const COVER_SIZE = 52;

export const skillToolItemSkin = skin("SkillToolItemSkin", () => {
  const iconView = image({ ...FILL });
  const shade = rect({ width: COVER_SIZE, height: COVER_SIZE, radius: COVER_SIZE / 2, fillColor: 0, fillAlpha: 0.55 });
  const inset = (SKILL_BUTTON_SIZE - COVER_SIZE) / 2;
  const iconDisplay = group({ x: inset, y: inset, visible: false }, shade);
  const labelDisplay = outlinedText({ ...CENTER, size: 24, bold: true });
  const root = group({ width: SKILL_BUTTON_SIZE, height: SKILL_BUTTON_SIZE }, iconView, iconDisplay, labelDisplay);
  return { root, parts: { iconView, iconDisplay, labelDisplay } };
});
