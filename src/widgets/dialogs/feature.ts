/*
 * Connects the dialogs to the app: the tip as a model, the alerts as pop-ups, and the loading
 * indicator and link watchers at the start. The upgrade and jump alerts are imported as types
 * here, and their code comes on demand.
 */
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { BaseAlert } from "./BaseAlert";
import type { BaseUpgradeAlert } from "./BaseUpgradeAlert";
import type { JumpAlert } from "./JumpAlert";
import { Loading } from "./Loading";
import { watchAnswers, watchLink } from "./linkNotice";
import { MessageTipManager } from "./MessageTipManager";

declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    BaseAlert: BaseAlert;
    BaseUpgradeAlert: BaseUpgradeAlert;
    JumpAlert: JumpAlert;
  }
}

export default defineFeature({
  models: () => ({ msgtip: MessageTipManager.instance }),
  popups: {
    // Not loaded on demand: it has to show when the network is gone.
    BaseAlert: { BaseAlert },
    BaseUpgradeAlert: () => import("./BaseUpgradeAlert"),
    JumpAlert: () => import("./JumpAlert"),
  },
  // The watchers add listeners each time they are called, so this is meant to run once.
  start() {
    App.ui.setLoading(Loading.instance);
    watchLink();
    watchAnswers();
  },
});
