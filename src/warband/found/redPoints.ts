import { App } from "@/core/App";
import type { RedDot } from "@/core/redpoint/RedDot";
import { isopen } from "@/core/switches/switchTests";
import { TaskType } from "@/guide/task/protocol";
import { isClaimable } from "@/guide/task/TaskRecord";
import { BandSwitch } from "../model/rules";

const hasOpeningTask = (): boolean => Object.values(App.task.getTasksByType(TaskType.WarBandOpening)).some(isClaimable);

/** A player without a band first sees what bands are about, once. */
export const awaitsOpening = (): boolean =>
  !App.bt.isJoin && isopen(BandSwitch.Opening, false) && App.openfeatures.getStatus(BandSwitch.Opening);

/** The tasks of the introduction. */
export const openingTasksDot: RedDot = { check: hasOpeningTask, events: ["BATTLETEAM_OPEN_TASK"] };

export const openingDot: RedDot = {
  check: () => awaitsOpening() && hasOpeningTask(),
  events: [...openingTasksDot.events, "FUNC_OPEN_CHANGE", "MY_BT_INFO_UPDATE"],
};
