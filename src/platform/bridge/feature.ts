/*
 * Joins the host platform to the game: it offers the two managers as App.platform and App.qqmini,
 * registers their message proxy and answers the core's questions about charging. On start it sets
 * QQMiniManager listening, then tries the follow reward at SEND_OVER and at each return reported
 * by QQ_MINI_ONSHOW.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { chargeGateSlot } from "@/core/player/charging";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { PlatformManager } from "./PlatformManager";
import { PlatformMsgProxy } from "./PlatformMsgProxy";
import { PlatformSwitch } from "./protocol";
import { QQMiniManager } from "./QQMiniManager";

declare module "@/core/App" {
  interface AppMembers {
    platform: PlatformManager;
    qqmini: QQMiniManager;
  }
}

declare module "@/core/events/GEvent" {
  interface GameEvents {
    OPEN_CHARGE_SATUS: [];
    PLATFORM_REWARD_UPDATE: [];
    QQ_SHARE_INFO_UPDATE: [];
    QQ_MINI_ONSHOW: [];
  }
}

export default defineFeature({
  models: () => ({ platform: PlatformManager.instance, qqmini: QQMiniManager.instance }),
  proxies: [PlatformMsgProxy],
  register() {
    // These functions look up App and the switches when called, so a later change of switch or
    // host answer takes effect at once.
    chargeGateSlot.fill({
      vouchersOpen: () => SwitchHelps.isopen(PlatformSwitch.Vouchers, false),
      isOpen: () => App.platform.isOpenChange,
      // The true makes a refused order tell the player why, and offer registering if that is still
      // to be done.
      allows: (fee) => App.indulge.checkPayorder(fee, true),
    });
  },
  start() {
    App.qqmini.init();
    for (const event of [GEvent.SEND_OVER, GEvent.QQ_MINI_ONSHOW]) {
      DispatcherManager.addListener(event, () => App.platform.tmsOpear());
    }
  },
});
