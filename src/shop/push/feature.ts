/*
 * Plugs the pushed packs into the game: model, lazily loaded windows, login popup, bar button and
 * event listeners. Two paths lead to a window. After login, a lost chapter fight or a chapter
 * change, `chargePush` picks a pack and queues it. A tap on the bar button opens the list instead,
 * which is built from the same `pushPackEntries` as the button's visibility and its red dot.
 */
import type { FunnyVo } from "@/activity/model/FunnyVo";
import { App } from "@/core/App";
import type { GiftPackTemp } from "@/core/config/rows";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addOpenHelpers } from "@/core/switches/SwitchHelps";
import { GATE_EVENTS } from "@/core/switches/switchTests";
import { addBarButton } from "@/mainui/addBarButton";
import { addLoginPopup, LoginPopup } from "@/mainui/loginPopups";
import { initChargPush, showDayPushPack } from "./chargePush";
import { FunnyPushPackManager } from "./FunnyPushPackManager";
import { openPushPack } from "./openPushPack";
import { PUSH_PACK_EVENTS, pushPackEntries } from "./pushPackEntries";
import { PushTrigger, startPushTimers } from "./pushPacks";
import { TopPushPackBtn } from "./TopPushPackBtn";
import type { PushPackAvatarFrame } from "./views/PushPackAvatarFrame";
import type { PushPackFrame } from "./views/PushPackFrame";
import type { PushPackFrame2 } from "./views/PushPackFrame2";
import type { PushPackFrame3 } from "./views/PushPackFrame3";
import type { PushPackListPop } from "./views/PushPackListPop";

/**
 * Only the type is declared here; the value comes from `models` below, so the name `fpPack` has to
 * stay the same in both places.
 */
declare module "@/core/App" {
  interface AppMembers {
    fpPack: FunnyPushPackManager;
  }
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openPushPack(pack: GiftPackTemp | undefined): void;
    openFunnyPushPack(activity: FunnyVo): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    PushPackFrame: PushPackFrame;
    PushPackAvatarFrame: PushPackAvatarFrame;
    PushPackFrame2: PushPackFrame2;
    PushPackFrame3: PushPackFrame3;
    PushPackListPop: PushPackListPop;
  }
}

const checkPushPack = () => pushPackEntries().length > 0;

export default defineFeature({
  models: () => ({ fpPack: FunnyPushPackManager.instance }),
  popups: {
    PushPackFrame: () => import("./views/PushPackFrame"),
    PushPackAvatarFrame: () => import("./views/PushPackAvatarFrame"),
    PushPackFrame2: () => import("./views/PushPackFrame2"),
    PushPackFrame3: () => import("./views/PushPackFrame3"),
    PushPackListPop: () => import("./views/PushPackListPop"),
  },
  register() {
    addOpenHelpers({
      openPushPack,
      // Opens at once, without the queue and its test that the activity is still on offer.
      openFunnyPushPack: (activity) => void App.ui.showPopup("PushPackFrame2", activity),
    });
    addLoginPopup(LoginPopup.ChargePush, initChargPush);
    addBarButton("left", {
      type: "push_pack",
      cls: TopPushPackBtn,
      check: checkPushPack,
      recheckOn: PUSH_PACK_EVENTS,
      click: () => void App.ui.showPopup("PushPackListPop"),
      dot: { check: () => pushPackEntries().some(({ isRed }) => isRed), events: PUSH_PACK_EVENTS },
    });
  },
  start() {
    DispatcherManager.addListener(GEvent.CHAPTER_FIGHT_LOST, initChargPush);
    // Runs at each chapter change, but `getDayPushPackTemp` lets only multiples of 10 through:
    // chapter 30 may pop a pack up, chapter 31 does not.
    DispatcherManager.addListener(GEvent.CHAPTER_CHANGE, () => showDayPushPack(PushTrigger.Chapter));
    // `startPushTimers` gives up while nothing may be sold, so each gate event tries again. Packs
    // already in `reqTimeDict` are skipped.
    for (const event of GATE_EVENTS) DispatcherManager.addListener(event, startPushTimers);
  },
});
