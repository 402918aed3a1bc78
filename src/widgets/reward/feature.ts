import { defineFeature } from "@/core/features/defineFeature";
import type { RewardBoxFrame, RewardMotBoxFrame } from "./RewardBoxFrame";

declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    RewardBoxFrame: RewardBoxFrame;
    RewardMotBoxFrame: RewardMotBoxFrame;
  }
}

export default defineFeature({
  popups: { RewardBoxFrame: () => import("./RewardBoxFrame"), RewardMotBoxFrame: () => import("./RewardBoxFrame") },
});
