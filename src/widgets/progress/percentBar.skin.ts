import { FILL, group, type PartsOf, skin } from "@/engine";
import { type BarTone, themeImage } from "../theme";

/** The track's rim around the fill. */
export const BAR_RIM = 2;

export function percentBarSkin(tone: BarTone) {
  return skin("BaseProgressBar", () => {
    const thumb = themeImage(`fill_${tone}`, { x: BAR_RIM, y: BAR_RIM, includeInLayout: false });
    return { root: group({ width: 240, height: 18 }, themeImage("track", FILL), thumb), parts: { thumb } };
  });
}

export type PercentBarParts = PartsOf<ReturnType<typeof percentBarSkin>>;
