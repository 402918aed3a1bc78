/*
 * Arranges a share task page: a banner, a body with the task list, and the invite button in the
 * footer.
 */
import { column, skin } from "@/engine";
import { claimList } from "@/widgets/kit/ClaimList";
import { footer, page, pageBanner, primaryButton, spacing } from "@/widgets/theme";

export const shareTaskViewSkin = skin("ShareTaskView", () => {
  const taskList = claimList();
  const inviteBtn = primaryButton("share_invite");
  // Left without a picture, because each tab passes its own to ShareTaskView.
  const headImg = pageBanner();
  // Handed out as a part so that the view can add an explanation below the list.
  const body = column({ flex: 1, gap: spacing.md }, taskList);
  const root = page(headImg, body, footer(inviteBtn));
  return { root, parts: { headImg, body, taskList, inviteBtn } };
});
