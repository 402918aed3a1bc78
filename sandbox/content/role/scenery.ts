/*
 * Makes the backdrops of the role pages from one table, where each image name gets a mood, a
 * number and, for some, a place to set it in.
 */
import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent } from "../build/defineContent";

export default defineContent({
  images: pageScenery({
    rune: ["forest", 0.8, "grotto"],
    soul: ["mystic", 0.8, "grotto"],
    ranks: ["mystic", 0.6, "hall"],
    flowers: ["dusk", 0.55, "pond"],
    gather: ["frost", 0.7, "bridge"],
    suit_1: ["mystic", 0.75, "terrace"],
    suit_2: ["frost", 0.8],
    suit_3: ["forest", 0.8],
    suit_god: ["dusk", 0.8, "hall"],
    suit_qisha: ["inferno", 0.8],
    suit_pojun: ["night", 0.6],
  }),
});
