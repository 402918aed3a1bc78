import { type DisplayObject, image, row, skin, tiles } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { smallIcon } from "@/widgets/items/SmallIcon";
import {
  bodyText,
  caption,
  footer,
  insetPanel,
  linkButton,
  primaryButton,
  sectionHeading,
  spacing,
} from "@/widgets/theme";

function incomeParts(titleKey: string, ...middle: DisplayObject[]) {
  const picture = image({ source: "offline_banner_jpg", width: 440, height: 150 });
  const timeTxt = bodyText({ textAlign: "center" });
  const rewardList = rewardStrip({ size: 72 });
  const sweepTxt = caption("offline22", { textAlign: "center" });
  const costIcon = smallIcon();
  const costTxt = bodyText();
  const autoBtn = primaryButton();
  const frameGroup = popGroup(
    titleKey,
    { width: 500 },
    picture,
    timeTxt,
    insetPanel({ height: 100, justify: "center" }, rewardList, sweepTxt),
    ...middle,
    row({ justify: "center", gap: spacing.xs, height: 26 }, costIcon, costTxt),
    footer(autoBtn),
  );
  return { frameGroup, timeTxt, rewardList, sweepTxt, costIcon, costTxt, autoBtn };
}

export type IncomeParts = ReturnType<typeof incomeParts>;

export const offineRevenuePopSkin = skin("OffineRevenuePopUI", () => {
  const parts = incomeParts("offline_hangup");
  return { root: parts.frameGroup, parts };
});

export const offLineRewardPopSkin = skin("OffLineRewardPop", () => {
  const hourGroup = tiles({ columns: 2, gap: spacing.sm });
  const privilegeBtn = linkButton("offline_privilege");
  const parts = incomeParts("offline18", sectionHeading("offline20"), hourGroup, privilegeBtn);
  return { root: parts.frameGroup, parts: { ...parts, hourGroup, privilegeBtn } };
});
