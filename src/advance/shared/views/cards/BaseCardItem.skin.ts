/*
 * Builds the cell in which a card appears in a list, and hands the parts that vary to
 * BaseCardItem, which fills them for the card at hand. The selection highlight is not among those
 * parts, as the skin's selected state switches it.
 */
import type { UpgradeTemp } from "@/core/config/rows";
import { qualityColor } from "@/core/goods/qualities";
import { alter, CENTER, FILL, group, image, type PartsOf, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { generalStarView } from "@/widgets/numbers/GeneralStarView";
import { colors, ONE_LINE, outlinedText, redDot, slotHighlight, textSizes, tick } from "@/widgets/theme";
import { CARD_FRAME } from "../../advanceArt";
import { awakeMoons } from "../parts/AwakeMoons";

/**
 * The card page takes the height of its scroller from here, so a change of height reaches both.
 */
export const CARD_CELL = { width: 112, height: 144 } as const;
const STAR_SCALE = 0.55;

export const cardItemSkin = skin("BaseCardItem", () => {
  const cardIcon = iconView({ ...CENTER, width: CARD_FRAME.width, height: CARD_FRAME.height });
  const frameImg = image({ ...CENTER, ...CARD_FRAME });
  const nameLab = qualityLabel({ ...ONE_LINE, left: 10, right: 10, bottom: 12, size: textSizes.caption });
  // Stars, moons and the condition text share almost the same strip above the name. The renderer
  // keeps text and stars apart: the text shows at 0 stars, and the star row is hidden at 0 stars
  // or once the card has an awakening star.
  const starView = generalStarView({
    maxStar: 5,
    horizontalCenter: 0,
    bottom: 33,
    scaleX: STAR_SCALE,
    scaleY: STAR_SCALE,
  });
  const moons = awakeMoons({ horizontalCenter: 0, bottom: 33 });
  const conditionLab = outlinedText({
    ...ONE_LINE,
    left: 10,
    right: 10,
    bottom: 34,
    size: textSizes.tiny,
    textColor: colors.textGold,
  });
  const wearImg = tick({ left: 10, top: 10, width: 26, height: 26 });
  const highlight = slotHighlight({ ...FILL, visible: false });
  const redPointImg = redDot({ right: 2, top: 1 });
  return {
    root: group(
      { ...CARD_CELL, touchThrough: false },
      cardIcon,
      frameImg,
      nameLab,
      starView,
      moons,
      conditionLab,
      wearImg,
      highlight,
      redPointImg,
    ),
    parts: { cardIcon, frameImg, nameLab, starView, moons, conditionLab, wearImg, redPointImg },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

type CardItemParts = PartsOf<typeof cardItemSkin>;

/** Writes a card's name, and colours it and the frame by its quality. */
export function nameCard(
  { nameLab, frameImg }: Pick<CardItemParts, "nameLab" | "frameImg">,
  { name = "", qua = 0 }: Pick<UpgradeTemp, "name" | "qua">,
): void {
  // A row without a name or quality falls back to empty text and quality 0.
  nameLab.set({ text: name, quality: qua });
  frameImg.tint = qualityColor(qua);
}
