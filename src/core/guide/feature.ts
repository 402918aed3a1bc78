/*
 * Puts the one guide manager on `App.guide` and lets every feature contribute guide nodes through
 * a `guides` field. Starting the feature then attaches the listeners that begin listed guides and
 * clear the trail.
 */
import { defineFeature, installer } from "../features/defineFeature";
import { GuideManager, type NoviceClass } from "./GuideManager";
import { leadHome } from "./leadHome";
import { watchGuideTriggers } from "./watchGuideTriggers";

declare module "@/core/App" {
  interface AppMembers {
    guide: GuideManager;
  }
}

declare module "@/core/features/defineFeature" {
  interface FeatureDefinition {
    /** Guide nodes by guide id. */
    guides?: Readonly<Record<number, NoviceClass>>;
  }
}

export default defineFeature({
  models: () => ({ guide: GuideManager.instance }),
  installers: [
    installer("register", "guides", (guides) => {
      // Object keys arrive as strings, while `do` looks guides up by number.
      for (const [gid, nodeClass] of Object.entries(guides))
        GuideManager.instance.addNoviceClass(Number(gid), nodeClass);
    }),
  ],
  start() {
    watchGuideTriggers();
    leadHome();
  },
});
