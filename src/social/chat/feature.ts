import { defineFeature } from "@/core/features/defineFeature";
import { ChatManager } from "./ChatManager";
import { ChatMsgProxy } from "./ChatMsgProxy";

declare module "@/core/App" {
  interface AppMembers {
    chat: ChatManager;
  }
}

export default defineFeature({
  models: () => ({ chat: ChatManager.instance }),
  proxies: [ChatMsgProxy],
});
