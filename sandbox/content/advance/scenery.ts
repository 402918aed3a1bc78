import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent } from "../build/defineContent";

export default defineContent({
  images: pageScenery({
    sea_pet: ["frost", 0.6],
    liqi: ["inferno", 0.75],
    inherited: ["forest", 0.6],
    turn_suit: ["mystic", 0.6],
  }),
});
