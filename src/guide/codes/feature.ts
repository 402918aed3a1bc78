/*
 * Adds the gift codes to the welfare hub as a tab with its red dot and an opener that leads
 * straight to it. The same check serves the tab and the shared red-dot checks.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks, whileOpen } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { WELFARE_SWITCH, WelfareTab } from "../welfare/protocol";
import { CODE_EVENTS, listedCodes } from "./listedCodes";

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    checkWelfareCodeRedPoint(): boolean;
  }
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openWelfareCode(): void;
  }
}

/**
 * Counts the published codes only. One that the server alone knows isn't on the list, so it must
 * not light the dot.
 */
const checkWelfareCodeRedPoint = whileOpen(WELFARE_SWITCH, () => listedCodes().length > 0);

export default defineFeature({
  register() {
    addRedPointChecks({ checkWelfareCodeRedPoint });
    addOpenHelpers({ openWelfareCode: () => SwitchHelps.openFairyWelfare(WelfareTab.Codes) });
    // The key is also the order, so changing `WelfareTab.Codes` moves the tab as well. The view's
    // module is loaded through a dynamic import.
    addHubTab(UIConst.FAIRYWELFARE, {
      key: WelfareTab.Codes,
      order: WelfareTab.Codes,
      name: "codeTab",
      label: "code_tab",
      page: lazyPage("WelfareCodeView", () => import("./views/WelfareCodeView")),
      redDot: { check: checkWelfareCodeRedPoint, events: CODE_EVENTS },
    });
  },
});
