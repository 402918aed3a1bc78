import { defineFeature } from "@/core/features/defineFeature";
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
});
