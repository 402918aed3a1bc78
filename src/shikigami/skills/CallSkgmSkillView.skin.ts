import { BUTTON_GAP } from "@/battle/skills/bar/SkillToolView.skin";
import { row, skin } from "@/engine";
import { barMetrics } from "@/mainui/barMetrics";

/** Above the skill bar, just clear of the trial and the chat strip. */
export const callSkgmSkillSkin = skin("CallSkgmSkillView", () => {
  const itemGroup = row({ left: 274, bottom: barMetrics.chatToolsBottom, gap: BUTTON_GAP });
  return { root: itemGroup, parts: { itemGroup } };
});
