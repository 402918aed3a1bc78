/*
 * Takes a player through a first rebirth by requests: refused while tasks are open, granted once
 * they are claimed, and refused again as the next tasks take their place. It also checks that
 * power and public card follow the new grade.
 */
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { PlayerPush } from "@/core/player/protocol";
import { rebirthRow } from "@/core/player/rebirth";
import { TurnupRequest } from "@/cultivation/turnup/protocol";
import { taskIdsOf } from "@/cultivation/turnup/rules/rebirth";
import { TaskCondition, TaskRequest } from "@/guide/task/protocol";
import { powerOf } from "../core/player/power";
import { updateProfile } from "../core/player/profile";
import { countTask } from "../guide/tasks/taskBook";
import { cardOf } from "../social/people/people";

it("lets a player who has finished the grade's tasks be reborn once, and gives him the next tasks", async () => {
  const ann = (await startTestServer()).login("ann");
  ann.onServer((player) => {
    updateProfile(player, { chapter: 23 });
    player.runGmCommand("level 44");
  });
  // The second task of the row is the one for killing monsters.
  const [, killing = 0] = taskIdsOf(rebirthRow(0));
  for (const tid of taskIdsOf(rebirthRow(0))) {
    // Tried before each completion, so even a single unclaimed task is shown to block the rebirth.
    expect(ann.attempt(TurnupRequest.rebirth)).toContain("unfinished rebirth tasks");
    // This task needs progress that is not there yet, so the kills are counted by hand.
    if (tid === killing) ann.onServer((player) => countTask(player, TaskCondition.KillMonsters, 1000));
    ann.send(TaskRequest.complete, tid);
  }
  const before = ann.onServer(powerOf);
  expect(ann.send(TurnupRequest.rebirth).last(PlayerPush.revolveLife)).toEqual({ grade: 1, turnupNum: 1 });
  expect(ann.onServer(powerOf)).toBeGreaterThan(before);
  expect(ann.onServer(cardOf).relife).toBe(1);
  expect(ann.attempt(TurnupRequest.rebirth)).toContain("unfinished rebirth tasks");
  // A task of the former grade can no longer be completed.
  expect(ann.attempt(TaskRequest.complete, killing)).toBeTruthy();
});
