/*
 * Connects achievements to the rest of the game. `register` adds the red dot checks, the side tip,
 * the ways to the page and its tab; `start` then listens for tasks. A shared set of ids separates
 * news from what had been reached before: `passOverReached` fills it silently, and `announce` adds
 * an id at the moment it first hears of it, so each achievement raises a tip at most once.
 */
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
import { isClaimable, type TaskRecord } from "../task/TaskRecord";
import { AchievementTip } from "./AchievementTip";
import { ACHIEVEMENT_JUMP, ACHIEVEMENT_SWITCH } from "./protocol";
import { ACHIEVEMENT_EVENTS, achievementChecks } from "./redPoints";

/**
 * An interface can't extend a `typeof` expression directly, so the type needs a name. The
 * declaration below then makes these checks known on `RedPointUtils`.
 */
type AchievementChecks = typeof achievementChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends AchievementChecks {}
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    TASK_ONEKEY_SUBMIT: [];
  }
}

/**
 * The tab's dot stands for more than achievements: one of the four checks is enough, and those
 * after it aren't run.
 */
const hasSomethingToDo = () =>
  RedPointUtils.checkCanDuJie() ||
  RedPointUtils.checkTurnRewardRedPoint() ||
  RedPointUtils.checkTurnPackRedPoint() ||
  RedPointUtils.checkDailyRedpoint(TaskType.Achievement);

/** The reached achievements that are no news. Each is pushed again with every step beyond its goal. */
const known = new Set<number>();

/**
 * Takes only claimable tasks. One still short of its goal stays out of the set, so that reaching
 * it later counts as news.
 */
function passOverReached(): void {
  const reached = Object.values(App.task.getTasksByType(TaskType.Achievement)).filter(isClaimable);
  for (const { tid } of reached) known.add(tid);
}

function announce({ tid }: TaskRecord): void {
  if (known.has(tid)) return;
  // Marked before the next test, so an achievement reached while changes aren't shown is passed
  // over for good and doesn't turn up later.
  known.add(tid);
  if (!App.common.showsChanges) return;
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
    // Covers the tasks that are already here, and the listener those that have come by
    // `SEND_OVER`. Without this, old achievements would be announced at their next push.
    passOverReached();
    DispatcherManager.addListener(GEvent.SEND_OVER, passOverReached);
    DispatcherManager.addListener(GEvent.TURNUP_TASK_POP, announce);
  },
});
