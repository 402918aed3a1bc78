/*
 * Puts the gift for the coming version on a hub tab and the membership offer behind a button of
 * the top bar. Neither keeps state here: each callback looks its record up in `App.funny` when it
 * runs, which is why the events that may change the answer are listed beside it.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks, RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { UIConst } from "@/core/ui/UIConst";
import { addBarButton } from "@/mainui/addBarButton";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import type { SuperMemberPop } from "./views/SuperMemberPop";

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    /** Whether the gift for the coming version can be taken. */
    checkNewVersionDailyRed(): boolean;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    SuperMemberPop: SuperMemberPop;
  }
}

const EVENTS = [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE];

export default defineFeature({
  popups: { SuperMemberPop: () => import("./views/SuperMemberPop") },
  register() {
    // Without a gift record the answer is false, not undefined, so callers get a plain boolean.
    addRedPointChecks({ checkNewVersionDailyRed: () => App.funny.getNewVersionGiftFunnyVo()?.hasReceiveBag ?? false });
    addHubTab(UIConst.FAIRYWELFARE, {
      key: "newVersion",
      order: 100,
      label: "version_tab",
      page: lazyPage("NewVersionView", () => import("./views/NewVersionView")),
      shown: () => App.funny.getNewVersionGiftFunnyVo() !== undefined,
      redDot: { check: () => RedPointUtils.checkNewVersionDailyRed(), events: EVENTS },
    });
    addBarButton("top", {
      type: "super_member",
      // VIP info is among the events below because the membership offer is also checked anew when
      // that changes.
      check: () => App.funny.getSuperMemberVo()?.checkCanShow() ?? false,
      recheckOn: [...EVENTS, GEvent.VIP_INFO_UPDATE],
      click: () => void App.ui.showPopup("SuperMemberPop"),
    });
  },
});
