import { numbersOf } from "@/advance/shared/rules/upgradeRows";
import { OPEN_CONDITIONS } from "@/core/conditions/rules";
import type { PrivilegeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { TaskType } from "@/guide/task/protocol";
import type { GodsPlane } from "../GodsPlane";
import { PlaneSwitch } from "../protocol";

/** Whether a task is done and its reward taken. */
export type IsFinished = (tid: number, taskType: number) => boolean;

/** The tasks of the plane itself. */
export const planeTasks = (): number[] =>
  TemplateManager.getRows("tasktemp").flatMap(({ tid, tt }) => (tt === TaskType.GodsPlane ? tid : []));

export const canActivatePlane = (plane: GodsPlane, isFinished: IsFinished): boolean =>
  !plane.isAct() && planeTasks().every((tid) => isFinished(tid, TaskType.GodsPlane));

/** Her open condition, which also names her tasks (`p4`) and the reward for winning her (`p3`). */
export const goddessRow = (): PrivilegeTemp | undefined =>
  TemplateManager.getRows("privilegetemp").find(
    ({ masterType, sonType }) => masterType === OPEN_CONDITIONS && sonType === PlaneSwitch.Athena,
  );

export const goddessTasks = (): number[] => numbersOf(goddessRow()?.p4);

/** Whether all her tasks are finished. Her function must be open as well. */
export function canActivateAthena(plane: GodsPlane, isFinished: IsFinished): boolean {
  const tasks = goddessTasks();
  const isDone = tasks.length > 0 && tasks.every((tid) => isFinished(tid, TaskType.Athena));
  return isDone && !plane.checkGoddessAct(PlaneSwitch.Athena);
}
