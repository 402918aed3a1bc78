/*
 * Lays out a reward chest with its light, label and corner icon. With neither state set it shows
 * the closed box and no light; each state lists only what differs from that.
 */
import { alter, CENTER, group, image, type PartsOf, skin } from "@/engine";
import { glow, ONE_LINE, outlinedText, textSizes } from "../theme";
import { widgetArt } from "../widgetArt";

const SIDE = 60;

export const awardBoxSkin = skin("AwardBoxView", () => {
  const light = glow({ ...CENTER, width: 110, height: 110, visible: false });
  // Half of 60 puts the pivot at 30, the middle of the box, so turning or scaling it leaves its
  // centre in place.
  const pivot = { anchorOffsetX: SIDE / 2, anchorOffsetY: SIDE / 2 };
  const boxImg = image(widgetArt("box_closed"), { ...CENTER, ...pivot, width: SIDE, height: SIDE });
  const labelDisplay = outlinedText({ ...ONE_LINE, left: 0, right: 0, bottom: -2, size: textSizes.tiny });
  const iconDisplay = image({ right: 0, top: 2 });
  return {
    root: group({ width: 68, height: 64 }, light, boxImg, labelDisplay, iconDisplay),
    parts: { boxImg, labelDisplay, iconDisplay },
    states: {
      claimable: [alter(light, { visible: true })],
      claimed: [alter(boxImg, { source: widgetArt("box_open"), alpha: 0.7 })],
    },
  };
});

export type AwardBoxParts = PartsOf<typeof awardBoxSkin>;
