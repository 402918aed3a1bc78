/*
 * Builds the plate of one row: icon, name and button side by side, with the strip of rewards
 * beneath them.
 */
import { column, row, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { bodyText, rowPlate, smallButton, spacing } from "@/widgets/theme";

export const retrieveItemSkin = skin("RetrieveItem", () => {
  const icon = iconView({ width: 38, height: 38 });
  // Takes the width that icon and button leave over, which keeps the button at the row's far end.
  const nameLab = bodyText({ bold: true, flex: 1 });
  const rewards = rewardStrip({ size: 56, justify: "start" });
  const getBtn = smallButton("retrieve_tab");
  const mainGroup = rowPlate(
    { padding: [spacing.sm, 14] },
    column({ flex: 1, gap: spacing.xs }, row({ gap: spacing.md }, icon, nameLab, getBtn), rewards),
  );
  return { root: mainGroup, parts: { mainGroup, icon, nameLab, rewards, getBtn } };
});
