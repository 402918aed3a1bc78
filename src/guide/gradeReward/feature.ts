/*
 * Registers the activation reward window as a popup that is loaded on demand, and types its name
 * for the callers.
 */
import { defineFeature } from "@/core/features/defineFeature";
import type { ActivityRewardView } from "./views/ActivityRewardView";

declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    ActivityRewardView: ActivityRewardView;
  }
}

export default defineFeature({ popups: { ActivityRewardView: () => import("./views/ActivityRewardView") } });
