/*
 * Registers one shared task list under each entry of `NEW_SERVER_LINES`, which is on for a player
 * exactly while `NEW_SERVER_SWITCH` is open to him.
 */
import { defineServerFeature } from "@sandbox/server/runtime";
import { NEW_SERVER_LINES, NEW_SERVER_SWITCH } from "@/activity/serverTasks/protocol";
import { isOpen } from "../core/switches";
import type { TaskList } from "../guide/tasks/taskBook";

const line: TaskList = { isOn: (player) => isOpen(player, NEW_SERVER_SWITCH) };

export default defineServerFeature({
  taskLists: Object.fromEntries(NEW_SERVER_LINES.map((taskType) => [taskType, line])),
});
