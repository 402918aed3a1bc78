/*
 * Hooks the boxes into the rest of the game. Registration adds the red-dot checks, puts one tab
 * into the draw hub and one into the task hub, and ties the result source of each of these two
 * halls to the page it belongs to. On start it begins to turn goods updates that concern a box
 * coin into LOTTERY_COIN_UPDATE, the event both tabs name for their red dots.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { DrawPage } from "../hub/protocol";
import { drawPages } from "../shared/drawPages";
import { BoxCoin, BoxHalls, MAP_TAB } from "./protocol";
import { hasFullMapBox, thingChecks } from "./redPoints";
import { ThingMsgProxy } from "./ThingMsgProxy";

/**
 * An interface cannot extend a bare typeof, so the type of the checks needs a name of its own.
 */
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

const COINS: readonly number[] = Object.values(BoxCoin);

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
    addHubTab(UIConst.TASK, {
      key: MAP_TAB,
      order: MAP_TAB,
      name: "trMapBtn",
      label: "lottery_map",
      background: sceneryName("treasure"),
      switchId: BoxHalls.tasks.switchId,
      page: lazyPage("TrMapView", () => import("./views/TrMapView")),
      redDot: { check: hasFullMapBox, events: ["LOTTERY_COIN_UPDATE"] },
    });
    // A result source leads back to its page: 121 to the Things tab of the draw hub, 122 to the
    // map tab of the daily frame.
    drawPages.register(BoxHalls.draws.source, () => SwitchHelps.openLotterySkgm(DrawPage.Things));
    drawPages.register(BoxHalls.tasks.source, () => SwitchHelps.openDailyFrame(MAP_TAB));
  },
  start() {
    DispatcherManager.addListener(GEvent.GOODS_UPDATE, (ids) => {
      // The event brings ids of goods, not template ids, so each is looked up before it is
      // compared with the coins. An id that finds no goods counts as 0, which is no coin.
      const coins = ids.some((id) => COINS.includes(App.goods.getGoodsInfoByGoodsId(id)?.tid ?? 0));
      // One update sends at most one event, however many coins are in it.
      if (coins) DispatcherManager.dispatch(GEvent.LOTTERY_COIN_UPDATE);
    });
  },
});
