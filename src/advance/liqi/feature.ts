/*
 * Plugs the ritual vessels into the app as a tab of the sea pet frame, with their manager, message
 * proxy, red point check and jump. One opener serves both the switch entry and the jump, and the
 * manager's dot answers for the check, the jump and the tab.
 */
import { SEA_PET_FRAME } from "@/advance/seaPet/protocol";
import { addPieceCondition } from "@/advance/sets/addPieceCondition";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { functionEntries } from "@/core/switches/SwitchHelps";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { LiqiCollectManager } from "./LiqiCollectManager";
import { LiqiMsgProxy } from "./LiqiMsgProxy";
import { LIQI_JUMP, LIQI_SWITCH, LIQI_TAB } from "./protocol";

/**
 * Only the type is added here; models below supplies the instance.
 */
declare module "@/core/App" {
  interface AppMembers {
    liqi: LiqiCollectManager;
  }
}

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    checkLiqiUpPoint(suit?: UpgradeTemp): boolean;
  }
}

export default defineFeature({
  models: () => ({ liqi: LiqiCollectManager.instance }),
  proxies: [LiqiMsgProxy],
  register() {
    // Both are taken off the manager and used alone, so dot has to work without a receiver.
    const { dot, events } = LiqiCollectManager.instance;
    const open = () => void App.ui.open(SEA_PET_FRAME, LIQI_TAB);
    // Here dot is passed as it is, so the optional suit of the check reaches it and narrows the
    // question. The jump and the tab wrap it instead and ask without a suit.
    addRedPointChecks({ checkLiqiUpPoint: dot });
    addPieceCondition(LiqiCollectManager.instance);
    functionEntries.register(LIQI_SWITCH, open);
    addJump(LIQI_JUMP, open, { openType: LIQI_SWITCH, page: SEA_PET_FRAME, canGrow: () => dot() });
    addHubTab(SEA_PET_FRAME, {
      key: LIQI_TAB,
      label: "liqi_tab",
      background: sceneryName("liqi"),
      switchId: LIQI_SWITCH,
      page: lazyPage("LiqiView", () => import("./views/LiqiView")),
      redDot: { check: () => dot(), events },
    });
  },
});
