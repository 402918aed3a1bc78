/*
 * Sends one player through a table of deeds and checks that each adds 3 to `actData.p1` of the
 * activity it is meant for. The deeds are emitted as bare events, so the listeners that count them
 * are tested without playing a fight, a draw or a refining. One server serves the whole table, and
 * its clock only moves forward from entry to entry.
 */
import { DAY, found, type Player } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { ActivityType } from "@/activity/model/ActivityType";
import { TemplateManager } from "@/core/config/TemplateManager";
import { LuckType } from "@/draw/shared/protocol";
import { LotteryKind, sourceOf } from "@/draw/universe/protocol";
import { TaskType } from "@/guide/task/protocol";
import { bossesBeaten } from "../battle/bossRoom/fight";
import { drawn } from "../draw/shared/draws";
import { offeringsRefined } from "../fairy/explore/landGod";
import { taskClaimed } from "../guide/tasks/taskBook";
import { goodsComposed } from "../items/composing";
import { materialsRefined } from "../items/refining";
import { monstersSlain } from "../world/hangup";
import { ActivityRun } from "./ActivityRun";

/**
 * Three prizes stand for three draws, since a draw is counted by the length of this list.
 */
const prizes = Array.from({ length: 3 }, () => ({ tid: 1, count: 1, luck: 0, isCertain: false }));
const taskOf = (list: number) =>
  found(
    TemplateManager.getRows("tasktemp").find(({ tt }) => tt === list),
    "no task",
  );
const recipe = () => found(TemplateManager.getRows("forgetemp")[0], "no recipe");

/** What a player does three times, and the activity that it counts for, in the order of their days. */
const DEEDS: readonly [type: number, day: number, deed: (player: Player) => void][] = [
  [ActivityType.SlayTasks, 1, (player) => monstersSlain.emit(player, 3)],
  [ActivityType.ComposeTasks, 3, (player) => goodsComposed.emit(player, recipe(), 3)],
  [ActivityType.BossTasks, 5, (player) => bossesBeaten.emit(player, 3)],
  [
    ActivityType.DiligenceTasks,
    6,
    (player) => {
      // Four claims that must count as 3: the main task at the end shows that only daily ones are
      // counted.
      for (const list of [TaskType.Day, TaskType.Day, TaskType.Day, TaskType.Main])
        taskClaimed.emit(player, taskOf(list));
    },
  ],
  [ActivityType.CompanionDrawTasks, 8, (player) => drawn.emit(player, LuckType.Gold, prizes)],
  [ActivityType.RefiningTasks, 10, (player) => materialsRefined.emit(player, [1, 1, 1])],
  [ActivityType.SuitDrawTasks, 12, (player) => drawn.emit(player, sourceOf(LotteryKind.GodSuit), prizes)],
  [ActivityType.OfferingTasks, 14, (player) => offeringsRefined.emit(player, [1, 1, 1])],
];

it("counts each deed for the activity that rewards it", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  let today = 1;
  for (const [type, day, deed] of DEEDS) {
    // Days count from 1, so the first entry moves the clock by 0 and the second by 3 - 1 = 2 days.
    // The table has to stay sorted by day, or the difference would turn negative.
    server.advance((day - today) * DAY);
    today = day;
    const counted = ann.onServer((player) => {
      deed(player);
      return ActivityRun.ofType(player, type).map(({ state }) => state.actData.p1);
    });
    // The counts of all runs are spread behind the type, so finding no run (`[type]`) or two runs
    // fails as well as a wrong count, and the message shows which deed it was.
    expect([type, ...counted]).toEqual([type, 3]);
  }
});
