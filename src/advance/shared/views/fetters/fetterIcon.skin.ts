/*
 * Builds the look of a fixed-size icon: a square slot stacks the quality frame, picture, looping
 * effect, highlight and red dot, and a strip below holds a caption and stars in the same place.
 * Whoever uses the skin fills the parts, but the highlight is not among them and turns on through
 * the `selected` state.
 */
import { alter, CENTER, column, FILL, group, skin } from "@/engine";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { iconView } from "@/widgets/items/BaseIconView";
import { litStars } from "@/widgets/numbers/GeneralStarView";
import { ONE_LINE, outlinedText, qualityFrame, redDot, slotHighlight } from "@/widgets/theme";

export const FETTER_ICON = { width: 96, height: 108 } as const;
const STAR_SCALE = 0.5;

/** A framed picture over a line of text or of stars, for a fetter and for a member of one. */
export const fetterIconSkin = skin("BaseFetterItem", () => {
  const frame = qualityFrame(undefined, FILL);
  const picture = iconView({ ...CENTER, width: 64, height: 64 });
  const highlight = slotHighlight({ left: -4, right: -4, top: -4, bottom: -4, visible: false });
  const frameEffect = loopingEffect(CENTER);
  const redPointImg = redDot();
  const nameLab = outlinedText({ ...ONE_LINE, left: 0, right: 0, verticalCenter: 0 });
  const starView = litStars(STAR_SCALE, CENTER);
  // The heights add up to the icon's 108: 6 of padding, this 78, a gap of 2 and the 22 of the
  // strip below.
  const slot = group({ width: 78, height: 78 }, frame, picture, frameEffect, highlight, redPointImg);
  return {
    root: column(
      { ...FETTER_ICON, padding: { top: 6 }, gap: 2, touchThrough: false },
      slot,
      group({ width: FETTER_ICON.width, height: 22 }, nameLab, starView),
    ),
    parts: { frame, picture, frameEffect, redPointImg, nameLab, starView },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});
