/*
 * Lays out one banner: a scene picture across it, an emblem with room for an effect at the left,
 * and two lines of words to the right. The tree goes out under `root` and the nodes to be filled
 * in under `parts`; no data is read here.
 */
import { CENTER, column, FILL, group, row, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { lock, outlinedText, redDot, spacing, star, textSizes, title } from "@/widgets/theme";
import { BANNER } from "../trumpArt";

const EMBLEM = 120;

export const trumpEntrySkin = skin("TrumpEntryView", () => {
  const sceneImg = iconView(BANNER);
  const emblemImg = iconView({ ...CENTER, width: EMBLEM, height: EMBLEM });
  // It has no size of its own, so an effect added to it hangs on the emblem's centre.
  const effectGroup = group({ ...CENTER, width: 0, height: 0 });
  const nameLab = title({ wordWrap: false });
  const descLab = outlinedText({ size: textSizes.body, wordWrap: false });
  const starLab = outlinedText({ size: textSizes.large, wordWrap: false });
  const starGroup = row({ gap: spacing.xs }, star(), starLab);
  const lockImg = lock();
  const redPointImg = redDot({ right: 6, top: 6 });
  // The art is grouped apart from the words and the red dot, so that a filter on it leaves those
  // as they are.
  const artGroup = group(FILL, sceneImg, group({ left: 20, top: 0, bottom: 0, width: 160 }, emblemImg, effectGroup));
  const words = column(
    { left: 200, right: 24, verticalCenter: 0, gap: spacing.md },
    row({ justify: "between" }, nameLab, starGroup, lockImg),
    descLab,
  );
  return {
    root: group({ ...BANNER, touchThrough: false }, artGroup, words, redPointImg),
    parts: { artGroup, sceneImg, emblemImg, effectGroup, nameLab, descLab, starGroup, starLab, lockImg, redPointImg },
  };
});
