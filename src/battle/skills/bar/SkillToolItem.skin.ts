/*
 * Builds the skin of a skill button, with the cooldown cover and a centred label over an icon, and
 * returns those three as parts to be updated.
 */
import { Container, FILL, group, image, skin } from "@/engine";
import { outlinedText } from "@/widgets/theme";
import { CooldownCover } from "./CooldownCover";

export const SKILL_BUTTON_SIZE = 58;

export const skillToolItemSkin = skin("SkillToolItemSkin", () => {
  const iconView = image({ ...FILL });
  // At this size the cover's scale is 58 / 58 = 1 and its inset (58 - 52) / 2 = 3.
  const iconDisplay = new CooldownCover(SKILL_BUTTON_SIZE);
  const size = { width: SKILL_BUTTON_SIZE, height: SKILL_BUTTON_SIZE };
  const labelDisplay = outlinedText({ ...size, textAlign: "center", verticalAlign: "middle", size: 24, bold: true });
  // These two change all through a fight. In a plain container, that lays nothing out.
  const cooldown = new Container().set({ includeInLayout: false });
  cooldown.addChild(iconDisplay);
  cooldown.addChild(labelDisplay);
  const root = group(size, iconView, cooldown);
  return { root, parts: { iconView, iconDisplay, labelDisplay } };
});
