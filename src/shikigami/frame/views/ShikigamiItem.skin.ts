/*
 * Lays out a companion's card in a list and names the parts that its renderer fills. Pieces are
 * pinned to the edges of a fixed cell, so none of them moves when another is hidden. The
 * `selected` state shows the highlight, which is therefore not among the parts.
 */
import { awakeMoons } from "@/advance/shared/views/parts/AwakeMoons";
import { alter, CENTER, FILL, group, image, skin } from "@/engine";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { iconView } from "@/widgets/items/BaseIconView";
import { qualityBadge } from "@/widgets/names/QualityBadge";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { generalStarView } from "@/widgets/numbers/GeneralStarView";
import { ONE_LINE, qualityFrame, redDot, slotHighlight, textSizes, tick } from "@/widgets/theme";

/**
 * The picture of 104 by 136 is centred in this cell, which leaves a rim of 4 at the sides and 7
 * above and below for the quality frame.
 */
const CELL = { width: 112, height: 150 } as const;
const STAR_SCALE = 0.5;

export const shikigamiItemSkin = skin("ShikigamiItem", () => {
  const quaBg = qualityFrame(undefined, FILL);
  const fireEffect = loopingEffect({ horizontalCenter: 0, verticalCenter: 8 });
  const cardIcon = iconView({ ...CENTER, width: 104, height: 136 });
  const nameLab = qualityLabel({ ...ONE_LINE, left: 6, right: 6, bottom: 8, size: textSizes.caption });
  const starView = generalStarView({
    maxStar: 5,
    horizontalCenter: 0,
    bottom: 34,
    scaleX: STAR_SCALE,
    scaleY: STAR_SCALE,
  });
  // In the same place as the stars. The renderer must show one or the other, or they would
  // overlap.
  const moons = awakeMoons({ horizontalCenter: 0, bottom: 34 });
  const quaImg = qualityBadge({ left: 4, top: 4 });
  const typeImg = image({ left: 8, top: 42, width: 26, height: 26 });
  const useImg = tick({ right: 6, top: 8, width: 26, height: 26 });
  const redPointImg = redDot({ right: 0, top: 0 });
  const highlight = slotHighlight({ ...FILL, visible: false });
  // The order of the children is the order of drawing: the fire burns behind the picture, and the
  // name, stars and badges lie over it.
  return {
    root: group(
      { ...CELL, touchThrough: false },
      quaBg,
      fireEffect,
      cardIcon,
      typeImg,
      nameLab,
      starView,
      moons,
      quaImg,
      useImg,
      highlight,
      redPointImg,
    ),
    parts: {
      quaBg,
      fireEffect,
      cardIcon,
      nameLab,
      starView,
      moons,
      quaImg,
      typeImg,
      useImg,
      redPointImg,
    },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});
