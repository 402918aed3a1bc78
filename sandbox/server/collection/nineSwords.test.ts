/*
 * Plays one player through the nine swords on a test server: the switch, the tasks, the unlocking
 * in order, the raising and the wearing. The steps build on each other, since each refusal is
 * checked just before the step that lifts it.
 */
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { NINE_SWORDS, NineSwordOp, NineSwordPush, NineSwordRequest } from "@/collection/nineSwords/protocol";
import { sumAttrs } from "@/core/attributes/attributeMath";
import { TaskCondition, TaskRequest, TaskType } from "@/guide/task/protocol";
import { PassTask } from "@/shop/passes/rules";
import { lookOf } from "../core/player/look";
import { countTask, heldTasks } from "../guide/tasks/taskBook";
import { nineSwordsOf } from "./nineSwords";

const KILLS = 10_000;
const BOSSES = 100;

it("unlocks one sword after another by their tasks, and raises and wears them", async () => {
  const ann = (await startTestServer()).login("ann");
  const gm = (line: string) => ann.onServer((player) => player.runGmCommand(line));
  // Gives the text of the refusal. The same request unlocks a locked sword and raises an unlocked
  // one.
  const unlock = (sword: number) => ann.attempt(NineSwordRequest.raise, NineSwordOp.Raise, sword);
  const tasks = () => ann.onServer((player) => heldTasks(player, TaskType.NineFairySword).map(({ tid }) => tid));
  expect(unlock(1)).toContain("switch_locked");
  gm("unlock");
  const first = tasks();
  expect(first).toHaveLength(3);
  expect(unlock(1)).toContain("nfs_needs_tasks");

  ann.onServer((player) => {
    countTask(player, TaskCondition.KillMonsters, KILLS);
    countTask(player, PassTask.Boss, BOSSES);
  });
  for (const tid of first) ann.send(TaskRequest.complete, tid);
  // The tasks of the first sword are done by now, yet the second stays closed until the first is
  // really unlocked.
  expect(unlock(2)).toContain("nfs_in_order");
  const pushed = ann.send(NineSwordRequest.raise, NineSwordOp.Raise, 1).last(NineSwordPush.swords);
  // With a single sword unlocked, the sum over all swords equals the power of that one.
  expect(pushed).toMatchObject({ star_1: 1, cap: pushed?.acstar_1 });
  const dodge = () => ann.onServer((player) => sumAttrs(nineSwordsOf(player).allAttrs()).dodge);
  const special = dodge();
  expect(special).toBeGreaterThan(0);
  // The three tasks of the unlocked sword stay in the list, and the three of the next one join
  // them.
  expect(tasks()).toHaveLength(6);

  // The tasks have brought three copies of the sword, of which the second grade takes one and the third two.
  ann.send(NineSwordRequest.raise, NineSwordOp.Raise, 1);
  ann.send(NineSwordRequest.raise, NineSwordOp.Raise, 1);
  expect(unlock(1)).toContain("public015");
  // Two more grades leave the dodge as the first one set it.
  expect(dodge()).toBe(special);
  expect(ann.attempt(NineSwordRequest.wear, NineSwordOp.Wear, 2)).toContain("locked");
  ann.send(NineSwordRequest.wear, NineSwordOp.Wear, 1);
  expect(ann.onServer((player) => lookOf(player).w)).toBe(ann.onServer(() => rowOf(NINE_SWORDS, 1)?.p6));
});
