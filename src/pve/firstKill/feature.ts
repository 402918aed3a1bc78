/*
 * Plugs the first-kill feature into the app: its manager as App.kill, its message proxy, its frame
 * and its red-point checks. The module declarations give those names their types across the
 * program. The function entry and the top bar button share one open function, and the frame's code
 * is imported on demand.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { functionEntries } from "@/core/switches/SwitchHelps";
import { addBarButton } from "@/mainui/addBarButton";
import { FirstKillManager } from "./FirstKillManager";
import { FirstKillMsgProxy } from "./FirstKillMsgProxy";
import { FIRST_KILL_SWITCH } from "./protocol";
import { firstKillChecks } from "./redPoints";
import type { FirstKillFrame } from "./views/FirstKillFrame";

/**
 * An interface can extend a named type but not a bare typeof, hence this alias.
 */
type FirstKillChecks = typeof firstKillChecks;

declare module "@/core/App" {
  interface AppMembers {
    kill: FirstKillManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    FIRST_KILL: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends FirstKillChecks {}
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    FirstKillFrame: FirstKillFrame;
  }
}

export default defineFeature({
  models: () => ({ kill: FirstKillManager.instance }),
  proxies: [FirstKillMsgProxy],
  frames: { FirstKillFrame: () => import("./views/FirstKillFrame") },
  register() {
    const open = () => void App.ui.open("FirstKillFrame");
    addRedPointChecks(firstKillChecks);
    functionEntries.register(FIRST_KILL_SWITCH, open);
    addBarButton("top", {
      type: "FIRST_KILL",
      switches: [FIRST_KILL_SWITCH],
      // This asks for a reward that is not yet Taken, the dot below for one that is Claimable. A
      // boss without a record counts as not taken.
      check: () => App.kill.getAllReward(),
      recheckOn: [GEvent.FIRST_KILL],
      click: open,
      dot: { check: firstKillChecks.checkFirstKill, events: [GEvent.FIRST_KILL] },
    });
  },
});
