import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { DrawPage } from "../hub/protocol";
import { drawPages } from "../shared/drawPages";
import { BOX_COIN, THING_SOURCE } from "./protocol";
import { thingChecks } from "./redPoints";
import { ThingMsgProxy } from "./ThingMsgProxy";

type ThingChecks = typeof thingChecks;

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The coins that fill the boxes, or today's openings, have changed. */
    LOTTERY_COIN_UPDATE: [];
    /** Other goods have been chosen for a box. */
    LSKGM_BOX_CHOICE: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends ThingChecks {}
}

export default defineFeature({
  proxies: [ThingMsgProxy],
  register() {
    addRedPointChecks(thingChecks);
    addHubTab(UIConst.LOTTERY_SKGM, {
      key: DrawPage.Things,
      order: DrawPage.Things,
      label: "lottery_boxes",
      page: lazyPage("LotterySkgmThingView", () => import("./views/LotterySkgmThingView")),
      redDot: { check: thingChecks.checkLskgmThingPoint, events: ["LOTTERY_COIN_UPDATE"] },
    });
    drawPages.register(THING_SOURCE, () => SwitchHelps.openLotterySkgm(DrawPage.Things));
  },
  start() {
    DispatcherManager.addListener(GEvent.GOODS_UPDATE, (ids) => {
      const coins = ids.some((id) => App.goods.getGoodsInfoByGoodsId(id)?.tid === BOX_COIN);
      if (coins) DispatcherManager.dispatch(GEvent.LOTTERY_COIN_UPDATE);
    });
  },
});
