import { column, row, skin } from "@/engine";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { bodyText, caption, rowPlate, spacing } from "../theme";
import { claimButton } from "./ClaimButton";

export const claimRowSkin = skin("ClaimRow", () => {
  const titleLab = bodyText({ flex: 1, bold: true });
  const progressLab = caption();
  const rewards = rewardStrip({ size: 64, justify: "start", flex: 1 });
  const action = claimButton();
  const mainGroup = rowPlate(
    column(
      { flex: 1, gap: 6 },
      row({ gap: spacing.md }, titleLab, progressLab),
      row({ gap: spacing.md }, rewards, action),
    ),
  );
  return { root: mainGroup, parts: { mainGroup, titleLab, progressLab, rewards, action } };
});
