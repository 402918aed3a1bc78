/*
 * Gives `pageScenery` the backdrops of the pages, each under its key with a mood, a number and a
 * place.
 */
import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent } from "../build/defineContent";

/**
 * Moods and places recur, even as pairs: `sea_pet` and `fetters_blade` are both a frosty grotto,
 * and only their numbers, 0.6 and 0.55, differ.
 */
export default defineContent({
  images: pageScenery({
    sea_pet: ["frost", 0.6, "grotto"],
    liqi: ["inferno", 0.75, "grotto"],
    inherited: ["forest", 0.6, "library"],
    turn_suit: ["mystic", 0.6, "hall"],
    // Behind the bonds of each system
    fetters_wings: ["frost", 0.55, "terrace"],
    fetters_mount: ["dusk", 0.68, "bridge"],
    fetters_pet: ["forest", 0.55, "pond"],
    fetters_blade: ["frost", 0.55, "grotto"],
    fetters_talisman: ["mystic", 0.55, "hall"],
    fetters_artifact: ["inferno", 0.6, "terrace"],
    fetters_fire: ["inferno", 0.55, "grotto"],
    fetters_enlivener: ["night", 0.6, "library"],
    fetters_child: ["dusk", 0.6, "pond"],
    fetters_companionGroups: ["mystic", 0.55, "terrace"],
    fetters_soulGuide: ["mystic", 0.55, "grotto"],
  }),
});
