import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { spouseSlot } from "@/social/friends/order";
import { CpManager } from "./CpManager";
import { CpMsgProxy } from "./CpMsgProxy";

declare module "@/core/App" {
  interface AppMembers {
    cp: CpManager;
  }
}

export default defineFeature({
  models: () => ({ cp: CpManager.instance }),
  proxies: [CpMsgProxy],
  register() {
    spouseSlot.fill(() => {
      const { isMarried, partner: uid, partnerName: name } = App.cp.cpInfo;
      return isMarried ? { uid, name } : undefined;
    });
  },
});
