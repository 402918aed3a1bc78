/*
 * Sets up the novice award: its model and proxy, its two popups, a button in the left bar and a
 * one-time announcement. The button stays while the award is unclaimed and its switch is open. The
 * announcement watches for the chapter change that opens the switch and then queues the flying
 * icon, which heads for that same button.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { GConfig } from "@/core/GConfig";
import { LIT } from "@/core/redpoint/RedDot";
import { isopen } from "@/core/switches/switchTests";
import { FuncOpenAction } from "@/core/ui/actions/FuncOpenAction";
import { addBarButton } from "@/mainui/addBarButton";
import { OpenXiuxianManager } from "./OpenXiuxianManager";
import { OpenXiuxianMsgProxy } from "./OpenXiuxianMsgProxy";
import { AWARD_BUTTON, XIUXIAN_SWITCH } from "./protocol";
import type { OpenXiuXianFlyView } from "./views/OpenXiuXianFlyView";
import type { OpenXiuxianView } from "./views/OpenXiuxianView";

declare module "@/core/App" {
  interface AppMembers {
    openxiuxian: OpenXiuxianManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    OPEN_XIUXIAN_INFO: [];
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    OpenXiuxianView: OpenXiuxianView;
    OpenXiuXianFlyView: OpenXiuXianFlyView;
  }
}

/**
 * Also true before the server has sent a status, since a missing noviceaward doesn't count as
 * claimed.
 */
const isWaiting = () => !App.openxiuxian.isClaimed;

/** Shows the player where the award waits, when a new chapter brings it. */
function announceOpening(): void {
  // The chapter that comes with the initial data is no news.
  let wasOpen = true;
  // Replaces the starting value with the real state once the initial data is in. A chapter change
  // before that finds wasOpen true and is ignored.
  DispatcherManager.addListener(GEvent.SEND_OVER, () => {
    wasOpen = isopen(XIUXIAN_SWITCH, false);
  });
  DispatcherManager.addListener(GEvent.CHAPTER_CHANGE, () => {
    // Goes on just at the step from closed to open: closed at SEND_OVER gives false, and the first
    // chapter change that finds the switch open passes.
    if (wasOpen || !isopen(XIUXIAN_SWITCH, false)) return;
    // Set before the conditions below, so an opening that goes by with popups turned off isn't
    // announced at a later chapter.
    wasOpen = true;
    // Goes through the action queue and not straight to the screen, naming the popup and the
    // button its icon flies to.
    if (GConfig.AUTO_POPUPS && isWaiting()) App.aqueue.addAction(FuncOpenAction, "OpenXiuXianFlyView", AWARD_BUTTON);
  });
}

export default defineFeature({
  models: () => ({ openxiuxian: new OpenXiuxianManager() }),
  proxies: [OpenXiuxianMsgProxy],
  popups: {
    OpenXiuxianView: () => import("./views/OpenXiuxianView"),
    OpenXiuXianFlyView: () => import("./views/OpenXiuXianFlyView"),
  },
  register() {
    addBarButton("left", {
      type: AWARD_BUTTON,
      switches: [XIUXIAN_SWITCH],
      check: isWaiting,
      recheckOn: [GEvent.OPEN_XIUXIAN_INFO],
      click: () => void App.ui.showPopup("OpenXiuxianView"),
      dot: LIT,
    });
  },
  start: announceOpening,
});
