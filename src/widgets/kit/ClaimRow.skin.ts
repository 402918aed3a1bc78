/*
 * Builds a reward row on a plate: a heading line above a line with the costs, the rewards and the
 * claim button. `BaseClaimRow` fills the parts for each entry.
 */
import { column, row, skin } from "@/engine";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { bodyText, caption, rowPlate, spacing, title } from "../theme";
import { claimButton } from "./ClaimButton";

/**
 * Shared by both strips and `iconsWidth`, so that width fits whole icons: three take 192 plus two
 * gaps.
 */
const ICON_SIZE = 64;

/** The width of so many icons side by side. */
export const iconsWidth = (count: number): number => count * (ICON_SIZE + spacing.sm) - spacing.sm;

export const claimRowSkin = skin("ClaimRow", () => {
  const titleLab = bodyText({ flex: 1, bold: true });
  const progressLab = caption();
  const costs = rewardStrip({ size: ICON_SIZE, justify: "start" });
  const equalsLab = title({ text: "=", size: 26 });
  // The equals sign sits inside the group, so it vanishes with the costs when a reward is no
  // exchange.
  const costGroup = row({ gap: spacing.sm, visible: false }, costs, equalsLab);
  const rewards = rewardStrip({ size: ICON_SIZE, justify: "start", flex: 1 });
  const noteLab = caption({ visible: false });
  const action = claimButton();
  const headGroup = row({ gap: spacing.md }, titleLab, progressLab, noteLab);
  const mainGroup = rowPlate(
    column({ flex: 1, gap: 6 }, headGroup, row({ gap: spacing.md }, costGroup, rewards, action)),
  );
  const texts = { titleLab, progressLab, noteLab };
  return { root: mainGroup, parts: { mainGroup, headGroup, ...texts, costGroup, costs, rewards, action } };
});
