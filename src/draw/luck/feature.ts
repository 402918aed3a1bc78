/*
 * Registers the luck proxy and red point checks, and adds their types to the shared interfaces.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { LuckMsgProxy } from "./LuckMsgProxy";
import type { LuckNews } from "./protocol";
import { luckChecks } from "./redPoints";

/**
 * An interface cannot extend a typeof expression directly, so the type needs a name first.
 */
type LuckChecks = typeof luckChecks;

declare module "@/core/events/GEvent" {
  interface GameEvents {
    LSKGM_BARRAGE: [news: LuckNews];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends LuckChecks {}
}

export default defineFeature({
  proxies: [LuckMsgProxy],
  register() {
    addRedPointChecks(luckChecks);
  },
});
