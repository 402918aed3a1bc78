import { skin } from "@/engine";
import { claimList } from "@/widgets/kit/ClaimList";
import { footer, page, pageBanner, primaryButton } from "@/widgets/theme";

export const shareTaskViewSkin = skin("ShareTaskView", () => {
  const taskList = claimList();
  const inviteBtn = primaryButton("share_invite");
  const headImg = pageBanner();
  const root = page(headImg, taskList, footer(inviteBtn));
  return { root, parts: { headImg, taskList, inviteBtn } };
});
