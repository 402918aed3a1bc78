/*
 * Registers the opening: it offers its map while the opening is due, loads the pop-up on demand,
 * and ties the scene and the controller to the newbie scene type.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { openingMapSlot } from "@/core/guide/guideSlots";
import { SceneType } from "@/world/map/rules";
import { MapNewbieObiter } from "./MapNewbieObiter";
import { NewbieScene } from "./NewbieScene";
import { isOpeningDue } from "./openingProgress";
import { OPENING_MAP } from "./script";
import type { NewbieCallFrame } from "./views/NewbieCallFrame";

declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    NewbieCallFrame: NewbieCallFrame;
  }
}

export default defineFeature({
  register() {
    // Worked out on each call, so the answer changes once `leaveOpening` has run.
    openingMapSlot.fill(() => (isOpeningDue() ? OPENING_MAP : undefined));
  },
  popups: { NewbieCallFrame: () => import("./views/NewbieCallFrame") },
  maps: { [SceneType.Newbie]: { scene: NewbieScene, controller: MapNewbieObiter, unreported: true } },
});
