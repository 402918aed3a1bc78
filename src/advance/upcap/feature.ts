/*
 * Adds the guide to more power to the game: its popup, the advice for battle results, a button in
 * the main UI and a go-to link. The button and the link share one opener, and the popup's code is
 * loaded through a dynamic import.
 */
import { adviceSlot } from "@/battle/results/resultSlots";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { bindSlot } from "@/mainui/bindSlot";
import { growthAdvice } from "./growthAdvice";
import { UPCAP_JUMP } from "./protocol";
import type { UpCapPop } from "./views/UpCapPop";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** A group of the power-raising guide has been opened or closed. */
    UPDATE_LIST: [];
    /**
     * Dispatched by a row once its button has led away; the popup disposes of itself on it.
     */
    CLOSE_UPCAPPOP: [];
  }
}

declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    UpCapPop: UpCapPop;
  }
}

export default defineFeature({
  popups: { UpCapPop: () => import("./views/UpCapPop") },
  register() {
    adviceSlot.fill(growthAdvice);
    const open = () => void App.ui.showPopup("UpCapPop");
    bindSlot("upCapBtn", { click: open });
    addJump(UPCAP_JUMP, open);
  },
});
