import { defineFeature } from "@/core/features/defineFeature";
import { VipManager } from "./VipManager";
import { VipMsgProxy } from "./VipMsgProxy";

declare module "@/core/App" {
  interface AppMembers {
    vip: VipManager;
  }
}

declare module "@/core/events/GEvent" {
  interface GameEvents {
    VIP_REWARD_UP: [];
  }
}

export default defineFeature({
  models: () => ({ vip: VipManager.instance }),
  proxies: [VipMsgProxy],
});
