/*
 * Connects the login part to the rest of the program. The two module declarations extend types
 * alone; the values behind them come from `models` and `register`, so a member added to one half
 * needs its counterpart in the other. The share object becomes an app member, while the message
 * lookup and the open helper are handed over on registration.
 */
import { loginMessageSlot } from "@/core/common/CommonMsgProxy";
import { defineFeature } from "@/core/features/defineFeature";
import { addOpenHelpers } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { LoginManager } from "./LoginManager";
import { QQMiniShare } from "./share/QQMiniShare";

declare module "@/core/App" {
  interface AppMembers {
    qqShare: QQMiniShare;
  }
}

declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** Asks, and then leaves the game for the server screen. */
    openChangeServer(): void;
  }
}

function openChangeServer(): void {
  Alert.show(Language.getString("change_server_ask"), { confirm: () => LoginManager.instance.changeServer() });
}

export default defineFeature({
  models: () => ({ qqShare: QQMiniShare.instance }),
  register() {
    loginMessageSlot.fill(LoginManager.instance.getMsgPrompt);
    addOpenHelpers({ openChangeServer });
  },
});
