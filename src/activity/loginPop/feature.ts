/*
 * Queues a pop-up after login that announces an activity. `initLoginFunny`, registered with the
 * login pop-ups, looks for an announcement that is due and puts a `LoginFunnyAction` into
 * `App.aqueue`; the action reports it as seen and shows it.
 */
import { App } from "@/core/App";
import { CommonMsgProxy } from "@/core/common/CommonMsgProxy";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { GConfig } from "@/core/GConfig";
import { isopen } from "@/core/switches/switchTests";
import { UnaskedPopupAction } from "@/core/ui/actions/UnaskedPopupAction";
import { addLoginPopup, LoginPopup } from "@/mainui/loginPopups";
import { ACTIVITIES_SWITCH } from "../buttons/activityPages";
import { ActivityType } from "../model/ActivityType";
import type { FunnyVo } from "../model/FunnyVo";
import type { LoginPopFunnyUI } from "./views/LoginPopFunnyUI";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** What the pop-up after login announces has changed. */
    REFRESH_LOGIN_POP: [];
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    LoginPopFunnyUI: LoginPopFunnyUI;
  }
}

class LoginFunnyAction extends UnaskedPopupAction<[activity: FunnyVo]> {
  protected override execute(): void {
    // Reported when the action runs, not when it is queued, under the id that `isDue` checks. An
    // announcement that never gets its turn is thus not reported as seen.
    CommonMsgProxy.dayLoginRpClick(this.paramData[0].id);
    this.showPopup("LoginPopFunnyUI", this.paramData);
  }
}

const isDue = (news: FunnyVo): boolean =>
  news.isExist && App.funny.checkLoginPopFunnyAct(news) && !App.common.checkDayRPClickStatus(news.id);

/** Each announcement greets the player once a day, from the chapter on at which activities have a button. */
function initLoginFunny(): void {
  if (!GConfig.AUTO_POPUPS || !isopen(ACTIVITIES_SWITCH, false)) return;
  // `find` stops at the first that is due, so one call queues one announcement at most.
  const news = App.funny.getFunnyListByType(ActivityType.LoginPop).find(isDue);
  if (news) App.aqueue.addAction(LoginFunnyAction, news);
}

export default defineFeature({
  popups: { LoginPopFunnyUI: () => import("./views/LoginPopFunnyUI") },
  register: () => addLoginPopup(LoginPopup.Activities, initLoginFunny),
  start() {
    // Passes the activity update on under the event that `LoginPopFunnyUI` listens to.
    DispatcherManager.addListener(GEvent.FUNNY_TEMP_UPDATE, () => DispatcherManager.dispatch(GEvent.REFRESH_LOGIN_POP));
  },
});
