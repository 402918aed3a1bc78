/*
 * Fills places of the fetters hub and puts the hub's entrance into the role frame. Card systems
 * hand over their manager, from which the hub makes a tab, while the gather and soul guide pages
 * come as functions that return a finished description. The places TurnSuit, Companions and Child
 * are not filled here.
 */
import { BladeManager } from "@/advance/blade/BladeManager";
import { EnlivenerManager } from "@/advance/enlivener/EnlivenerManager";
import { RideManager } from "@/advance/ride/RideManager";
import { TailsmanManager } from "@/advance/talisman/TailsmanManager";
import { turnSuitChecks } from "@/advance/turnSuit/redPoints";
import { SuitManager } from "@/advance/turnSuit/SuitManager";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { addRoleEntry } from "@/role/frame/roleEntries";
import { gatherTab } from "@/role/gather/gatherTab";
import { SoulManager } from "@/role/soul/SoulManager";
import { lazyPage } from "@/widgets/kit/Tab";
import { addFetterTab, FetterPlace } from "./fetterPlaces";
import type { FettersFrame } from "./views/FettersFrame";

declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    FettersFrame: FettersFrame;
  }
}

/**
 * Passed on uncalled, so the soul manager is not asked for until the hub builds its tabs or its
 * dot. The page is loaded lazily in the same way.
 */
function soulGuideTab() {
  const { system, events } = SoulManager.instance.guide;
  return {
    label: system.texts.name,
    switchId: system.switchId,
    page: lazyPage("SoulGuideFetterView", () => import("@/role/soul/views/guide/SoulGuideFetterView")),
    redDot: { check: () => RedPointUtils.checkAllSoulGuideFetterPoint(), events },
  };
}

export default defineFeature({
  frames: { FettersFrame: () => import("./views/FettersFrame") },
  register() {
    // `gatherTab` is a description already, but an entry that is not a function is taken for a
    // card manager, hence the wrapping. The order of these calls does not matter to the tabs'
    // `order`, which `FettersFrame` takes from the number of the place.
    addFetterTab(FetterPlace.Gather, () => gatherTab);
    addFetterTab(FetterPlace.Ride, RideManager.instance);
    addFetterTab(FetterPlace.Blade, BladeManager.instance);
    addFetterTab(FetterPlace.Talisman, TailsmanManager.instance);
    addFetterTab(FetterPlace.SoulGuide, soulGuideTab);
    addFetterTab(FetterPlace.Enlivener, EnlivenerManager.instance);
    // The first bonds are those of the mounts.
    addRoleEntry("turnSuitBtn", {
      switchId: RideManager.instance.system.switchId,
      // `void` drops the result of `open`, so the handler returns nothing.
      click: () => void App.ui.open("FettersFrame"),
      // The other bonds have their dots in their own systems, each behind a button that calls for it.
      redDot: { check: turnSuitChecks.getTurnSuitEnterRed, events: SuitManager.instance.events },
    });
  },
});
