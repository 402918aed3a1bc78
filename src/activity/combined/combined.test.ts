/*
 * Checks that `getAllTask` picks tasks by their day alone, with one task for day 1, one for day 2
 * and the day fixed at 2.
 */
import { replaceTables } from "@tests/unit/replaceTables";
import { expect, test, vi } from "vitest";
import { App } from "@/core/App";
import { TaskType } from "@/guide/task/protocol";
import { TaskManager } from "@/guide/task/TaskManager";
import { CombFunnyManager } from "./CombFunnyManager";

test("only today's tasks are listed, though a player who stays over midnight still knows the last ones", () => {
  const row = (tid: number, p1: number) => ({ tid, p1, tt: TaskType.Combined, type: 1, mv: 1 });
  replaceTables({ tasktemp: { 1: row(1, 1), 2: row(2, 2) } });
  Object.assign(App, { task: new TaskManager() });
  // With the day given here, `getFunnyDay` needs no activity in `App.funny`.
  vi.spyOn(CombFunnyManager.instance, "getFunnyDay").mockReturnValue(2);

  // Both tasks are handed to the manager, so a missing first one can only come from the day
  // filter.
  App.task.updateTask({ tid: 1, tt: TaskType.Combined, pro: 0, fin: true });
  App.task.updateTask({ tid: 2, tt: TaskType.Combined, pro: 0, fin: false });
  expect(Object.keys(CombFunnyManager.instance.getAllTask())).toEqual(["2"]);
});
