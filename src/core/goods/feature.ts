/*
 * Ties the goods code into the app: it supplies the manager as `App.goods`, lists the message
 * proxy and adds the bag events to the typed game events.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import type { BagEvents } from "./bagEvents";
import { GoodsManager } from "./GoodsManager";
import { GoodsMsgProxy } from "./GoodsMsgProxy";

declare module "@/core/App" {
  interface AppMembers {
    goods: GoodsManager;
  }
}

declare module "@/core/events/GEvent" {
  interface GameEvents extends BagEvents {
    SMELT_GOODS_CHANGE: [];
    FAKE_NUM_GOODSUPDATE: [];
  }
}

export default defineFeature({
  models: () => ({ goods: GoodsManager.instance }),
  proxies: [GoodsMsgProxy],
  start() {
    DispatcherManager.addListener(GEvent.ENTER_WORLD, () => {
      // `allCounts` returns a copy, so later changes to the store leave this snapshot as it was.
      App.goods.broughtAlong = App.goods.store.allCounts();
    });
  },
});
