import { loginMessageSlot } from "@/core/common/CommonMsgProxy";
import { defineFeature } from "@/core/features/defineFeature";
import { LoginManager } from "./LoginManager";
import { QQMiniShare } from "./share/QQMiniShare";

declare module "@/core/App" {
  interface AppMembers {
    qqShare: QQMiniShare;
  }
}

export default defineFeature({
  models: () => ({ qqShare: QQMiniShare.instance }),
  register: () => loginMessageSlot.fill(LoginManager.instance.getMsgPrompt),
});
