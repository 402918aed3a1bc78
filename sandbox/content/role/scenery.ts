import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent } from "../build/defineContent";

export default defineContent({
  images: pageScenery({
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
  }),
});
