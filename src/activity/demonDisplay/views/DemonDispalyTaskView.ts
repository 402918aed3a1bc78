/*
 * Supplies the settings for a page of daily tasks and leaves the display to its base view. Values
 * that change during the event are passed as functions that read `App.dd`, so they are current
 * whenever the base view calls them. Each day of `getDayData` becomes a tab through `dayTab`,
 * while `trackRewards` supplies what the finished tasks earn.
 */
import type { DayTab } from "@/activity/dayTasks/views/DayTabItem";
import { EditionTrialView } from "@/activity/editions/views/EditionTrialView";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { TaskType } from "@/guide/task/protocol";
import { shownDemon } from "../demonArt";
import { demonChecks } from "../redPoints";
import { DemonGifts } from "../rules";
import { trackRewards } from "./trackRewards";

const hasBegun = (day: number): boolean => day <= App.dd.getCurrentDay();

function dayTab(day: number): DayTab {
  const tasks = App.dd.getTaskTempsByDay(day);
  return {
    day,
    done: tasks.filter(({ fin }) => fin).length,
    total: tasks.length,
    hasBegun: hasBegun(day),
    hasReward: demonChecks.checkDemonDisplayLeftRed(day),
  };
}

/** The tasks of each day, and what all of them together earn. */
export class DemonDispalyTaskView extends EditionTrialView {
  constructor() {
    super("DemonDispalyTaskView", {
      event: App.dd,
      taskType: TaskType.DemonDisplay,
      days: {
        tabs: () => App.dd.getDayData().map(dayTab),
        // A coming day still has a tab with its total, since `dayTab` counts the tasks itself;
        // only its list stays empty. On day 3, day 4 gives [].
        tasks: (day) => (hasBegun(day) ? App.dd.getTaskTempsByDay(day) : []),
      },
      events: [GEvent.TASK_DEMON_DISPLAY, GEvent.DEMON_DISPLAY, QVEvent.UPDATE_HOUR24],
      picture: shownDemon,
      talkKey: () => `dd_tale_${App.dd.currCount}`,
      headingKey: "dd_task_track",
      endSecond: () => App.dd.endSecond,
      rewards: () => trackRewards(DemonGifts.TaskTrack),
    });
  }
}
