import { defineFeature } from "@/core/features/defineFeature";
import { SeenDots } from "./SeenDots";
import { SeenDotsMsgProxy } from "./SeenDotsMsgProxy";

declare module "@/core/App" {
  interface AppMembers {
    seenDots: SeenDots;
  }
}

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The server has told what the player has seen today, which is nothing after midnight. */
    SEEN_DOTS: [];
  }
}

export default defineFeature({
  models: () => ({ seenDots: SeenDots.instance }),
  proxies: [SeenDotsMsgProxy],
});
