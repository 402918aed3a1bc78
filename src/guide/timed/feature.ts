/*
 * Wires the timed activities into the app: the model, its message proxy, the daily recharge tab
 * and the boss announcements. Pushes fill `App.activity`; a heartbeat listener then compares its
 * list with the server time and raises `AK_BOSS_OPEN` for a boss not yet marked in `isOpenedDic`.
 * The change of day empties those marks.
 */
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { UIConst } from "@/core/ui/UIConst";
import { ObjectUtil } from "@/core/utils/ObjectUtil";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { isWaiting } from "../welfare/hallRules";
import { WelfareTab } from "../welfare/protocol";
import { ActivityManager } from "./ActivityManager";
import { ActivityMsgProxy } from "./ActivityMsgProxy";
import { rechargeSteps } from "./rules";

declare module "@/core/App" {
  interface AppMembers {
    activity: ActivityManager;
  }
}
/**
 * The template spreads over the union, so this declares five numeric keys, from
 * `DAILY_ACTIVITY_113` to `DAILY_ACTIVITY_204`.
 */
declare module "@/core/config/StaticData" {
  interface StaticValues extends Record<`DAILY_ACTIVITY_${113 | 201 | 202 | 203 | 204}`, number> {}
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    ACTIVITY_DAYLY: [];
    TIME_ACTIVITY: [];
    /** One of the day's four boss activities has opened; they count from 1. */
    AK_BOSS_OPEN: [boss: number];
  }
}

const FIRST_LOOK_BEATS = 5;
const BEATS_BETWEEN_LOOKS = 60;

function announceBosses(): void {
  const { DAILY_ACTIVITY_201, DAILY_ACTIVITY_202, DAILY_ACTIVITY_203, DAILY_ACTIVITY_204 } = StaticData;
  const bosses = [DAILY_ACTIVITY_201, DAILY_ACTIVITY_202, DAILY_ACTIVITY_203, DAILY_ACTIVITY_204];
  const { isOpenedDic } = App.activity;
  for (const id of App.activity.getOpenActs()) {
    if (!bosses.includes(id) || isOpenedDic[id]) continue;
    isOpenedDic[id] = true;
    // The order of `bosses` sets the number sent: `DAILY_ACTIVITY_203` has index 2 and goes out as
    // 3.
    DispatcherManager.dispatch(GEvent.AK_BOSS_OPEN, bosses.indexOf(id) + 1);
  }
}

export default defineFeature({
  models: () => ({ activity: new ActivityManager() }),
  proxies: [ActivityMsgProxy],
  register() {
    addHubTab(UIConst.FAIRYWELFARE, {
      key: WelfareTab.DailyRecharge,
      order: WelfareTab.DailyRecharge,
      name: "rechargeTab",
      label: "hall_recharge_tab",
      title: "hall_recharge_title",
      page: lazyPage("DailyRechargeView", () => import("./views/DailyRechargeView")),
      shown: isChargingOpen,
      redDot: {
        // Uses the same steps as the page, so dot and list agree on what waits.
        check: () => rechargeSteps(App.activity.evDayReChgVO).some(isWaiting),
        events: [GEvent.ACTIVITY_DAYLY],
      },
    });
  },
  start() {
    // Empties the object in place, as `isOpenedDic` is readonly. A boss still open at that moment
    // is announced once more.
    DispatcherManager.addListener(QVEvent.UPDATE_HOUR24, () => ObjectUtil.clearObjectKey(App.activity.isOpenedDic));
    let beats = 0;
    DispatcherManager.addListener(QVEvent.HEARTBEAT, () => {
      // Looks on beats 5, 65, 125 and so on. `FIRST_LOOK_BEATS` must stay below
      // `BEATS_BETWEEN_LOOKS`, or the remainder would never equal it.
      if (++beats % BEATS_BETWEEN_LOOKS === FIRST_LOOK_BEATS) announceBosses();
    });
  },
});
