/*
 * Lays out the service page: banner, contact line with its copy button, and reward list. The
 * banner is fixed here, so only the contact, the button and the list are handed to the view.
 */
import { row, skin } from "@/engine";
import { claimList } from "@/widgets/kit/ClaimList";
import { caption, goldPanel, heading, page, pageBanner, sectionHeading, smallButton, spacing } from "@/widgets/theme";
import { getHostBanner } from "../pictures";

export const qqCustomViewSkin = skin("QQCustomView", () => {
  const contactTxt = heading({ flex: 1 });
  const copyBtn = smallButton("gameset_copy");
  const rewardList = claimList();
  const root = page(
    pageBanner(getHostBanner("service")),
    goldPanel(row({ gap: spacing.md }, contactTxt, copyBtn), caption("service_desc")),
    sectionHeading("service_rewards"),
    rewardList,
  );
  return { root, parts: { contactTxt, copyBtn, rewardList } };
});
