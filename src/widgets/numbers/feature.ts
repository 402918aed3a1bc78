/*
 * Puts the shared `BitmapNumberManager` on `App` as `bitmapNum`, with the type declaration to
 * match, and names the two classes to be pooled.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { BitmapNumberManager } from "./BitmapNumberManager";
import { NumberView } from "./NumberView";
import { NumViewCritAction } from "./NumViewCritAction";

declare module "@/core/App" {
  interface AppMembers {
    bitmapNum: BitmapNumberManager;
  }
}

export default defineFeature({
  models: () => ({ bitmapNum: BitmapNumberManager.instance }),
  pools: [NumberView, NumViewCritAction],
});
