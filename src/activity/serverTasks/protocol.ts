import { TaskType } from "@/guide/task/protocol";

export const NEW_SERVER_SWITCH = 32_862;

/** The lines of goals for the start on a server, in the order of their tabs. */
export const NEW_SERVER_LINES: readonly number[] = [
  TaskType.NewServerChapter,
  TaskType.NewServerLevel,
  TaskType.NewServerEquipment,
  TaskType.NewServerPower,
  TaskType.NewServerCompanions,
  TaskType.NewServerTower,
];
