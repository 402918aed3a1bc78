/*
 * Plugs the play-time limit into the game: its model, message proxy, screens, bar and a button at
 * the top. INDULGE_UPDATE ties them together, since on it the button looks again at its icon and
 * at whether it may stay, and the bar and views refresh or close. The views are imported as types
 * only and their code comes through the loaders below, while the bar is built directly and so is
 * imported outright.
 */
import { App } from "@/core/App";
import { showNotice } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { addBarButton } from "@/mainui/addBarButton";
import { IndulgeManager } from "./IndulgeManager";
import { IndulgeMsgProxy } from "./IndulgeMsgProxy";
import type { IndulgeLeaveView } from "./views/IndulgeLeaveView";
import type { IndulgeRegisterView } from "./views/IndulgeRegisterView";
import { IndulgeTimeBar } from "./views/IndulgeTimeBar";
import type { IndulgeTipsFrame } from "./views/IndulgeTipsFrame";

declare module "@/core/App" {
  interface AppMembers {
    indulge: IndulgeManager;
  }
}

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The anti-addiction record has changed, and the game goes on. */
    INDULGE_UPDATE: [];
  }
}

declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    IndulgeTipsFrame: IndulgeTipsFrame;
  }
  interface Popups {
    IndulgeLeaveView: IndulgeLeaveView;
    IndulgeRegisterView: IndulgeRegisterView;
  }
}

/** Leads to registration, and a registered minor to the rules on play time. */
function openStatus(): void {
  // Only registration is asked about here; players who are not limited are kept out by the
  // button's own `check`.
  if (App.indulge.isRegistered) showNotice(Language.getString("indulge_minor_rules"));
  else void App.ui.showPopup("IndulgeRegisterView");
}

export default defineFeature({
  // The key must match the one declared in `AppMembers`, because the views reach the manager as
  // `App.indulge`.
  models: () => ({ indulge: IndulgeManager.instance }),
  proxies: [IndulgeMsgProxy],
  frames: { [UIConst.INDULGE]: () => import("./views/IndulgeTipsFrame") },
  popups: {
    IndulgeLeaveView: () => import("./views/IndulgeLeaveView"),
    IndulgeRegisterView: () => import("./views/IndulgeRegisterView"),
  },
  steps: { bars: () => App.ui.addBar(new IndulgeTimeBar()) },
  register() {
    addBarButton("top", {
      type: "indulge",
      icon: () => (App.indulge.isRegistered ? "indulge_minor" : undefined),
      events: [GEvent.INDULGE_UPDATE],
      check: () => App.indulge.isLimited,
      recheckOn: [GEvent.INDULGE_UPDATE],
      click: openStatus,
    });
  },
  // The warning comes by itself, and must not cost the player the screen that is open.
  start: () => App.ui.addCoexistFrame(UIConst.INDULGE),
});
