/*
 * Wires up two separate notices. The login tip has a model, a proxy and a popup, while the chat
 * banner needs only a listener on CHAT_NOTICE. The banner's view is imported at once, the login
 * tip's only when it is to be shown.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addOpenHelpers } from "@/core/switches/SwitchHelps";
import { ChatNoticeView } from "./ChatNoticeView";
import { LoginTipManager } from "./LoginTipManager";
import { LoginTipMsgProxy } from "./LoginTipMsgProxy";
import type { LoginTipPop } from "./views/LoginTipPop";

declare module "@/core/App" {
  interface AppMembers {
    logTip: LoginTipManager;
  }
}

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /**
     * It carries nothing; the notice itself is in App.logTip.dalaoLogTip.
     */
    LOGIN_NOTICE: [];
  }
}

declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openLoginTip(): void;
  }
}

declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    LoginTipPop: LoginTipPop;
  }
}

export default defineFeature({
  models: () => ({ logTip: LoginTipManager.instance }),
  proxies: [LoginTipMsgProxy],
  popups: { LoginTipPop: () => import("./views/LoginTipPop") },
  register() {
    // LoginTipManager calls this through SwitchHelps, so it needs to know neither the popup nor
    // App.ui.
    addOpenHelpers({ openLoginTip: () => void App.ui.showPopup("LoginTipPop") });
  },
  start() {
    DispatcherManager.addListener(GEvent.CHAT_NOTICE, ChatNoticeView.show);
  },
});
