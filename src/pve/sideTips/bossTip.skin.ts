/*
 * Lays out a boss tip's picture: the head with an icon at its lower left, both reachable by name.
 */
import { group, image } from "@/engine";
import { PICTURE_SIZE, sideTipSkin } from "@/mainui/sideTips/SpecialBaseTip.skin";

const HEAD = { width: PICTURE_SIZE, height: PICTURE_SIZE };

export const bossTipSkin = sideTipSkin("BossTip", () => {
  const headImg = image("", HEAD);
  const bossIcon = image("", { left: -4, bottom: 0 });
  return Object.assign(group(HEAD, headImg, bossIcon), { headImg, bossIcon });
});
