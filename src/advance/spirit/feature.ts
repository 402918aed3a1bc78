/*
 * Adds the spirit knights and the lake to `App`, with the proxy that feeds them from the server
 * and the two events it raises.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { SpiritLake } from "./SpiritLake";
import { SpiritLakeMsgProxy } from "./SpiritLakeMsgProxy";
import { SpiritManager } from "./SpiritManager";

declare module "@/core/App" {
  interface AppMembers {
    spirit: SpiritManager;
    spiritlake: SpiritLake;
  }
}

declare module "@/core/events/GEvent" {
  interface GameEvents {
    SPIRITLAKE_UPDATE: [];
    SPIRITLAKE_SKILL_UPDATE: [];
  }
}

export default defineFeature({
  // The knights come from the shared instance, while the lake is made here.
  models: () => ({ spirit: SpiritManager.instance, spiritlake: new SpiritLake() }),
  proxies: [SpiritLakeMsgProxy],
});
