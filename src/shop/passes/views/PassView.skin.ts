/*
 * Lays out the page of a pass from top to bottom: the banner, a plate with the player's standing
 * and the offer, the track of tiers, and a footer for claiming. The track takes the height that
 * the others leave. Parts that depend on the state of the pass are all built here, some of them
 * hidden, and are handed out through `parts` for the page's code to fill and switch.
 */
import { column, FILL, group, row, skin } from "@/engine";
import { priceButton } from "@/widgets/buttons/SimpleEffectBtn3";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { COMPACT_ITEM_SIZE } from "@/widgets/items/goodsCells.skin";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import {
  bodyText,
  caption,
  goldPill,
  helpButton,
  ONE_LINE,
  outlinedText,
  page,
  primaryButton,
  rowPlate,
  spacing,
  stamp,
} from "@/widgets/theme";
import { tierTrack } from "@/widgets/track/TierTrack";
import { passBadge } from "./PassBadge";

/** It has to do with the height of the track's heading, and with the gap above. */
const HELP = { right: 0, top: -14, zoom: 0.8 };

export const passViewSkin = skin("PassView", () => {
  const bannerImg = bannerView({ alignSelf: "center" });
  const badge = passBadge();
  const valueLab = outlinedText({ ...ONE_LINE, maxWidth: 150 });
  const timeLab = countdown("flg_reset", { ...ONE_LINE, textAlign: "left" });
  const activeBtn = priceButton("flg_98", { width: 132, height: 50 });
  // Neither this mark nor the button before it starts hidden, so the code that fills the page has
  // to choose between them.
  const activeMark = stamp("flg_active", "jade");
  const bigAward = goodsItem({ size: COMPACT_ITEM_SIZE, visible: false });
  const offer = rowPlate(
    { gap: spacing.md, padding: [spacing.xs, spacing.md] },
    badge,
    column({ flex: 1, gap: spacing.xs, align: "start" }, goldPill(valueLab), timeLab),
    bigAward,
    activeBtn,
    activeMark,
  );
  const track = tierTrack(FILL);
  const helpBtn = helpButton(HELP);
  const getAllBtn = primaryButton("elim5", { width: 136 });
  const tipLab = bodyText("flg_66", { visible: false });
  const nextLab = caption(ONE_LINE);
  const nextRewards = rewardStrip({ size: 46, justify: "start", flex: 1 });
  // Takes the free width of the footer once shown, which moves the claim button from the centre to
  // the end of the row.
  const nextGroup = rowPlate(
    { flex: 1, gap: spacing.sm, padding: [spacing.xs, spacing.sm], visible: false },
    nextLab,
    nextRewards,
  );
  // The fixed height keeps the track from changing size when the parts of the footer are shown or
  // hidden.
  const footer = row({ justify: "center", align: "center", height: 56, gap: spacing.md }, nextGroup, getAllBtn, tipLab);
  // The help button follows the track in their group so that it lies on top of it; the track fills
  // that group completely.
  return {
    root: page(bannerImg, offer, group({ flex: 1 }, track, helpBtn), footer),
    parts: {
      bannerImg,
      badge,
      valueLab,
      timeLab,
      activeBtn,
      activeMark,
      bigAward,
      track,
      helpBtn,
      nextGroup,
      nextLab,
      nextRewards,
      getAllBtn,
      tipLab,
    },
  };
});
