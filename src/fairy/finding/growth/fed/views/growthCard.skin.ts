/*
 * Builds the look of a fixed-size card: a picture with an optional frame at the back, and name,
 * grade, lock, highlight and red dot drawn over them. The caller gives the skin's name and gets
 * back the parts to fill, plus a selected state that does nothing but show the highlight.
 */
import { alter, FILL, group, image, skin } from "@/engine";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { cornerLock, ONE_LINE, outlinedText, redDot, slotHighlight, textSizes } from "@/widgets/theme";

const [WIDTH, HEIGHT] = [104, 132];

/** A dragon or a body to choose. */
export const growthCardSkin = (name: string) =>
  skin(name, () => {
    const cardImg = image({ width: WIDTH, height: HEIGHT });
    const frameImg = image({ ...FILL, visible: false });
    // Picture and frame share one group without touch for its children, so a caller can handle the
    // two together while labels, lock and dot stay outside it.
    const infoGroup = group({ ...FILL, touchChildren: false }, cardImg, frameImg);
    const nameLab = qualityLabel({ ...ONE_LINE, left: 4, right: 4, bottom: 8, size: textSizes.caption });
    const gradeLab = outlinedText({ ...ONE_LINE, horizontalCenter: 0, top: 8 });
    const lockImg = cornerLock({ right: 8, bottom: 30 });
    const dot = redDot({ right: 0, top: 0 });
    const highlight = slotHighlight({ ...FILL, visible: false });
    return {
      root: group(
        { width: WIDTH, height: HEIGHT, touchThrough: false },
        infoGroup,
        nameLab,
        gradeLab,
        lockImg,
        highlight,
        dot,
      ),
      parts: { cardImg, frameImg, infoGroup, nameLab, gradeLab, lockImg, dot },
      states: { selected: [alter(highlight, { visible: true })] },
    };
  });
