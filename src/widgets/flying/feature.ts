/*
 * Registers the activation pop-up, loaded on demand, and starts the rare-drop banner's listening
 * in the `bars` step.
 */
import { defineFeature } from "@/core/features/defineFeature";
import type { ActivedTipPop } from "./ActivedTipPop";
import { YouKaiDropEff } from "./YouKaiDropEff";

declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    ActivedTipPop: ActivedTipPop;
  }
}

export default defineFeature({
  popups: { ActivedTipPop: () => import("./ActivedTipPop") },
  steps: {
    bars() {
      YouKaiDropEff.instance.listen();
    },
  },
});
