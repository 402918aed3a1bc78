/*
 * Decides when the red dots for day tasks, boxes and queued activities light up. Small tests on
 * the live state of App and the registered rows are combined in dailyChecks, partly behind a
 * switch or a chapter bound. No result is stored here, so a dot is as fresh as the events that
 * make it ask again.
 */
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import type { EventName } from "@/core/events/DispatcherManager";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { TaskType } from "../task/protocol";
import { isClaimable } from "../task/TaskRecord";
import { DailySwitch } from "./protocol";
import { isQueueRowOpen, queueRows } from "./queueRows";
import { waitingBoxes } from "./rules";

export const DAY_TASK_EVENTS: readonly EventName[] = [
  "TASK_DAY_UPDATE",
  "TASK_WEEK_UPDATE",
  "ACVALUE_CHANGE",
  "ACVALUE_REWARD_CHANGE",
];

const checkDailyRedpoint = (taskType: number) => Object.values(App.task.getTasksByType(taskType)).some(isClaimable);
const hasWaitingBox = () => waitingBoxes(App.playerVo).length > 0;
const hasSomethingToClaim = () =>
  hasWaitingBox() || checkDailyRedpoint(TaskType.Day) || checkDailyRedpoint(TaskType.Week);
/**
 * A closed row drops out before its status is asked for.
 */
const hasWaitingActivity = () => queueRows.values().some((row) => isQueueRowOpen(row) && row.status().dot);

export const dailyChecks = {
  checkDailyRedpoint,
  checkDailyTogRed: whileOpen(DailySwitch.DayTasks, hasSomethingToClaim),
  // The bound is inclusive: the dot may light in chapter MARTIALART_CH itself, whereas the queue's
  // dot is already off in chapter QUEUE_HIDE_REDPOINT.
  checkDayTaskRedPoint: () => App.playerVo.chapter >= StaticData.MARTIALART_CH && hasSomethingToClaim(),
  checkDailyQueueRp: whileOpen(
    DailySwitch.Hub,
    () => App.playerVo.chapter < StaticData.QUEUE_HIDE_REDPOINT && hasWaitingActivity(),
  ),
};
