/*
 * Lays the summon buttons in a row, spaced like the skill bar; the view adds them.
 */
import { BUTTON_GAP } from "@/battle/skills/bar/SkillToolView.skin";
import { row, skin } from "@/engine";

export const callSkgmSkillSkin = skin("CallSkgmSkillView", () => {
  const itemGroup = row({ gap: BUTTON_GAP });
  return { root: itemGroup, parts: { itemGroup } };
});
