/*
 * Registers the pop-up under its id and types that id; its code is imported when the loader runs.
 */
import { defineFeature } from "@/core/features/defineFeature";
import type { TaskSkipPopUI } from "./TaskSkipPopUI";

declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    TaskSkipPopUI: TaskSkipPopUI;
  }
}

export default defineFeature({ popups: { TaskSkipPopUI: () => import("./TaskSkipPopUI") } });
