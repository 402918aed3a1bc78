/*
 * Registers the page of the tiered charge and the popup it opens, each behind a function that
 * imports its module only when called.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { lazyPage } from "@/widgets/kit/Tab";
import { addActivityPages } from "../frame/activityPages";
import { ActivityType } from "../model/ActivityType";
import type { V9ReChargePop } from "./views/V9ReChargePop";

/**
 * Adds the popup's name to the shared interface; the import above is type-only, so it does not
 * load the popup's module.
 */
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    V9ReChargePop: V9ReChargePop;
  }
}

export default defineFeature({
  popups: { V9ReChargePop: () => import("./views/V9ReChargePop") },
  register() {
    addActivityPages({
      [ActivityType.TieredCharge]: { page: lazyPage("V9ReChargeView", () => import("./views/V9ReChargeView")) },
    });
  },
});
