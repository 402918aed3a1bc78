/*
 * Lays out a banner: a picture that fills the root and, at its right, a column of featured item,
 * reward strip, bar and status text. The column stays hidden until the view has rewards to show,
 * as the item for one or the strip for several.
 */
import { CENTER, column, FILL, group, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { plainItem } from "@/widgets/items/BaseItemView";
import { COMPACT_ITEM_SIZE } from "@/widgets/items/goodsCells.skin";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { ONE_LINE, outlinedText, progressBar, redDot, spacing, textSizes, tick } from "../theme";

export const bannerSkin = skin("BannerBaseView", () => {
  const bannerImg = iconView(FILL);
  const goodsItem = plainItem();
  const getImg = tick({ ...CENTER, width: 44, height: 44 });
  const redImg = redDot();
  // The tick and the dot share the item's group, so they float with it and are hidden with it when
  // there are several rewards.
  const featured = group({ elastic: false }, goodsItem, getImg, redImg);
  const awardStrip = rewardStrip({ size: COMPACT_ITEM_SIZE, maxWidth: 208, alignSelf: "center" });
  const proBar = progressBar({ width: 104, tone: "gold" });
  const getTimeLab = outlinedText({ ...ONE_LINE, size: textSizes.tiny, maxWidth: 140 });
  // No left edge is given, so the width follows the content, from 144 pixels up.
  const bigAwardGroup = group(
    { right: spacing.md, top: spacing.md, bottom: spacing.md, minWidth: 144, visible: false },
    column({ ...FILL, padding: [0, spacing.md], gap: 6, justify: "center" }, featured, awardStrip, proBar, getTimeLab),
  );
  return {
    root: group({ width: 500, height: 150 }, bannerImg, bigAwardGroup),
    parts: { bannerImg, bigAwardGroup, featured, goodsItem, awardStrip, getImg, redImg, proBar, getTimeLab },
  };
});
