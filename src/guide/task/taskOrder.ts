import { TaskCondition } from "./protocol";
import { isClaimable, type TaskRecord } from "./TaskRecord";

type Term = (task: TaskRecord, weight: number) => number;

/** The terms of a task's score. The lower the score, the earlier it is listed. */
export const taskScores = {
  /** The chapter boss leads any list that has it. */
  getSorceBySType: (task, weight) => (task.tem?.type === TaskCondition.MainBoss && !task.fin ? weight : 0),
  getSorceByFin: (task, weight) => (task.fin ? weight : 0),
  getSorceByReceive: (task, weight) => (isClaimable(task) ? weight : 0),
  getSorceBySort: (task, weight) => (task.tem?.sort ?? 0) * weight,
  /** The share that is left to do. */
  getSorceByProg: (task, weight) => (1 - Math.min(1, task.pro / (task.tem?.mv || 1))) * weight,
} satisfies Record<string, Term>;

function scoreOf(task: TaskRecord): number {
  return (
    taskScores.getSorceBySType(task, -10_000_000) +
    taskScores.getSorceByFin(task, 10_000_000) +
    taskScores.getSorceByReceive(task, -100_000) +
    taskScores.getSorceBySort(task, 1000) +
    taskScores.getSorceByProg(task, 1)
  );
}

function byStanding(a: TaskRecord, b: TaskRecord): number {
  return Number(a.fin) - Number(b.fin) || Number(isClaimable(b)) - Number(isClaimable(a));
}

/** Comparators for task lists. All put what can be claimed first and what is finished last. */
export const taskOrders = {
  /** Then by id. */
  taskCompareFun: (a: TaskRecord, b: TaskRecord): number => byStanding(a, b) || a.tid - b.tid,
  /** By score: the order of most lists. */
  taskCompareFun2: (a: TaskRecord, b: TaskRecord): number => (scoreOf(b) > scoreOf(a) ? -1 : 1),
  /** Then by the table's order. */
  taskCompareFun3: (a: TaskRecord, b: TaskRecord): number =>
    byStanding(a, b) || (a.tem?.sort ?? 0) - (b.tem?.sort ?? 0) || a.tid - b.tid,
};
