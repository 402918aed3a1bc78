import { column, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { bodyText, rowPlate, smallButton } from "@/widgets/theme";

export const retrieveItemSkin = skin("RetrieveItem", () => {
  const icon = iconView({ width: 72, height: 72 });
  const nameLab = bodyText({ bold: true });
  const rewards = rewardStrip({ size: 54, justify: "start" });
  const getBtn = smallButton("retrieve_tab");
  const mainGroup = rowPlate(icon, column({ flex: 1, gap: 6 }, nameLab, rewards), getBtn);
  return { root: mainGroup, parts: { mainGroup, icon, nameLab, rewards, getBtn } };
});
