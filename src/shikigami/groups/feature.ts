/*
 * Plugs the groups of companions into the shared systems when the feature registers: growth
 * owners, red-point checks, the tabs of the fetters and the open helpers. The two module
 * declarations add the matching types, so other code can call the checks and the helper by name.
 */
import { addFetterTab, FetterPlace } from "@/advance/fetters/fetterPlaces";
import { addGrowthOwner } from "@/advance/shared/growthOwners";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { lazyPage } from "@/widgets/kit/Tab";
import { ShikigamiSwitch, SkgmType } from "../model/protocol";
import { CompanionGroups } from "./CompanionGroups";
import { groupChecks } from "./redPoints";

type GroupChecks = typeof groupChecks;

/**
 * The interface takes its members from groupChecks itself, so a check added there is typed here
 * too.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends GroupChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** @param slot Whose companions' group to show first. */
    openShikigamiGroup(slot?: number): void;
  }
}

export default defineFeature({
  register() {
    // The tab's dot gets the manager's own event list, so an event added to CompanionGroups
    // reaches the dot as well.
    const { events } = CompanionGroups.instance;
    addGrowthOwner(SkgmType.Card, { fetters: CompanionGroups.instance });
    addRedPointChecks(groupChecks);
    // The page's module is imported dynamically, which keeps it from being loaded along with this
    // registration.
    addFetterTab(FetterPlace.Companions, () => ({
      label: "skgm_groups",
      title: "fetters_title",
      switchId: ShikigamiSwitch.Main,
      page: lazyPage("ShikigamiGroupPop", () => import("./views/ShikigamiGroupPop")),
      redDot: { check: groupChecks.checkShikigamiGroupRed, events },
    }));
    addOpenHelpers({
      openShikigamiGroup(slot) {
        // Does nothing while the switch is closed.
        if (isopen(ShikigamiSwitch.Main)) void App.ui.open("FettersFrame", FetterPlace.Companions, slot);
      },
    });
  },
});
