import type { TaskTemp } from "@/core/config/rows";
import { TaskCondition } from "@/guide/task/protocol";

/** What a task asks for, apart from the list that it is in. */
export type TaskGoal = Pick<TaskTemp, "type" | "mv" | "de" | "tar" | "tar2" | "jid" | "reward">;

export const kill = (count: number): TaskGoal => ({ type: TaskCondition.KillMonsters, mv: count, de: "清剿沿途妖物" });

export const level = (grade: number): TaskGoal => ({ type: TaskCondition.Level, mv: grade, de: `角色升到${grade}级` });
