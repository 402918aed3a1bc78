/*
 * Wires the retrieve feature into the app: its model, message proxy, lazily imported screens, red
 * dot check, open helper and main-screen button. One check, tied to the feature's switch, serves
 * the red dot, the button and the daily notice. A push changes the model and dispatches
 * RETRIEVE_UPDATE, on which the button is checked again. The notice waits for DAY_TASKS_SHOWN.
 */
import { App } from "@/core/App";
import { CommonMsgProxy } from "@/core/common/CommonMsgProxy";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { LIT } from "@/core/redpoint/RedDot";
import { addRedPointChecks, whileOpen } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, SwitchHelps } from "@/core/switches/SwitchHelps";
import { bindSlot } from "@/mainui/bindSlot";
import { RETRIEVE_SWITCH } from "./protocol";
import { RetrieveManager } from "./RetrieveManager";
import { RetrieveMsgProxy } from "./RetrieveMsgProxy";
import type { RetrieveFrame } from "./views/RetrieveFrame";
import type { RetrieveTipPop } from "./views/RetrieveTipPop";

declare module "@/core/App" {
  interface AppMembers {
    retrieve: RetrieveManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    RETRIEVE_UPDATE: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    checkRetrieveTogRP(): boolean;
  }
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openRetrieve(): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    RetrieveFrame: RetrieveFrame;
  }
  interface Popups {
    RetrieveTipPop: RetrieveTipPop;
  }
}

/** The notice's entry among the dots that show once a day. */
const DAY_DOT = 101;

/**
 * `App.retrieve` is looked up at each call, not while this module loads, when the model need not
 * exist yet.
 */
const checkRetrieveTogRP = whileOpen(RETRIEVE_SWITCH, () => App.retrieve.checkCanRetrieve());

/** The day's first look at the tasks brings up what yesterday left. */
function showNotice(): void {
  // With nothing to retrieve it returns before the day is marked, so the notice can still come up
  // if the event is dispatched again later that day.
  if (!checkRetrieveTogRP() || App.common.checkDayRPClickStatus(DAY_DOT)) return;
  // Marked before the pop-up is asked for, and not when it is closed, so a second event on the
  // same day does not bring it up again.
  CommonMsgProxy.dayLoginRpClick(DAY_DOT);
  void App.ui.showPopup("RetrieveTipPop");
}

export default defineFeature({
  models: () => ({ retrieve: new RetrieveManager() }),
  proxies: [RetrieveMsgProxy],
  frames: { RetrieveFrame: () => import("./views/RetrieveFrame") },
  popups: { RetrieveTipPop: () => import("./views/RetrieveTipPop") },
  register() {
    addRedPointChecks({ checkRetrieveTogRP });
    addOpenHelpers({ openRetrieve: openHelper({ screen: "RetrieveFrame", switches: [RETRIEVE_SWITCH] }) });
    bindSlot("retrieveBtn", {
      click: () => SwitchHelps.openRetrieve(),
      check: checkRetrieveTogRP,
      recheckOn: [GEvent.RETRIEVE_UPDATE],
      dot: LIT,
    });
  },
  start: () => DispatcherManager.addListener(GEvent.DAY_TASKS_SHOWN, showNotice),
});
