/*
 * Puts the two buying windows on the list of pop-ups, each behind a dynamic import; the imports
 * above are types alone.
 */
import { defineFeature } from "@/core/features/defineFeature";
import type { BuyNumberFrame } from "./BuyNumberFrame";
import type { GoodsSourcePop } from "./GoodsSourcePop";

declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    BuyNumberFrame: BuyNumberFrame;
    GoodsSourcePop: GoodsSourcePop;
  }
}

export default defineFeature({
  popups: { BuyNumberFrame: () => import("./BuyNumberFrame"), GoodsSourcePop: () => import("./GoodsSourcePop") },
});
