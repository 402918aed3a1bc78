/*
 * Registers the god force popups with their loaders and adds their types to the popup names. The
 * type imports vanish at compile time, so a view's module is loaded by its loader, not along with
 * this one.
 */
import { defineFeature } from "@/core/features/defineFeature";
import type { GodForceAttrPopUI } from "./views/GodForceAttrPopUI";
import type { GodForceDetialPop } from "./views/GodForceDetialPop";
import type { GodForceTips } from "./views/GodForceTips";

declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    GodForceAttrPopUI: GodForceAttrPopUI;
    GodForceDetialPop: GodForceDetialPop;
    GodForceTips: GodForceTips;
  }
}

export default defineFeature({
  popups: {
    GodForceAttrPopUI: () => import("./views/GodForceAttrPopUI"),
    GodForceDetialPop: () => import("./views/GodForceDetialPop"),
    GodForceTips: () => import("./views/GodForceTips"),
  },
});
