/*
 * Registers the masks with the rest of the program. The model, the proxy and the frame are given
 * as data, while `register` adds the entrances, the card system, the growth owner, the red dot
 * checks and the role button. All of them work on the one instance of `FaceMaskManager`.
 */
import { addCardEntrances } from "@/advance/shared/addCardEntrances";
import { addCardSystem } from "@/advance/shared/addCardSystem";
import { addGrowthOwner } from "@/advance/shared/growthOwners";
import { systemDot } from "@/advance/shared/systemDots";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addRoleEntry } from "@/role/frame/roleEntries";
import { FaceMaskManager } from "./FaceMaskManager";
import { FaceMaskMsgProxy } from "./FaceMaskMsgProxy";
import { faceMaskSystem } from "./faceMaskSystem";
import { FaceMaskJump, FaceMaskType } from "./protocol";
import { faceMaskChecks } from "./redPoints";
import type { FaceMaskFrame } from "./views/FaceMaskFrame";

/**
 * Types `App.facemask`; the key must match the one under `models`, which supplies the value.
 */
declare module "@/core/App" {
  interface AppMembers {
    facemask: FaceMaskManager;
  }
}

/**
 * The frame is imported as a type only, so its code loads with the dynamic import when the frame
 * is asked for.
 */
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    FaceMaskFrame: FaceMaskFrame;
  }
}

export default defineFeature({
  models: () => ({ facemask: FaceMaskManager.instance }),
  proxies: [FaceMaskMsgProxy],
  frames: { FaceMaskFrame: () => import("./views/FaceMaskFrame") },
  register() {
    // Kept for the role button below, which opens the masks through the same function.
    const openFaceMask = addCardEntrances(faceMaskSystem, FaceMaskJump);
    addCardSystem(FaceMaskManager.instance);
    // `godForce` can be handed over bare because it is an arrow function that keeps its manager.
    addGrowthOwner(FaceMaskType.grade, { godForce: FaceMaskManager.instance.godForce });
    addRedPointChecks(faceMaskChecks);
    addRoleEntry("faceMaskBtn", {
      switchId: faceMaskSystem.switchId,
      // Wrapped so that no argument of the click reaches `openFaceMask`.
      click: () => openFaceMask(),
      redDot: systemDot(FaceMaskManager.instance),
    });
  },
});
