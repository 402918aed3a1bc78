import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { BaseAlert } from "./BaseAlert";
import { Loading } from "./Loading";
import { watchLink } from "./linkNotice";
import { MessageTipManager } from "./MessageTipManager";

declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    BaseAlert: BaseAlert;
  }
}

export default defineFeature({
  models: () => ({ msgtip: MessageTipManager.instance }),
  // Not loaded on demand: it has to show when the network is gone.
  popups: { BaseAlert: { BaseAlert } },
  start() {
    App.ui.setLoading(Loading.instance);
    watchLink();
  },
});
