/*
 * Lays out the reward window: a centred note, the rewards in an inset panel and the claim button
 * in the footer. ClaimBoxPop fills the parts returned here.
 */
import { skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { claimButton } from "@/widgets/kit/ClaimButton";
import { bodyText, footer, insetPanel } from "@/widgets/theme";

export const claimBoxPopSkin = skin("ClaimBoxPop", () => {
  const noteLab = bodyText({ textAlign: "center" });
  const rewards = rewardStrip();
  const action = claimButton();
  const frameGroup = popGroup("daily_box_title", noteLab, insetPanel(rewards), footer(action));
  return { root: frameGroup, parts: { frameGroup, noteLab, rewards, action } };
});
