/*
 * Lays out the pop-up that the host rewards share. It holds no texts or pictures of a particular
 * reward, so the title is left undefined for the view to set. The button and the claimed stamp
 * share the footer, and the view shows one of them.
 */
import { image, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { bodyText, caption, footer, insetPanel, primaryButton, stamp } from "@/widgets/theme";

export const hostRewardSkin = skin("HostRewardPop", () => {
  const bannerImg = image({ width: 432, height: 130 });
  const descTxt = bodyText({ textAlign: "center" });
  const rewards = rewardStrip();
  const leftTxt = caption({ textAlign: "center" });
  const actionBtn = primaryButton();
  const claimedImg = stamp("host_claimed");
  const frameGroup = popGroup(
    undefined,
    bannerImg,
    descTxt,
    insetPanel(rewards),
    leftTxt,
    footer(actionBtn, claimedImg),
  );
  return { root: frameGroup, parts: { frameGroup, bannerImg, descTxt, rewards, leftTxt, actionBtn, claimedImg } };
});
