/*
 * Lays out a popup of 510 by 620 with one function in a gold panel and a list of rewards beneath
 * it.
 */
import { column, image, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { claimList } from "@/widgets/kit/ClaimList";
import { bodyText, caption, goldPanel, heading, spacing } from "@/widgets/theme";

export const funcPreviewPopSkin = skin("FuncPreviewPop", () => {
  const fucIcon = image({ width: 96, height: 96 });
  const nameTxt = heading();
  const chapterTxt = caption();
  const descTxt = bodyText();
  const rewardList = claimList();
  // The text column flexes into the width that the 96 pixel picture and the gap leave over.
  const next = row({ gap: spacing.lg }, fucIcon, column({ flex: 1, gap: spacing.xs }, nameTxt, chapterTxt, descTxt));
  const frameGroup = popGroup("func_preview_title", { width: 510, height: 620 }, goldPanel(next), rewardList);
  return { root: frameGroup, parts: { frameGroup, fucIcon, nameTxt, chapterTxt, descTxt, rewardList } };
});
