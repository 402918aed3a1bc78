/*
 * Builds the look of one square cell in the slot bar and names the parts that its renderer fills
 * in. The highlight is no part, because the `selected` state alone turns it on.
 */
import { alter, CENTER, FILL, group, image, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { colors, lock, ONE_LINE, outlinedText, qualityFrame, redDot, slotHighlight } from "@/widgets/theme";

export const FIGHT_CELL = 76;

export const fightItemSkin = skin("BaseSkgmFightItem", () => {
  const backImg = qualityFrame(undefined, FILL);
  const iconImg = iconView({ ...CENTER, width: 62, height: 62 });
  const typeImg = image({ left: -3, top: -3, width: 28, height: 28 });
  const garyImg = lock({ ...CENTER, visible: false });
  const condTxt = outlinedText({ ...ONE_LINE, left: 3, right: 3, bottom: 2, textColor: colors.textGold });
  const redPointImg = redDot();
  const highlight = slotHighlight({ ...FILL, visible: false });
  // Later children lie over earlier ones: the lock covers the icon, and the dot stays on top even
  // of the highlight.
  return {
    root: group(
      { width: FIGHT_CELL, height: FIGHT_CELL, touchThrough: false },
      backImg,
      iconImg,
      garyImg,
      typeImg,
      condTxt,
      highlight,
      redPointImg,
    ),
    parts: { backImg, iconImg, typeImg, garyImg, condTxt, redPointImg },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});
