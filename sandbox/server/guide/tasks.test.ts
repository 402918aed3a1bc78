/*
 * Tests the task book together with the features that feed it, through a test server and its
 * clients. Most tests drive the game by gm commands, requests and a clock that is moved on, then
 * compare the last push or the goods owned. Some add task rows and a small feature with a list of
 * their own, so that the expected numbers do not depend on the game's tables. `attempt` is used
 * where a refusal is expected, and its result holds the reason.
 */
import { DAY, defineServerFeature, type Player, when } from "@sandbox/server/runtime";
import { loadFeatures } from "@sandbox/server/runtime/loadFeatures";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { expect, it } from "vitest";
import { CombinedTask } from "@/activity/combined/rules";
import { DemonTask } from "@/activity/demonDisplay/protocol";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { NewYearTask } from "@/draw/newYear/protocol";
import { TaskCondition, TaskPush, TaskRequest, TaskType } from "@/guide/task/protocol";
import { ItemTask } from "@/items/bag/ItemTask";
import { RefiningTask } from "@/items/refining/protocol";
import { OfflineTask, RaidOp, RaidRequest } from "@/pve/offline/protocol";
import { PassTask } from "@/shop/passes/rules";
import { MailPush } from "@/social/mail/protocol";
import { charge, countOf, give } from "../core/goods/inventory";
import { profileOf } from "../core/player/profile";
import { monstersSlain } from "../world/hangup";
import { countTask, daily, heldTasks, taskClaimed, weekly } from "./tasks/taskBook";

const goldOf = (client: TestClient) => client.onServer((player) => countOf(player, Currency.gold));
const isBeginner = (player: Player) => profileOf(player).grade === 1;
const slay = (client: TestClient, count: number) => client.onServer((player) => monstersSlain.emit(player, count));

it("hands out the main tasks in turn, and pays each once", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  // Two kills are too few for task 101, so the claim is refused; the next 50 complete it.
  slay(ann, 2);
  expect(ann.attempt(TaskRequest.complete, 101)).toContain("no complete task");
  slay(ann, 50);
  // One push shows both the finished task and its successor, which starts at 0.
  expect(ann.send(TaskRequest.complete, 101).last(TaskPush.tasks)).toMatchObject([
    { tid: 101, fin: true },
    { tid: 102, pro: 0, fin: false },
  ]);
  expect(ann.attempt(TaskRequest.complete, 101)).toContain("no complete task");
  // Still the reward of a single claim, although the task was asked for twice.
  expect(goldOf(ann)).toBe(500);

  ann.gm("level 50");
  // Task 202 is not the one in hand, so even level 50 does not make it claimable.
  expect(ann.attempt(TaskRequest.complete, 202)).toContain("no complete task");
  ann.logout();
  expect(server.login("ann").last(TaskPush.tasks)).toContainEqual({ tid: 102, tt: TaskType.Main, pro: 0, fin: false });
});

it("keeps the main task in step with a chapter that was skipped to", async () => {
  const ann = (await startTestServer()).login("ann");
  ann.gm("chapter 7");
  // No boss task of chapter 6 was waiting to be claimed, so `followChapter` skips straight to
  // chapter 7.
  expect(ann.last(TaskPush.tasks)?.at(-1)).toMatchObject({ tid: 701, fin: false });
});

it("counts deeds by target, claims a whole list, and renews it with its period", async () => {
  const [list, deed] = [990, 991];
  const chores = defineServerFeature({ taskLists: { [list]: { period: daily } } });
  // The extra list joins the real features, whose readers, such as the one for levels, are needed
  // here.
  const server = await startTestServer({ ...(await loadFeatures()), chores });
  const chore = { tt: list, mv: 2, reward: `${Currency.gold},10` };
  TemplateManager.addRows({
    tasktemp: {
      99001: { ...chore, tid: 99001, type: deed },
      99002: { ...chore, tid: 99002, type: deed, tar: 8 },
      99003: { ...chore, tid: 99003, type: TaskCondition.Level },
    },
  });
  const ann = server.login("ann");
  const latest = () => ann.last(TaskPush.tasks)?.map(({ tid, pro, fin }) => [tid, pro, fin]);
  // Five deeds on target 7: task 99001 names no target and stops at its `mv` of 2, while 99002
  // asks for target 8 and gets nothing.
  ann.onServer((player) => countTask(player, deed, 5, 7));
  expect(latest()).toEqual([[99001, 2, false]]);

  ann.gm("level 2");
  ann.send(TaskRequest.completeAll, list);
  // Two rewards of 10, for 99001 and for 99003, which level 2 completed; 99002 is not done and
  // pays nothing.
  expect(goldOf(ann)).toBe(20);

  server.advance(DAY);
  // The counted task starts again from 0, but the level task reads the level and is at 2 from the
  // outset.
  expect(latest()).toEqual([
    [99001, 0, false],
    [99003, 2, false],
  ]);
});

it("claims in time what a day or a week leaves of its lists, also for a player who has gone, and mails it", async () => {
  const [first, second, week, deed] = [992, 993, 994, 995];
  const claims: number[][] = [];
  const chores = defineServerFeature({
    taskLists: {
      [first]: { period: daily },
      [second]: { period: daily, offers: isBeginner },
      [week]: { period: weekly },
    },
    listeners: [when(taskClaimed, ({ world }, { tid }) => void claims.push([tid, world.openDay]))],
  });
  const server = await startTestServer({ ...(await loadFeatures()), chores });
  const chore = { mv: 1, reward: `${Currency.gold},10` };
  TemplateManager.addRows({
    tasktemp: {
      99201: { ...chore, tid: 99201, tt: first, type: TaskCondition.Level },
      99202: { ...chore, tid: 99202, tt: first, type: deed, mv: 2 },
      99301: { ...chore, tid: 99301, tt: second, type: deed },
      99401: { ...chore, tid: 99401, tt: week, type: deed },
    },
  });
  const ann = server.login("ann");
  // One deed completes 99301 and 99401, which ask for one, but not 99202, which asks for two.
  ann.onServer((player) => countTask(player, deed));
  ann.gm("level 2");
  ann.logout();
  // Ann stays away for all eight nights, so the week's list ends without her too.
  for (let night = 0; night < 8; night++) server.advance(DAY);

  const letters = server.login("ann").last(MailPush.all) ?? [];
  // One letter holds the two day tasks, 10 each, and the other the week's task.
  expect(letters.filter(({ key }) => key === "day_over")).toMatchObject([{ count1: 20 }, { count1: 10 }]);
  // The day tasks are claimed on day 1 and the week's on day 7, the last day of each period. Task
  // 99202 is missing because it was left half done.
  expect(claims).toEqual([
    [99201, 1],
    [99301, 1],
    [99401, 7],
  ]);
});

it("hands out the day's tasks only where the player can see them, as they would else pay by mail", async () => {
  const server = await startTestServer();
  server.advance(7 * DAY);
  const ann = server.login("ann");
  const lists = [TaskType.WarBandPass, TaskType.Combined];
  const held = () => ann.onServer((player) => lists.filter((taskType) => heldTasks(player, taskType).length > 0));
  // A new player holds tasks of neither list, although the server has been open for a week.
  expect(held()).toEqual([]);
  ann.gm("chapter 40");
  expect(held()).toEqual(lists);
});

it("keeps a task complete although what it reads falls again, but for goods that it asks to own", async () => {
  const list = 996;
  const goals = defineServerFeature({ taskLists: { [list]: {} } });
  const server = await startTestServer({ ...(await loadFeatures()), goals });
  const goal = { tt: list, mv: 5, reward: `${Currency.gold},10` };
  TemplateManager.addRows({
    tasktemp: {
      99601: { ...goal, tid: 99601, type: TaskCondition.Level },
      99602: { ...goal, tid: 99602, type: TaskCondition.OwnGoods, tar: Currency.point },
    },
  });
  const ann = server.login("ann");
  ann.gm("level 5");
  ann.onServer((player) => give(player, [{ tid: Currency.point, count: 5 }], GoodsReason.Quiet));
  ann.gm("level 4");
  // Leaves 4 of the 5 points, one short of the goal, just as level 4 is one short of level 5.
  ann.onServer((player) => charge(player, [{ tid: Currency.point, count: 1 }], GoodsReason.Use));
  // The level goal was reached once and stays claimable, whereas the goods must still be there at
  // the claim.
  ann.send(TaskRequest.complete, 99601);
  expect(ann.attempt(TaskRequest.complete, 99602)).toContain("no complete task");
});

it("counts what an idle hero slays for one hunt of the road after another, but for the last few", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.gm("chapter 20");
  // Tells how many kills a task still needs; a task absent from the last push counts as not begun.
  const left = (tid: number) => {
    const { pro = 0 } = ann.last(TaskPush.tasks)?.find((task) => task.tid === tid) ?? {};
    return (TemplateManager.getTaskById(tid)?.mv ?? 0) - pro;
  };
  server.advance(DAY);
  ann.send(RaidRequest.offlineReward, RaidOp.Receive);
  // The day away would cover more, but `countIdleKills` stops 20 short of the hunt's end.
  expect(left(2001)).toBe(20);

  // The order matters: with the boss task in hand, reaching chapter 21 makes it claimable and
  // `followChapter` leaves it alone. The other way round, the main task would skip to chapter 21
  // and 2007 could not be claimed.
  for (const order of ["bosstask", "chapter 21"]) ann.gm(order);
  ann.send(TaskRequest.complete, 2007);
  // No further time away is needed: the claim makes `countIdleKills` run again, on the seconds
  // that the first hunt left over.
  expect(left(2101)).toBe(20);
});

/** What can be counted however far the player has come. Any other condition needs a reader, which knows its end. */
const ENDLESS: readonly number[] = [
  TaskCondition.KillMonsters,
  TaskCondition.Online,
  OfflineTask.Receive,
  ItemTask.Smelt,
  ItemTask.Make,
  RefiningTask.PutIn,
  RefiningTask.Claim,
  PassTask.Boss,
  CombinedTask.UseGoods,
  DemonTask.Node,
  NewYearTask.SpendJade,
];

it("asks nobody for deeds that come to an end and can no longer be counted", async () => {
  const { features } = (await startTestServer()).server;
  // Object keys are strings, so they are turned into numbers to be compared with `tt` and `type`.
  const keysOf = (records: readonly object[]) => new Set(records.flatMap(Object.keys).map(Number));
  const lists = keysOf(features.having("taskLists").map(({ taskLists }) => taskLists));
  const read = keysOf(features.having("taskProgress").map(({ taskProgress }) => taskProgress));
  // Keeps the tasks of served lists whose condition has no reader, so that their progress comes
  // from counted deeds alone.
  const counted = TemplateManager.getRows("tasktemp").filter(({ tt, type }) => lists.has(tt) && !read.has(type));
  // Guards the next check, which an empty list would pass without testing anything.
  expect(counted.length).toBeGreaterThan(0);
  // Compares names and not a number, so a failure shows which tasks need a reader or a place in
  // `ENDLESS`.
  expect(counted.filter(({ type }) => !ENDLESS.includes(type)).map(({ tid, de }) => `${tid} ${de}`)).toEqual([]);
});
