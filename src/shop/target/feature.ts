/*
 * Makes the target packs reachable by name from other features: a window, two red point checks and
 * a helper that opens the window on a line. ModelTargetBtn uses that helper and so needs no import
 * of the window.
 */
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers } from "@/core/switches/SwitchHelps";
import { checkIndulRedPoint, checkModelTargetRed } from "./targetPacks";
import type { ModelTargetFrame } from "./views/ModelTargetFrame";

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    checkIndulRedPoint(mastype: number, sontype: number): boolean;
    /**
     * Takes only a line, as the master type is fixed to that of the target packs.
     */
    checkModelTargetRed(line: number): boolean;
  }
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openModelTarget(line: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    ModelTargetFrame: ModelTargetFrame;
  }
}

export default defineFeature({
  frames: { ModelTargetFrame: () => import("./views/ModelTargetFrame") },
  register() {
    addRedPointChecks({ checkIndulRedPoint, checkModelTargetRed });
    // The line is what ModelTargetFrame builds its tab from, so opening the window without one
    // would leave it no packs to name.
    addOpenHelpers({ openModelTarget: (line) => void App.ui.open("ModelTargetFrame", line) });
  },
});
