/*
 * Registers the lucky draws with the game: their model, proxy, two frames, red point checks, open
 * helpers and two buttons on the top bar. The ways in end at one of two helpers, openLuckyDraw for
 * the power and card pages and openDayLuckyDraw for the recharge page. Both, like the buttons,
 * depend on the same switch.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { SoundIds } from "@/core/sound/SoundIds";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { addBarButton } from "@/mainui/addBarButton";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import { drawPages } from "../shared/drawPages";
import { LuckyDrawManager } from "./LuckyDrawManager";
import { LuckyDrawMsgProxy } from "./LuckyDrawMsgProxy";
import { LUCKY_SWITCH, LuckyPage, luckySource } from "./protocol";
import { isDayDrawLeft, LUCKY_EVENTS, luckyChecks } from "./redPoints";
import type { LuckyDrawFrame, PurpleLuckyDrawFrame } from "./views/LuckyDrawFrame";

/**
 * An interface cannot extend a typeof expression, so the type needs a name before RedPointChecks
 * can take it over.
 */
type LuckyChecks = typeof luckyChecks;

declare module "@/core/App" {
  interface AppMembers {
    luckyDraw: LuckyDrawManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** With the page that was drawn on, when it answers a draw. */
    LUCKYDRAW_UPDATE: [drawn: LuckyPage | undefined];
    LUCKY_DRAWING: [drawing: boolean];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends LuckyChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openLuckyDraw(page?: LuckyPage): void;
    openDayLuckyDraw(): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    LuckyDrawFrame: LuckyDrawFrame;
    PurpleLuckyDrawFrame: PurpleLuckyDrawFrame;
  }
}

/**
 * One module holds both frames. The import above is of types alone, so the views are loaded when
 * this is called.
 */
const load = () => import("./views/LuckyDrawFrame");
const switches = [LUCKY_SWITCH];

export default defineFeature({
  models: () => ({ luckyDraw: LuckyDrawManager.instance }),
  proxies: [LuckyDrawMsgProxy],
  frames: { LuckyDrawFrame: load, PurpleLuckyDrawFrame: load },
  register() {
    const open = () => SwitchHelps.openLuckyDraw(LuckyPage.Power);
    const openDay = () => SwitchHelps.openDayLuckyDraw();
    addRedPointChecks(luckyChecks);
    addOpenHelpers({
      openLuckyDraw: openHelper({ screen: "LuckyDrawFrame", switches }),
      openDayLuckyDraw: openHelper({
        screen: "PurpleLuckyDrawFrame",
        switches,
        // No page is passed on, as this frame has the recharge tab alone.
        params: () => [],
        sound: SoundIds.fs_meiribizuo,
      }),
    });
    functionEntries.register(LUCKY_SWITCH, open);
    // LuckyPage is a plain object, so its values are the numbers 1 to 4 and the sources become 111
    // to 114. Of these, 112 is the recharge page and opens the other frame.
    for (const page of Object.values(LuckyPage)) {
      drawPages.register(
        luckySource(page),
        page === LuckyPage.Recharge ? openDay : () => SwitchHelps.openLuckyDraw(page),
      );
    }
    // Its dot leaves the recharge page out, which has the next button to itself.
    addBarButton("top", {
      type: "lucky_draw",
      switches,
      click: open,
      dot: { check: luckyChecks.checkLuckyEnterRed, events: LUCKY_EVENTS },
    });
    // While charging is closed, the button stays for a draw that is earned and goes once that is
    // made, which is why it is rechecked on the lucky events.
    addBarButton("top", {
      type: "pp_lucky_draw",
      switches,
      // Only a payment earns its draw.
      check: () => isChargingOpen() || isDayDrawLeft(LuckyPage.Recharge),
      recheckOn: LUCKY_EVENTS,
      click: openDay,
      dot: { check: () => luckyChecks.checkLuckyDrawRed(LuckyPage.Recharge), events: LUCKY_EVENTS },
    });
  },
  start() {
    // How many draws are left comes from the server, so a change of power has to ask for it again.
    DispatcherManager.addListener(GEvent.TOTAL_FIGHT_CHANGE, () => {
      if (App.common.sendOver && SwitchHelps.isopen(LUCKY_SWITCH, false)) LuckyDrawMsgProxy.refresh();
    });
  },
});
