/*
 * Lays out the level-up banner, with empty groups that the view fills with both grades and the
 * burst.
 */
import { group, image, row, skin } from "@/engine";
import { arrowRight, spacing } from "../theme";

export const LEVEL_UP_WIDTH = 440;

export const levelUpSkin = skin("BaseEffectView", () => {
  // Added after the band but before title and grades, so a burst placed here covers the band and
  // not the text.
  const effectGroup = group({ y: 90, width: LEVEL_UP_WIDTH, height: 0 });
  const lastGroup = row({ alpha: 0.75, scaleX: 0.8, scaleY: 0.8 });
  const curGroup = row();
  const root = group(
    { width: LEVEL_UP_WIDTH, height: 170, horizontalCenter: 0, verticalCenter: -100 },
    image("level_up_json.level_up_band_png", { left: 0, right: 0, top: 36, bottom: 10 }),
    effectGroup,
    image("level_up_json.level_up_title_png", { horizontalCenter: 0, top: 4 }),
    row({ horizontalCenter: 0, top: 88, gap: spacing.lg }, lastGroup, arrowRight(), curGroup),
  );
  return { root, parts: { effectGroup, lastGroup, curGroup } };
});
