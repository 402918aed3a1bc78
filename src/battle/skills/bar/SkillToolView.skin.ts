import { group, row, skin } from "@/engine";

export const BUTTON_GAP = 6;

/** At the lower right, above the bottom bar and beside the task bar: the inlaid skills, then those that wait for a tap. */
export const skillToolViewSkin = skin("SkillToolView", () => {
  const itemGroup = group();
  const tapGroup = row({ gap: BUTTON_GAP });
  const barGroup = row({ gap: BUTTON_GAP }, itemGroup, tapGroup);
  return { root: group({ right: 12, bottom: 148 }, barGroup), parts: { barGroup, itemGroup, tapGroup } };
});
