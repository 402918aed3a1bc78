/*
 * Answers from the task store which lines of goals exist, whether any goal is unfinished, and
 * whether one can be claimed. The frame, its tabs and the bar button all rest on these answers and
 * on one list of events.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { isClaimable } from "@/guide/task/TaskRecord";
import { NEW_SERVER_LINES } from "./protocol";

export const NEW_SERVER_EVENTS = [
  GEvent.TASK_CHAPTER,
  GEvent.TASK_GRADE,
  GEvent.TASK_EQUIP,
  GEvent.TASK_FIGHT,
  GEvent.TASK_SHIKIGAMI,
  GEvent.TASK_TOWER,
];

const tasksOf = (type: number) => Object.values(App.task.getTasksByType(type));

/**
 * A line without tasks gets no tab, and the others keep their order.
 */
export const presentLines = (): number[] => NEW_SERVER_LINES.filter((type) => tasksOf(type).length > 0);

/** Whether anything is left to do or to claim. */
export const hasNewServerTasks = (): boolean => NEW_SERVER_LINES.some((type) => tasksOf(type).some(({ fin }) => !fin));

const checkNewServerByType = (type: number): boolean => tasksOf(type).some(isClaimable);

export const newServerChecks = {
  checkNewServerByType,
  checkNewServerPoint: (): boolean => NEW_SERVER_LINES.some(checkNewServerByType),
};
