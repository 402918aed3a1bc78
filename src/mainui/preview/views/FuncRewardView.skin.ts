/*
 * Lays out one featured function above the list of rewards. It has no frame of its own, so a popup
 * or a page can hold it.
 */
import { column, image, row, skin } from "@/engine";
import { claimList } from "@/widgets/kit/ClaimList";
import { bodyText, caption, goldPanel, heading, spacing } from "@/widgets/theme";

export const funcRewardSkin = skin("FuncRewardView", () => {
  const fucIcon = image({ width: 96, height: 96 });
  const nameTxt = heading();
  const chapterTxt = caption();
  const descTxt = bodyText();
  const rewardList = claimList();
  const next = row({ gap: spacing.lg }, fucIcon, column({ flex: 1, gap: spacing.xs }, nameTxt, chapterTxt, descTxt));
  const root = column({ gap: spacing.md }, goldPanel(next), rewardList);
  return { root, parts: { fucIcon, nameTxt, chapterTxt, descTxt, rewardList } };
});
