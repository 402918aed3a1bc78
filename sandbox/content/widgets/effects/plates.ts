/*
 * Builds the opening plate, a skeleton with a single move in which a landscape grows slowly while
 * two upright lines of verse fade in over it.
 */
import { LoadingConst } from "@/core/host/LoadingConst";
import { backdrop } from "../../art/recipes/backdrop";
import { lettering } from "../../art/recipes/lettering";
import { rig, through } from "../../art/rig";
import { defineContent } from "../../build/defineContent";

const DURATION = 7700;
/**
 * Used for both axes so that the landscape keeps its proportions. It starts at 1, where the
 * picture exactly fills the 540 by 960 bounds, and growing from there uncovers no edge.
 */
const approach = through(DURATION, 1, 1.12);

/** A slow approach to a landscape, on which two lines of verse appear. */
const opening = rig(
  [-270, -480, 540, 960],
  {
    scene: { picture: backdrop("dusk", { width: 540, height: 960 }) },
    firstLine: { picture: lettering("一念问长生", { size: 52, upright: true }), x: 46, y: -190 },
    secondLine: { picture: lettering("仗剑入云山", { size: 52, upright: true }), x: -46, y: -110 },
  },
  {
    s: {
      duration: DURATION,
      tracks: {
        scene: { scaleX: approach, scaleY: approach },
        firstLine: { alpha: through(DURATION, 0, 1, 1, 1, 1) },
        secondLine: { alpha: through(DURATION, 0, 0, 1, 1, 1) },
      },
    },
  },
);

/**
 * The resolution is set after the spread so that it wins over any that `rig` returns.
 */
export default defineContent({
  skeletons: { [`${LoadingConst.BONES_PLATE}opening`]: { ...opening, resolution: 1 } },
});
