import { sceneryName } from "@/widgets/frame/sceneryName";
import { frameMetrics } from "@/widgets/theme/tokens";
import { atResolution } from "../art/picture";
import { backdrop, type Mood } from "../art/recipes/backdrop";
import { defineContent } from "../build/defineContent";

const HEIGHT = frameMetrics.height - frameMetrics.headerHeight - frameMetrics.tabRowHeight;
/** Mist and far peaks lose nothing by it, and the picture decodes in a moment. */
const RESOLUTION = 0.75;

/** Dark moods only: a bright one turns grey when it is dimmed enough for texts to lie on it. */
const PAGES: Record<string, [mood: Mood, dim: number]> = {
  rune: ["forest", 0.8],
  soul: ["mystic", 0.8],
  ranks: ["mystic", 0.6],
  flowers: ["dusk", 0.55],
  gather: ["frost", 0.7],
  suit_1: ["mystic", 0.75],
  suit_2: ["frost", 0.8],
  suit_3: ["forest", 0.8],
  suit_god: ["dusk", 0.8],
  suit_qisha: ["inferno", 0.8],
  suit_pojun: ["night", 0.6],
};

const images = Object.entries(PAGES).map(([page, [mood, dim]]) => {
  const landscape = backdrop(mood, { height: HEIGHT, pagoda: false, orb: false, seed: page, dim });
  return [sceneryName(page).replace(/_jpg$/, ".jpg"), atResolution(landscape, RESOLUTION)];
});

export default defineContent({ images: Object.fromEntries(images) });
