import { App } from "@/core/App";
import { addCondition } from "@/core/conditions/addCondition";
import { ConditionType } from "@/core/conditions/ConditionType";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import type { GuideView } from "@/core/guide/GuideView";
import { ClockManager } from "@/core/time/ClockManager";
import type { DisplayObject } from "@/engine";
import { addLoginPopup, LoginPopup } from "@/mainui/loginPopups";
import { boxUntaken, openUnseen } from "./drawPages";
import { LotteryManager } from "./LotteryManager";
import { LotteryMsgProxy } from "./LotteryMsgProxy";
import type { DrawResult, DrawSource } from "./protocol";
import { TenDayDrawManager } from "./TenDayDrawManager";
import { WxNyuwaDrawManager } from "./WxNyuwaDrawManager";

declare module "@/core/App" {
  interface AppMembers {
    lottery: LotteryManager;
    td: TenDayDrawManager;
    wxnyuwa: WxNyuwaDrawManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The record of some draw has changed. */
    LOTTERY_SKGM: [];
    /** A result that no page has shown yet. */
    LOTTERY_SKGM_GOODS: [result: DrawResult];
    LOTTERY_REFUSED: [source: DrawSource];
    /** A card opens with force. */
    SHAKE_UI: [];
  }
}
declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    /** The cards are being shown; all have been seen. */
    [GuideView.LotteryEffect]: [step: 1] | [step: 2, backBtn: DisplayObject];
  }
}

const BEFORE_NEWS = LoginPopup.Activities - 4;

export default defineFeature({
  models: () => ({
    lottery: LotteryManager.instance,
    td: TenDayDrawManager.instance,
    wxnyuwa: WxNyuwaDrawManager.instance,
  }),
  proxies: [LotteryMsgProxy],
  register() {
    addLoginPopup(BEFORE_NEWS, openUnseen);
    addCondition(ConditionType.DrawScore, { progress: () => App.lottery.getDrawScore() });
    addCondition(ConditionType.UnluckyScore, { progress: () => App.lottery.getUnLucklyScore() });
    addCondition(ConditionType.LuckyScore, { progress: () => App.lottery.getLuckyScore() });
  },
  start() {
    // The page of the draw takes its result at once. What came with the login is left to the greeting.
    DispatcherManager.addListener(GEvent.LOTTERY_SKGM_GOODS, () => {
      if (App.common.sendOver) ClockManager.setTimeout(boxUntaken, undefined, 0);
    });
  },
});
