import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import type { PayloadOf } from "@/core/net/messages";
import { CommonManager } from "./CommonManager";
import { CommonMsgProxy } from "./CommonMsgProxy";
import { registerPlainOperateResults } from "./operateResults";
import type { CommonPush } from "./protocol";

declare module "@/core/App" {
  interface AppMembers {
    common: CommonManager;
  }
}

declare module "@/core/events/GEvent" {
  interface GameEvents {
    RENAME_RES_UI: [succeeded: boolean];
    BULLETIN_INFO: [];
    /** The bulletin that has just arrived is to be opened at once. */
    BULLETIN_FORCED: [];
    TRIGGER_EVENT_UPDATE: [eventIds: number[]];
    COMPOSE_RESULT: [result: PayloadOf<typeof CommonPush.composeResult>];
    UPGRADE_CRIT_INFO: [info: PayloadOf<typeof CommonPush.upgradeCrit>];
    /** A once-a-day red dot was clicked, or the day has changed. */
    DAY_HIDE_RED: [];
    FUNNY_TEMP_UPDATE: [];
    /** More of the features that start during the first fight has come: see `loadedPercent`. */
    FEATURES_LOADING: [];
  }
}

export default defineFeature({
  models: () => ({ common: CommonManager.instance }),
  proxies: [CommonMsgProxy],
  register: registerPlainOperateResults,
  start: () => App.common.init(),
});
