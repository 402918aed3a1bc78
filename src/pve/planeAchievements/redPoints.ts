/*
 * Tells whether the achievements have something to collect: the box at getAchvIndex, which is the
 * next one on the track, or a finished task. The frame's tab and the Olympus mode share this check
 * and its events.
 */
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { TaskType } from "@/guide/task/protocol";
import { isClaimable } from "@/guide/task/TaskRecord";
import { PlaneSwitch } from "../godsPlane/protocol";

export const ACHIEVEMENT_EVENTS: readonly EventName[] = ["PLANES_ACHV", "PLANES_ACHV_TASK"];

export const achievementChecks = {
  /** A box can be taken, or a task handed in. */
  checkPlanesAchvRp: whileOpen(
    PlaneSwitch.Achievements,
    (): boolean =>
      App.godsplane.getAchvCanDraw(App.godsplane.getAchvIndex()) ||
      Object.values(App.task.getTasksByType(TaskType.PlaneAchievement)).some(isClaimable),
  ),
};
