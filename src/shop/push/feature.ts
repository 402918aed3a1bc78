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
import { openPushPack } from "./openPushPack";
import { pushPackEntries } from "./pushPackEntries";
import { PushTrigger, startPushTimers } from "./pushPacks";
import { TopPushPackBtn } from "./TopPushPackBtn";
import type { PushPackAvatarFrame } from "./views/PushPackAvatarFrame";
import type { PushPackFrame } from "./views/PushPackFrame";
import type { PushPackFrame3 } from "./views/PushPackFrame3";
import type { PushPackListPop } from "./views/PushPackListPop";

declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openPushPack(pack: GiftPackTemp | undefined): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    PushPackFrame: PushPackFrame;
    PushPackAvatarFrame: PushPackAvatarFrame;
    PushPackFrame3: PushPackFrame3;
    PushPackListPop: PushPackListPop;
  }
}

const checkPushPack = () => pushPackEntries().length > 0;

export default defineFeature({
  popups: {
    PushPackFrame: () => import("./views/PushPackFrame"),
    PushPackAvatarFrame: () => import("./views/PushPackAvatarFrame"),
    PushPackFrame3: () => import("./views/PushPackFrame3"),
    PushPackListPop: () => import("./views/PushPackListPop"),
  },
  register() {
    addOpenHelpers({ openPushPack });
    addLoginPopup(LoginPopup.ChargePush, initChargPush);
    addBarButton("left", {
      type: "push_pack",
      cls: TopPushPackBtn,
      check: checkPushPack,
      recheckOn: [GEvent.GOODPACKAGE_UPDATE, GEvent.ZERO_PACK],
      click: () => void App.ui.showPopup("PushPackListPop"),
      dot: () => pushPackEntries().some(({ isRed }) => isRed),
      events: [GEvent.GOODPACKAGE_UPDATE, GEvent.ZERO_PACK, GEvent.POINT_CHANGE],
    });
  },
  start() {
    DispatcherManager.addListener(GEvent.CHAPTER_FIGHT_LOST, initChargPush);
    DispatcherManager.addListener(GEvent.CHAPTER_CHANGE, () => showDayPushPack(PushTrigger.Chapter));
    for (const event of GATE_EVENTS) DispatcherManager.addListener(event, startPushTimers);
  },
});
