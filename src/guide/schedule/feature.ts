/*
 * Adds the schedule page to the task hub as a tab, importing it lazily. One DailyTab value serves
 * as both the tab's key and its order.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { UIConst } from "@/core/ui/UIConst";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { DailyTab } from "../daily/protocol";

export default defineFeature({
  register() {
    addHubTab(UIConst.TASK, {
      key: DailyTab.Schedule,
      order: DailyTab.Schedule,
      name: "modelTimeBtn",
      label: "schedule_tab",
      title: "daily_json.daily_title_4_png",
      page: lazyPage("ModelTimeView", () => import("./views/ModelTimeView")),
    });
  },
});
