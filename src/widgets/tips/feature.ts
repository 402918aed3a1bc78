/*
 * Registers three popups, each with a dynamic import that loads its module on demand. The imports
 * above are type-only, so typing the `Popups` keys loads nothing early.
 */
import { defineFeature } from "@/core/features/defineFeature";
import type { HelpDescFrame } from "./HelpDescFrame";
import type { BasePreivewPop, PreviewFrame } from "./PreviewFrame";

declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    HelpDescFrame: HelpDescFrame;
    PreviewFrame: PreviewFrame;
    BasePreivewPop: BasePreivewPop;
  }
}

export default defineFeature({
  popups: {
    HelpDescFrame: () => import("./HelpDescFrame"),
    PreviewFrame: () => import("./PreviewFrame"),
    BasePreivewPop: () => import("./PreviewFrame"),
  },
});
