/*
 * Plugs red bags into the app: the manager as `App.rb`, the message proxy, the frame, the red
 * point checks and the button of the main screen. The type declarations at the top extend the
 * shared interfaces, so other code can use these entries with full typing. `register` fills slots
 * and tables with functions that read `App.rb` when they are called, and `start` adds the daily
 * reset.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { chargeGateSlot } from "@/core/player/charging";
import { LIT } from "@/core/redpoint/RedDot";
import { redBagChatSlot } from "@/core/redpoint/RedPointQueueUtil";
import { addRedPointChecks, RedPointUtils, whileOpen } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, SwitchHelps } from "@/core/switches/SwitchHelps";
import { bindSlot } from "@/mainui/bindSlot";
import { redBagCardsSlot } from "../chat/redBagCards";
import { redBagCards } from "./chatCards";
import { type OpenedRedBag, RED_BAG_SWITCH, type RedBagRecord } from "./protocol";
import { RedBagManager } from "./RedBagManager";
import { RedBagMsgProxy } from "./RedBagMsgProxy";
import type { RedBagFrame } from "./views/RedBagFrame";

declare module "@/core/App" {
  interface AppMembers {
    rb: RedBagManager;
  }
}

declare module "@/core/events/GEvent" {
  interface GameEvents {
    RED_BAG_UPDATE: [];
    RED_BAG_OPEN_UPDATE: [opened: OpenedRedBag];
  }
}

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    /** Some red bag can be grabbed. */
    checkRedBagEnterRed(): boolean;
    /**
     * The same question for one given bag, asked without the feature's switch.
     */
    checkOneSysRedBagRedPoint(bag: RedBagRecord): boolean;
  }
}

declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** Without a bag, the newest is shown. */
    openRedBag(id?: number): void;
  }
}

declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    RedBagFrame: RedBagFrame;
  }
}

/** Only while the player strolls on the chapter map, and could charge. */
const isButtonWanted = () =>
  App.campaign.isOnTheWay && chargeGateSlot.get()?.isOpen() && RedPointUtils.checkRedBagEnterRed();

function openBagToGrab(): void {
  // The search follows the order of `current`, so the newest bag that can be grabbed wins. If
  // there is none, the id is undefined.
  SwitchHelps.openRedBag(App.rb.current.find(RedPointUtils.checkOneSysRedBagRedPoint)?.id);
}

export default defineFeature({
  models: () => ({ rb: RedBagManager.instance }),
  proxies: [RedBagMsgProxy],
  frames: { RedBagFrame: () => import("./views/RedBagFrame") },
  register() {
    // The slot lets the core queue put a bag into the chat without importing this feature.
    redBagChatSlot.fill((id) => App.rb.sendRedBagToChat(id));
    redBagCardsSlot.fill(redBagCards);
    addRedPointChecks({
      checkRedBagEnterRed: whileOpen(RED_BAG_SWITCH, () => App.rb.current.some((bag) => App.rb.canGrab(bag))),
      checkOneSysRedBagRedPoint: (bag) => App.rb.canGrab(bag),
    });
    addOpenHelpers({ openRedBag: openHelper({ screen: "RedBagFrame", switches: [RED_BAG_SWITCH] }) });
    // The wish to show the button depends on the map, the charge gate, the daily count and the
    // clock, so each event that can change one of these has to be listed for a recheck.
    bindSlot("redBagBtn", {
      click: openBagToGrab,
      check: isButtonWanted,
      recheckOn: [
        GEvent.RED_BAG_UPDATE,
        GEvent.RED_BAG_OPEN_UPDATE,
        GEvent.BATTLE_UI_CHANGE,
        QVEvent.SCENE_SWITCH,
        // A bag is taken back at any second.
        QVEvent.HEARTBEAT,
      ],
      dot: LIT,
    });
  },
  start() {
    DispatcherManager.addListener(QVEvent.UPDATE_HOUR24, () => {
      // Reset before the dispatch, as listeners recompute `canGrab` from it. A player at 8 grabs
      // fails `grabbedToday < MOST_GRABS`; at 0 the bags already stored pass again without a new
      // list.
      App.rb.redBagGetDayCount = 0;
      DispatcherManager.dispatch(GEvent.RED_BAG_UPDATE);
    });
  },
});
