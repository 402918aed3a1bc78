/*
 * Makes the tailor shop reachable: it declares the window, ties the sell type to an event, and
 * puts a button in the top bar behind a switch. The window's code is imported only when its loader
 * is called.
 */
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addBarButton } from "@/mainui/addBarButton";
import { addShop } from "../goods/addShop";
import { TAILOR_SHOP, TAILOR_SWITCH } from "./protocol";
import type { TailorMadeFrame } from "./views/TailorMadeFrame";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /**
     * Must match the name given to `addShop` below; TailorMadeView redraws on it.
     */
    TAILOR_SHOP: [];
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    TailorMadeFrame: TailorMadeFrame;
  }
}

export default defineFeature({
  frames: { TailorMadeFrame: () => import("./views/TailorMadeFrame") },
  register() {
    addShop(TAILOR_SHOP, { event: "TAILOR_SHOP" });
    addBarButton("top", {
      type: "tailorMade",
      switches: [TAILOR_SWITCH],
      click: () => void App.ui.open("TailorMadeFrame"),
    });
  },
});
