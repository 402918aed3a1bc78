import { sceneryName } from "@/widgets/frame/sceneryName";
import { frameMetrics } from "@/widgets/theme/tokens";
import { atResolution, type Picture } from "../picture";
import type { PlaceName } from "../places/places";
import { backdrop, type Mood } from "./backdrop";

const HEIGHT = frameMetrics.height - frameMetrics.headerHeight - frameMetrics.tabRowHeight;
/** Mist and far peaks lose nothing by it, and the picture decodes in a moment. */
const RESOLUTION = 0.75;

/** A landscape's hour, how much it is darkened, and what stands there. */
export type Scenery = readonly [mood: Mood, dim: number, place?: PlaceName];

/**
 * Landscapes behind the pages of frames, as `images` of a content module; a page shows its own by `sceneryName`. Dark
 * moods only: a bright one turns grey when it is dimmed enough for texts to lie on it.
 */
export function pageScenery(pages: Record<string, Scenery>): Record<string, Picture> {
  return Object.fromEntries(
    Object.entries(pages).map(([page, [mood, dim, place]]) => {
      const landscape = backdrop(mood, { height: HEIGHT, pagoda: false, orb: false, seed: page, dim, place });
      return [sceneryName(page).replace(/_jpg$/, ".jpg"), atResolution(landscape, RESOLUTION)];
    }),
  );
}
