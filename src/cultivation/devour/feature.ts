/*
 * Plugs devouring into the game: its manager, its message proxy, its red points and its tab in the
 * turnup hub. One switch governs the tab, the function entry and the jump, and the last two open
 * the same tab. The checks and events from redPoints also drive the tab's red dot, so the hub and
 * the page agree on when something can be eaten.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { tipRoutes } from "@/widgets/items/TipsManager";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { TurnupTab } from "../turnup/protocol";
import { DevourManager } from "./DevourManager";
import { DevourMsgProxy } from "./DevourMsgProxy";
import { DEVOUR_JUMP, DEVOUR_SWITCH, DevourTrack } from "./protocol";
import { DEVOUR_EVENTS, devourChecks } from "./redPoints";

type DevourChecks = typeof devourChecks;

declare module "@/core/App" {
  interface AppMembers {
    devour: DevourManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    DEVOUR_INFO: [];
  }
}
/**
 * Taking the type from devourChecks itself keeps the declared names in step with the checks
 * registered below.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends DevourChecks {}
}

export default defineFeature({
  // A function, so that the manager's instance is first asked for when the models are wanted.
  models: () => ({ devour: DevourManager.instance }),
  proxies: [DevourMsgProxy],
  register() {
    const open = () => SwitchHelps.openTurnup(TurnupTab.Devour);
    addRedPointChecks(devourChecks);
    addHubTab(UIConst.TURNUP, {
      key: TurnupTab.Devour,
      order: TurnupTab.Devour,
      name: "devourTab",
      label: "devour_tab",
      background: sceneryName("devour"),
      switchId: DEVOUR_SWITCH,
      teaser: true,
      page: lazyPage("DevourView", () => import("./views/DevourView")),
      redDot: { check: devourChecks.checkDevourRp, events: DEVOUR_EVENTS },
    });
    // Goods without a template or of another master type are left to other tip routes.
    tipRoutes.register("DevourFoodsTips", {
      serves: ({ templateInfo }) => templateInfo?.masttype === DevourTrack.Food,
    });
    functionEntries.register(DEVOUR_SWITCH, open);
    addJump(DEVOUR_JUMP, open, {
      openType: DEVOUR_SWITCH,
      page: UIConst.TURNUP,
      canGrow: devourChecks.checkDevourRp,
    });
  },
});
