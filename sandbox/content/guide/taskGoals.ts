import type { TaskTemp } from "@/core/config/rows";
import { TaskCondition } from "@/guide/task/protocol";
import { ForgingJump } from "@/items/forging/protocol";
import { REFINING_JUMP } from "@/items/refining/protocol";
import { ANY_BOSS_JUMP } from "@/pve/bossHall/protocol";
import { PassTask } from "@/shop/passes/rules";

/** What a task asks for, apart from the list that it is in. */
export type TaskGoal = Pick<TaskTemp, "type" | "mv" | "de" | "tar" | "tar2" | "jid" | "reward">;

export const kill = (count: number): TaskGoal => ({ type: TaskCondition.KillMonsters, mv: count, de: "清剿沿途妖物" });

/**
 * In any mode. Like kills, they count from when the task comes, so nobody has done it before: a night's income outruns
 * any level that a task could ask for instead.
 */
export const beatBosses = (count: number): TaskGoal => ({
  type: PassTask.Boss,
  mv: count,
  jid: ANY_BOSS_JUMP,
  de: "击败首领",
});

export const level = (grade: number): TaskGoal => ({ type: TaskCondition.Level, mv: grade, de: `角色升到${grade}级` });

/** Several places make stronger, so the player chooses among them. */
const STRONGER = [ForgingJump.Strengthen, ForgingJump.Gems, REFINING_JUMP].join();

/** Told in tens of thousands. */
export const power = (wan: number): TaskGoal => ({
  type: TaskCondition.Power,
  mv: 10_000 * wan,
  jid: STRONGER,
  de: `战力达到${wan}万`,
});
