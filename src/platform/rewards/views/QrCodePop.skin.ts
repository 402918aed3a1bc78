/*
 * Lays out a pop-up from top to bottom: a QR picture, a centred description, a strip of rewards in
 * an inset panel and a copy button. The class that uses the skin fills these parts by name.
 */
import { image, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { bodyText, insetPanel, primaryButton } from "@/widgets/theme";

/** An account to follow: its QR code and what following brings. */
export const qrCodePopSkin = skin("QrCodePop", () => {
  const qrImg = image({ width: 200, height: 200 });
  const descTxt = bodyText("host_account_desc", { textAlign: "center" });
  const rewards = rewardStrip();
  // Hidden until the class that uses the skin shows it, as TmsFocusWelfarePop does in initData.
  const copyBtn = primaryButton("host_account_copy", { visible: false });
  const frameGroup = popGroup("host_account_title", qrImg, descTxt, insetPanel(rewards), copyBtn);
  return { root: frameGroup, parts: { frameGroup, qrImg, descTxt, rewards, copyBtn } };
});
