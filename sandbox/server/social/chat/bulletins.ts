import { defineServerFeature } from "@sandbox/server/runtime";
import { TaskType } from "@/guide/task/protocol";

/** The deeds for which the client praises a newcomer. */
export default defineServerFeature({ taskLists: { [TaskType.RobotBulletin]: {} } });
