import type { TaskTemp } from "@/core/config/rows";
import { BagJump } from "@/items/bag/BagTab";
import { ItemTask } from "@/items/bag/ItemTask";
import { ForgingJump, ForgingTask } from "@/items/forging/protocol";
import { REFINING_JUMP, RefiningTask } from "@/items/refining/protocol";
import { beatBosses, kill, type TaskGoal } from "../../guide/taskGoals";
import { gold, points } from "../growthGoods";

/** What a day asks for, and the points that each brings: a hundred in all. */
const GOALS: readonly [points: number, goal: TaskGoal][] = [
  [10, { ...kill(300), reward: gold(10_000) }],
  [20, { ...kill(1500), de: "荡平妖患", reward: gold(30_000) }],
  [10, beatBosses(1)],
  [20, beatBosses(5)],
  [10, { type: ItemTask.Smelt, mv: 20, jid: BagJump.Smelting, de: "熔炼装备" }],
  [10, { type: ForgingTask.Strengthen, mv: 5, jid: ForgingJump.Strengthen, de: "强化装备" }],
  [20, { type: RefiningTask.Claim, mv: 3, jid: REFINING_JUMP, de: "收取炼化所得" }],
];

/** The daily tasks of a pass, as rows of `tasktemp`. */
export const passTasks = (taskType: number, firstId: number): TaskTemp[] =>
  GOALS.map(([p2, goal], sort) => ({ tid: firstId + sort, tt: taskType, sort, p2, reward: points(p2 / 2), ...goal }));
