/*
 * Arranges the daily share page: a banner, the list of rewards, an invitation with a button to the
 * friends' tasks, and the share button in the footer. Only the list and the two buttons are handed
 * out as parts.
 */
import { column, image, row, skin } from "@/engine";
import { claimList } from "@/widgets/kit/ClaimList";
import {
  caption,
  footer,
  heading,
  insetPanel,
  page,
  pageBanner,
  primaryButton,
  smallButton,
  spacing,
} from "@/widgets/theme";

export const qqShareViewSkin = skin("QQShareView", () => {
  const rewardList = claimList();
  const tasksBtn = smallButton("share_tasks");
  const shareBtn = primaryButton("share_now");
  // Takes the width that the picture and the button leave in the row.
  const words = column({ flex: 1, gap: spacing.xs }, heading("share_invite"), caption("share_invite_desc"));
  const invitation = insetPanel(row({ gap: spacing.md }, image("qqshare_json.qqshare_friends_png"), words, tasksBtn));
  const root = page(pageBanner("qqshare_json.qqshare_banner_png"), rewardList, invitation, footer(shareBtn));
  return { root, parts: { rewardList, tasksBtn, shareBtn } };
});
