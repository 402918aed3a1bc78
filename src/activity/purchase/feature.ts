/*
 * Registers the two buying popups and adds the page for super discount activities. Both popups
 * come from one module. The views load through dynamic imports when first needed, so this module
 * imports just their types, which the Popups declaration ties to their names.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { lazyPage } from "@/widgets/kit/Tab";
import { addActivityPages } from "../frame/activityPages";
import { ActivityType } from "../model/ActivityType";
import type { DiscountBuyFrame, FunnyExchangeBuyFrame } from "./views/TierBuyFrame";

declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    DiscountBuyFrame: DiscountBuyFrame;
    FunnyExchangeBuyFrame: FunnyExchangeBuyFrame;
  }
}

export default defineFeature({
  popups: {
    DiscountBuyFrame: () => import("./views/TierBuyFrame"),
    FunnyExchangeBuyFrame: () => import("./views/TierBuyFrame"),
  },
  register() {
    addActivityPages({
      [ActivityType.SuperDiscount]: {
        page: lazyPage("SuperDisCountView", () => import("./views/SuperDisCountView")),
      },
    });
  },
});
