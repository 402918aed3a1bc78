/*
 * Adds the glory deeds to the daily hub as a tab of their own, together with the model and the
 * proxy that hold and fetch the server-wide counts. The tab's dot comes from the task records, not
 * from those counts.
 */
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { UIConst } from "@/core/ui/UIConst";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { DailyTab } from "../daily/protocol";
import { TaskType } from "../task/protocol";
import { GloryDeedManager } from "./GloryDeedManager";
import { GloryDeedMsgProxy } from "./GloryDeedMsgProxy";
import { GLORY_SWITCH } from "./protocol";

declare module "@/core/App" {
  interface AppMembers {
    gd: GloryDeedManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    GLORY_DEED_UPDATE: [];
  }
}

export default defineFeature({
  models: () => ({ gd: new GloryDeedManager() }),
  proxies: [GloryDeedMsgProxy],
  register() {
    // Key and order are both 4, after the 0 and 1 of the tabs for tasks and queue. The dot's check
    // looks up checkDailyRedpoint when it is called, so the daily feature may register it later
    // than this.
    addHubTab(UIConst.TASK, {
      key: DailyTab.GloryDeeds,
      order: DailyTab.GloryDeeds,
      name: "gloryDeedBtn",
      label: "glory_tab",
      title: "daily_json.daily_title_6_png",
      switchId: GLORY_SWITCH,
      page: lazyPage("GloryDeedView", () => import("./views/GloryDeedView")),
      redDot: { check: () => RedPointUtils.checkDailyRedpoint(TaskType.GloryDeed), events: [GEvent.GLORY_DEED_TASK] },
    });
  },
});
