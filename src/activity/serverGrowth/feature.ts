/*
 * Plugs the event of a server's first days into the app. The manager becomes `App.nsg`, the checks
 * of `nsgChecks` join the shared red points, and the frame is loaded by a dynamic import when it
 * is wanted. The switch entry and the top bar button open it through the same function, and `isOn`
 * is the one test of the day given to both the button and `returnOnlyWhile`.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { functionEntries } from "@/core/switches/SwitchHelps";
import { DateUtil } from "@/core/utils/DateUtil";
import { addBarButton } from "@/mainui/addBarButton";
import { NewServerGrowManager } from "./NewServerGrowManager";
import { NSGMsgProxy } from "./NSGMsgProxy";
import { NSG_SWITCH } from "./protocol";
import { nsgChecks, nsgDot } from "./redPoints";
import { isThemeDayOpen } from "./rules";
import type { NServerGrowFrame } from "./views/NServerGrowFrame";

type NsgChecks = typeof nsgChecks;

declare module "@/core/App" {
  interface AppMembers {
    nsg: NewServerGrowManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** What the player has bought, joined or claimed has changed. */
    NSG_INFO: [];
    /** More players have joined a group buy. */
    NSG_FAKEINFO: [];
    /**
     * Sent by `dayHead` when the countdown to the next day runs out. The bar button and the open
     * frame both react to it.
     */
    NSG_DAY_CHANGE: [];
  }
}
/**
 * Typed from `nsgChecks` itself, so a check added there can be called on `RedPointUtils` without a
 * second declaration.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends NsgChecks {}
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    NServerGrowFrame: NServerGrowFrame;
  }
}

/**
 * With today given twice only the upper bound counts: of 7 themes, day 7 passes and day 8 does
 * not.
 */
const isOn = () => isThemeDayOpen(DateUtil.openServerDay(), DateUtil.openServerDay());

export default defineFeature({
  models: () => ({ nsg: NewServerGrowManager.instance }),
  proxies: [NSGMsgProxy],
  frames: { NServerGrowFrame: () => import("./views/NServerGrowFrame") },
  register() {
    const open = () => void App.ui.open("NServerGrowFrame");
    addRedPointChecks(nsgChecks);
    functionEntries.register(NSG_SWITCH, open);
    addBarButton("top", {
      type: "newservergrow",
      switches: [NSG_SWITCH],
      check: isOn,
      recheckOn: [GEvent.NSG_DAY_CHANGE, QVEvent.UPDATE_HOUR24],
      click: open,
      dot: nsgDot,
    });
  },
  start: () => App.ui.returnOnlyWhile(isOn, new Set(["NServerGrowFrame"])),
});
