/*
 * Registers the screen for players without a guild and the tip popup for the item that ends the
 * wait. Both are loaded by dynamic import, and the type declarations tie their names to their
 * classes.
 */
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { UIConst } from "@/core/ui/UIConst";
import { tipRoutes } from "@/widgets/items/TipsManager";
import { COOLDOWN_CURE } from "../model/rules";
import type { FamilyCDItemTipPop } from "./views/FamilyCDItemTipPop";
import type { FamilySelectFrame } from "./views/FamilySelectFrame";

declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    FamilySelectFrame: FamilySelectFrame;
  }
  interface Popups {
    FamilyCDItemTipPop: FamilyCDItemTipPop;
  }
}

export default defineFeature({
  frames: { [UIConst.FAMILY_SELECT]: () => import("./views/FamilySelectFrame") },
  popups: { FamilyCDItemTipPop: () => import("./views/FamilyCDItemTipPop") },
  register() {
    // Only the one item whose tid is COOLDOWN_CURE gets this popup as its tip.
    tipRoutes.register("FamilyCDItemTipPop", { serves: ({ tid }) => tid === COOLDOWN_CURE, priority: 1 });
  },
  // An application may be accepted while another screen is open.
  start: () => App.ui.returnOnlyWhile(() => !App.family.isJoin, new Set([UIConst.FAMILY_SELECT])),
});
