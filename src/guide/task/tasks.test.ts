/*
 * Tests the task model through server pushes, and the automatic loop through the requests and boss
 * calls that it makes. One app serves all cases, with fakes for the boss call, the smelting, the
 * income check and the screens. withTasks gives each case its own table and a new model, but the
 * fakes live on between cases, so a case that counts calls has to clear them first.
 */
import { replaceTables } from "@tests/unit/replaceTables";
import { startTestApp } from "@tests/unit/startTestApp";
import { describe, expect, it, vi } from "vitest";
import { App } from "@/core/App";
import type { TaskTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { oneKeySmeltSlot } from "@/core/goods/smeltSlot";
import { LinkPush } from "@/core/net/wire";
import { StageManager } from "@/core/StageManager";
import { addOpenHelpers } from "@/core/switches/SwitchHelps";
import { LayerManager } from "@/core/ui/layers/LayerManager";
import { ticker } from "@/engine";
import { SceneManager } from "@/world/scene/SceneManager";
import { AutoTaskLoop } from "./AutoTaskLoop";
import { TaskCondition, TaskPush, TaskRequest, TaskType } from "./protocol";
import { TaskManager } from "./TaskManager";
import { TaskMsgProxy } from "./TaskMsgProxy";

const app = await startTestApp(defineFeature({ proxies: [TaskMsgProxy] }));
const callMainBoss = vi.fn();
const smelt = vi.fn(() => 0);
addOpenHelpers({ callMainBoss });
oneKeySmeltSlot.fill(smelt);
// The income check lets everything through and calls back at once, so no case has to wait for the
// play-time rules.
Object.assign(App, { scene: new SceneManager(), indulge: { checkIncome: (earn: () => void) => earn() } });
Object.assign(App, {
  ui: {
    // A getter and not a plain field, because a later case spies on it with "get".
    get existUI() {
      return false;
    },
    closeAll() {},
  },
  guide: { hasGuide: false },
  layer: new LayerManager(),
});
App.layer.init(StageManager.stage);
vi.spyOn(App.scene, "isCanSwitc").mockReturnValue(true);

/** Starts afresh with these rows, numbered from 1. Gives the function by which the server reports on one. */
function withTasks(tt: number, ...rows: Partial<TaskTemp>[]) {
  // A row's own fields override the defaults. With the default target of 1, a report with `pro` 1
  // makes the task complete.
  const table = rows.map((row, index) => [index + 1, { tid: index + 1, tt, type: 1, mv: 1, ...row }]);
  replaceTables({ tasktemp: Object.fromEntries(table) });
  Object.assign(App, { task: new TaskManager() });
  return (tid: number, pro = 0, fin = false) => app.push(TaskPush.tasks, [{ tid, tt, pro, fin }]);
}

const listed = () => Object.values(App.task.getTasksByType(TaskType.Day));

describe("the task model", () => {
  it("lists of a group the finished tasks and the nearest unfinished one", () => {
    // Tasks 1 and 2 tie at a target of 5, so 1 takes the place of 2 although it arrives later: the
    // lower id comes first. Task 3 needs only 2 and displaces both. Once finished it stays listed,
    // and 1 returns as the nearest unfinished one.
    const report = withTasks(TaskType.Day, { gpid: 1, mv: 5 }, { gpid: 1, mv: 5 }, { gpid: 1, mv: 2 });
    const ids = () => listed().map(({ tid }) => tid);
    report(2);
    report(1);
    expect(ids()).toEqual([1]);
    report(3);
    expect(ids()).toEqual([3]);
    report(3, 2, true);
    expect(ids()).toEqual([1, 3]);
  });

  // Each case has the table row, the reported progress, and the progress and target that are
  // shown. Chapter 5 counts as 4 steps from chapter 1, so chapter 3 shows as 2 of 4, and a report
  // of 0 stays at 0.
  it.each([
    [{ type: TaskCondition.Paired, tar2: 1, mv: 10 }, 7, [0, 1]],
    [{ type: TaskCondition.Paired, tar2: 1, mv: 10 }, 10, [1, 1]],
    [{ type: TaskCondition.Chapter, mv: 5 }, 3, [2, 4]],
    [{ type: TaskCondition.Chapter, mv: 5 }, 0, [0, 4]],
    [{ type: TaskCondition.OwnGoods, tar: 500130801, mv: 3 }, 3, [0, 3]],
  ])("shows %o at %i as %o, also on a second record of the row", (row, pro, shown) => {
    withTasks(TaskType.Day, row)(1, pro);
    // A fresh state for the same row, not the record that the model holds. The target must not be
    // rewritten twice: a chapter target of 5 that has become 4 must not shrink to 3.
    App.task.updateTask({ tid: 1, tt: TaskType.Day, pro, fin: false });
    expect(listed().map((task) => [task.pro, task.tem?.mv])).toEqual([shown]);
  });

  it("ends the tasks that a new link no longer lists, and none after that", () => {
    const report = withTasks(TaskType.Day, {}, {}, {});
    report(1, 1);
    // The next push now counts as the whole list. It holds only task 2, so task 1 ends. The push
    // of task 3 is an ordinary one again and leaves 2 unfinished.
    app.push(LinkPush.welcome, "session");
    report(2);
    report(3);
    expect(listed().map(({ fin }) => fin)).toEqual([true, false, false]);
  });

  it("orders the claimable first and the finished last", () => {
    const report = withTasks(TaskType.Day, { sort: 1 }, { sort: 3 }, { sort: 2 }, { sort: 4 });
    report(1, 1, true);
    report(2);
    report(3);
    report(4, 1);
    // The scores are -96,000 for task 4, 2,001 for task 3, 3,001 for task 2 and 10,001,000 for the
    // finished task 1.
    expect(listed().sort(App.task.taskCompareFun2)).toMatchObject([{ tid: 4 }, { tid: 3 }, { tid: 2 }, { tid: 1 }]);
  });
});

describe("the automatic loop", () => {
  const setBagFull = (full: boolean) => vi.spyOn(App.player, "isEquipBagFull").mockReturnValue(full);

  it("submits a complete task although it is off and the bag full, and announces each task that it leaves", () => {
    const report = withTasks(TaskType.Main, {}, {});
    const loop = new AutoTaskLoop(
      () => {},
      () => {},
    );
    const left = app.record(GEvent.COMPLETE_TASK);
    setBagFull(true);
    report(1, 1);
    loop.step();
    expect(app.requests).toEqual([[TaskRequest.complete, 1]]);
    expect(left).toEqual([]);

    // Sending the request is not yet leaving the task. That takes another current task from the
    // server.
    report(2);
    loop.step();
    // A further step must not announce task 1 again.
    loop.step();
    expect(left).toEqual([[GEvent.COMPLETE_TASK, 1]]);
  });

  it.each([
    { staysFull: true, calls: [] },
    { staysFull: false, calls: [[10001, expect.any(Function)]] },
  ])("smelts once before a boss (the bag stays full: $staysFull)", ({ staysFull, calls }) => {
    withTasks(TaskType.Main, { type: TaskCondition.MainBoss, tar: 10001 })(1);
    smelt.mockClear();
    callMainBoss.mockClear();
    setBagFull(true);
    const loop = new AutoTaskLoop(
      () => {},
      () => {},
    );
    loop.on = true;
    // The fake smelting frees no room, so its outcome is set by hand before the ticker moves on.
    setBagFull(staysFull);
    ticker.step(1000);
    expect(smelt).toHaveBeenCalledOnce();
    expect(callMainBoss.mock.calls).toEqual(calls);
    expect(loop.on).toBe(!staysFull);
  });

  it("gives up at a bag that stays full, but submits what needs no room", () => {
    withTasks(TaskType.Main, {})(1, 1);
    setBagFull(true);
    const loop = new AutoTaskLoop(
      () => {},
      () => {},
    );
    loop.on = true;
    // Switching the loop on sends nothing by itself; the request comes with the ticker.
    expect(app.requests).toEqual([]);
    ticker.step(1000);
    expect([loop.on, app.requests]).toEqual([false, [[TaskRequest.complete, 1]]]);
  });

  it("tells whoever still reads a screen before it calls a boss, and stays after a touch", () => {
    withTasks(TaskType.Main, { type: TaskCondition.MainBoss, tar: 10001 })(1);
    callMainBoss.mockClear();
    setBagFull(false);
    // The rest since the last touch is measured on the ticker's clock, so a step lengthens it, and
    // setting this to the present stands for a touch.
    let touchedAt = ticker.now;
    const resting = vi.spyOn(StageManager.stage.touches, "restTime", "get");
    resting.mockImplementation(() => ticker.now - touchedAt);
    const openScreen = vi.spyOn(App.ui, "existUI", "get").mockReturnValue(true);
    const loop = new AutoTaskLoop(
      () => {},
      () => {},
    );
    loop.on = true;
    const callsAfter = (ms: number) => {
      ticker.step(ms);
      // The bar does this at a heartbeat, which does not come by itself here.
      loop.retryBoss();
      return callMainBoss.mock.calls.length;
    };
    expect(callsAfter(41_000)).toBe(0);
    touchedAt = ticker.now;
    // Counted from the touch, these are 6, 42 and 48 seconds of rest, and only the last brings the
    // call. The 41 seconds before the touch no longer count.
    expect([6000, 36_000, 6000].map(callsAfter)).toEqual([0, 0, 1]);
    openScreen.mockRestore();
    resting.mockRestore();
  });
});
