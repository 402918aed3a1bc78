import { group, row, skin } from "@/engine";

export const BUTTON_GAP = 6;

/** At the lower right, above the bottom bar and beside the task bar. */
export const skillToolViewSkin = skin("SkillToolView", () => {
  const itemGroup = row({ gap: BUTTON_GAP });
  return { root: group({ right: 12, bottom: 148 }, itemGroup), parts: { itemGroup } };
});
