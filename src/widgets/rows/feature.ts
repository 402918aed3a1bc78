/*
 * Registers the popup with a dynamic import, so its module loads on demand, and types its name.
 */
import { defineFeature } from "@/core/features/defineFeature";
import type { TextImgTestPop } from "./TextImgTestPop";

declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    TextImgTestPop: TextImgTestPop;
  }
}

export default defineFeature({ popups: { TextImgTestPop: () => import("./TextImgTestPop") } });
