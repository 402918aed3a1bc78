import { image, skin } from "@/engine";
import { claimList } from "@/widgets/kit/ClaimList";
import { footer, page, primaryButton, secondaryButton } from "@/widgets/theme";

export const qqShareViewSkin = skin("QQShareView", () => {
  const rewardList = claimList();
  const tasksBtn = secondaryButton("share_tasks");
  const shareBtn = primaryButton("share_now");
  const root = page(image("qqshare_json.qqshare_banner_png"), rewardList, footer(tasksBtn, shareBtn));
  return { root, parts: { rewardList, tasksBtn, shareBtn } };
});
