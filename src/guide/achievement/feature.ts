import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks, RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { SpecialTipsBar, sideTipViews } from "@/mainui/sideTips/SpecialTipsBar";
import { SpecialTipType } from "@/mainui/sideTips/SpecialTipType";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { DailySwitch, DailyTab } from "../daily/protocol";
import { TaskType } from "../task/protocol";
import type { TaskRecord } from "../task/TaskRecord";
import { ACHIEVEMENT_JUMP, ACHIEVEMENT_SWITCH } from "./protocol";
import { ACHIEVEMENT_EVENTS, achievementChecks } from "./redPoints";
import { AchievementTip } from "./views/AchievementTip";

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

/** A reached achievement is pushed again with each further step beyond its goal. */
const announced = new Set<number>();

function announce({ tid }: TaskRecord): void {
  if (!App.common.showsChanges || announced.has(tid)) return;
  announced.add(tid);
  SpecialTipsBar.instance.showTips({ tipType: SpecialTipType.ACHIEVEMENT, data: tid });
}

export default defineFeature({
  register() {
    const open = () => SwitchHelps.openDailyFrame(DailyTab.Achievements);
    addRedPointChecks(achievementChecks);
    sideTipViews.register(SpecialTipType.ACHIEVEMENT, () => new AchievementTip());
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

  start() {
    DispatcherManager.addListener(GEvent.TURNUP_TASK_POP, announce);
  },
});
