import type { FeatureDefinition } from "@/core/features/defineFeature";
import type { PopupId } from "@/core/ui/screens/screenTypes";
import { inStartOrder } from "./inStartOrder";

/** The features that every player waits for before the first fight. One that is not named here starts after it. */
export const firstWave = inStartOrder(
  import.meta.glob<FeatureDefinition>(
    [
      "../{core,widgets,login,world,battle}/**/feature.ts",
      // A game master's tools.
      "!../battle/debug/feature.ts",
      // What frames the map, and the screen that the player's portrait leads to.
      "../mainui/{feature,settings/feature}.ts",
      // A newcomer's first fight is the opening scene.
      "../guide/{opening,story}/feature.ts",
      // The companions walk in with the hero.
      "../shikigami/{model,map,skills}/feature.ts",
      // The map's pushes are kept in the campaign's model.
      "../pve/campaign/feature.ts",
      // The host's play-time rules hold from the first second.
      "../platform/{bridge,indulge}/feature.ts",
    ],
    { eager: true, import: "default" },
  ),
);

/** Their code is fetched without waiting for the second wave, so they too must do without it. */
export const FIRST_WAVE_POPUPS: readonly string[] = ["IndulgeLeaveView", "NewbieCallFrame"] satisfies PopupId[];
