/*
 * Stores each login notice in a fresh record, then announces it before opening the tip, because a
 * tip that is still up closes on that event.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { NoticePush } from "./protocol";

export class LoginTipMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(NoticePush.login, (notice) => {
      App.logTip.init();
      this.oto(notice, App.logTip.dalaoLogTip);
      DispatcherManager.dispatch(GEvent.LOGIN_NOTICE);
      App.logTip.openDalaoTipsPop();
    });
  }
}
