import { group, image } from "@/engine";
import { sideTipSkin } from "@/mainui/sideTips/SpecialBaseTip.skin";

const HEAD = { width: 78, height: 78 };

export const bossTipSkin = sideTipSkin("BossTip", () => {
  const headImg = image("", HEAD);
  const bossIcon = image("", { right: -8, bottom: 0 });
  return Object.assign(group(HEAD, headImg, bossIcon), { headImg, bossIcon });
});
