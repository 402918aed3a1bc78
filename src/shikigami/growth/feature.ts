import { addFormulas } from "@/battle/formulas/ComputeFormula";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { privilegeWatch } from "@/mainui/privilegeWatch";
import { partElementSlot } from "@/role/soul/tips/partElementSlot";
import { skgmFormulas } from "./formulas";
import { addShikigamiOwners } from "./growthOwners";
import { elementLevelOf } from "./rules";
import { ShikigamiManager } from "./ShikigamiManager";

declare module "@/core/App" {
  interface AppMembers {
    shikigami: ShikigamiManager;
  }
}

type SkgmFormulas = typeof skgmFormulas;

declare module "@/battle/formulas/ComputeFormula" {
  interface Formulas extends SkgmFormulas {}
}

export default defineFeature({
  models: () => ({ shikigami: ShikigamiManager.instance }),
  steps: {
    // The records have come with the first fight. From here on their pushes change this model.
    layers() {
      App.companions = Object.assign(App.shikigami, App.companions);
    },
  },
  register() {
    addFormulas(skgmFormulas);
    addShikigamiOwners();
    partElementSlot.fill(elementLevelOf);
    privilegeWatch.add(GEvent.SHIKIGAMI_USE_UPDATE);
  },
  /** A legend's lives come with this wave, after the line-up that stands on the map under the name of the first. */
  start: () => DispatcherManager.dispatch(GEvent.SHIKIGAMI_ATTR),
});
