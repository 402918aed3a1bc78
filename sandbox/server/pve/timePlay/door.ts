/*
 * Ties the door's task list to its switch and offers the number of finished tasks as a condition,
 * by which other features can open.
 */
import { defineServerFeature, type Player } from "@sandbox/server/runtime";
import { RoadSwitch } from "@/fairy/road/protocol";
import { TaskType } from "@/guide/task/protocol";
import { DOOR_TASKS } from "@/pve/timePlay/protocol";
import { isOpen } from "../../core/switches";
import { heldTasks, isClaimed, skipToTask } from "../../guide/tasks/taskBook";

/**
 * Counts tasks whose reward is claimed; one merely fulfilled does not count.
 */
const finished = (player: Player): number =>
  heldTasks(player, TaskType.TimeDoor).filter((task) => isClaimed(player, task)).length;

/** The door opens to whoever has finished its tasks. */
export default defineServerFeature({
  taskLists: { [TaskType.TimeDoor]: { isOn: (player) => isOpen(player, RoadSwitch.TimeDoor) } },
  conditions: { [DOOR_TASKS]: finished },
  seedVeteran: (player) => skipToTask(player, TaskType.TimeDoor, () => false),
});
