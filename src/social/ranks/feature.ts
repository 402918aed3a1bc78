import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { QVEvent } from "@/core/events/QVEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { RankManager } from "./RankManager";
import { RankMsgProxy } from "./RankMsgProxy";
import type { RankRecord } from "./RankVO";

declare module "@/core/App" {
  interface AppMembers {
    rank: RankManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    RANK_UPDATE_DATA: [list: RankRecord];
    RANK_LAST_LIST: [list: RankRecord];
    RANK_LAST_PLACES: [];
    RANK_WORSHIP_UPDATE: [];
    RANK_GLORIOUS_INFO: [];
    RANK_GLORIOUS_LIST: [];
    BT_RANK_STAGE_LIST: [];
    BT_RANK_STAGE_INFO: [];
  }
}

export default defineFeature({
  models: () => ({ rank: RankManager.instance }),
  proxies: [RankMsgProxy],
  start() {
    // The answer to a request may have been lost with the link.
    DispatcherManager.addListener(QVEvent.GAME_RECONNECTION, () => App.rank.forgetRequests());
  },
});
