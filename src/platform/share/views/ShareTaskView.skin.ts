import { image, skin } from "@/engine";
import { claimList } from "@/widgets/kit/ClaimList";
import { footer, page, primaryButton } from "@/widgets/theme";

export const shareTaskViewSkin = skin("ShareTaskView", () => {
  const taskList = claimList();
  const inviteBtn = primaryButton("share_invite");
  const root = page(image("sharetask_json.sharetask_banner_png"), taskList, footer(inviteBtn));
  return { root, parts: { taskList, inviteBtn } };
});
