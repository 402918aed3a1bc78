import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks, RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { DailySwitch, DailyTab } from "../daily/protocol";
import { TaskType } from "../task/protocol";
import { ACHIEVEMENT_JUMP, ACHIEVEMENT_SWITCH } from "./protocol";
import { ACHIEVEMENT_EVENTS, achievementChecks } from "./redPoints";

type AchievementChecks = typeof achievementChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends AchievementChecks {}
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    TASK_ONEKEY_SUBMIT: [];
  }
}

const hasSomethingToDo = () =>
  RedPointUtils.checkCanDuJie() ||
  RedPointUtils.checkTurnRewardRedPoint() ||
  RedPointUtils.checkTurnPackRedPoint() ||
  RedPointUtils.checkDailyRedpoint(TaskType.Achievement);

export default defineFeature({
  register() {
    const open = () => SwitchHelps.openDailyFrame(DailyTab.Achievements);
    addRedPointChecks(achievementChecks);
    addJump(ACHIEVEMENT_JUMP, open, { openType: DailySwitch.Hub });
    functionEntries.register(ACHIEVEMENT_SWITCH, open);
    addHubTab(UIConst.TASK, {
      key: DailyTab.Achievements,
      order: DailyTab.Achievements,
      name: "achieveBtn",
      label: "achievement_tab",
      title: "daily_json.daily_title_3_png",
      page: lazyPage("AchievementView", () => import("./views/AchievementView")),
      redDot: { check: hasSomethingToDo, events: ACHIEVEMENT_EVENTS },
    });
  },
});
