import { App } from "@/core/App";
import type { RedDot } from "@/core/redpoint/RedDot";
import { isopen } from "@/core/switches/switchTests";
import { TaskType } from "@/guide/task/protocol";
import { isClaimable, type TaskRecord } from "@/guide/task/TaskRecord";
import { BandSwitch } from "../model/rules";

/** What is left of the introduction's tasks. */
export const openingTasks = (): TaskRecord[] => App.task.getOpenTasks(TaskType.WarBandOpening);

/** A player without a band first sees what bands are about, once. */
export const awaitsOpening = (): boolean =>
  !App.bt.isJoin && isopen(BandSwitch.Opening, false) && App.openfeatures.getStatus(BandSwitch.Opening);

export const openingTasksDot: RedDot = {
  check: () => openingTasks().some(isClaimable),
  events: ["BATTLETEAM_OPEN_TASK"],
};
