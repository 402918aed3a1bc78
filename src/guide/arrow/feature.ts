/*
 * Creates the guide arrow as `App.novice`. On start it fills the core's arrow slot with it, and
 * then begins to watch for guides that the player has left alone.
 */
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { guideArrowSlot } from "@/core/guide/guideSlots";
import { NoviceArrowView } from "./NoviceArrowView";
import { watchAbandonedGuides } from "./watchAbandonedGuides";

declare module "@/core/App" {
  interface AppMembers {
    novice: NoviceArrowView;
  }
}

export default defineFeature({
  models: () => ({ novice: new NoviceArrowView() }),
  start() {
    guideArrowSlot.fill(App.novice);
    watchAbandonedGuides();
  },
});
