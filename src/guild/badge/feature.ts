/*
 * Registers the badge popup by name, with a dynamic import that loads its view on demand.
 */
import { defineFeature } from "@/core/features/defineFeature";
import type { FamilyBadgeView } from "./views/FamilyBadgeView";

declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    FamilyBadgeView: FamilyBadgeView;
  }
}

export default defineFeature({
  popups: { FamilyBadgeView: () => import("./views/FamilyBadgeView") },
});
