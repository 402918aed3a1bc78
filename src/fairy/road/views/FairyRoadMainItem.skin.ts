/*
 * Lays out the banner row of one mode: its picture above a glass foot with a note, and below that
 * a line with rank and rewards on the left and the clock on the right. Texts and pictures start
 * empty, and the view fills them through the parts.
 */
import { column, group, RowLayout, row, skin, spacer } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { caption, glassPanel, ONE_LINE, outlinedText, redDot, spacing, valueText } from "@/widgets/theme";
import { MODE_BANNER } from "../roadArt";

export const fairyRoadMainItemSkin = skin("FairyRoadMainItem", () => {
  const sceneImg = iconView({ ...MODE_BANNER });
  const noteTxt = outlinedText({ wordWrap: false });
  const rankTxt = caption(ONE_LINE);
  const captionTxt = caption(ONE_LINE);
  const clockTxt = valueText(ONE_LINE);
  // Hidden until there are rewards, since the view adds its children later.
  const rewardGroup = group({ visible: false }).set({ layout: new RowLayout({ gap: spacing.sm }) });
  const redPointImg = redDot({ right: 4, top: 4 });
  const foot = glassPanel(
    { gap: spacing.xs },
    noteTxt,
    row({ gap: spacing.sm }, rankTxt, rewardGroup, spacer(), captionTxt, clockTxt),
  );
  return {
    root: group({ width: MODE_BANNER.width, touchThrough: false }, column(sceneImg, foot), redPointImg),
    parts: { noteTxt, rankTxt, captionTxt, clockTxt, rewardGroup, sceneImg, redPointImg },
  };
});
