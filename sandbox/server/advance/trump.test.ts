/*
 * Checks the raising of souls through real requests on a test server: a refused raise costs
 * nothing, and the soul task follows the grade of the soul rather than of its parts.
 */
import { SOUL_CHAPTER, SOUL_CRYSTAL } from "@sandbox/content/advance/trumpSouls";
import { countOf, give } from "@sandbox/server/core/goods/inventory";
import { updateProfile } from "@sandbox/server/core/player/profile";
import { canClaim, heldTasks, skipToTask } from "@sandbox/server/guide/tasks/taskBook";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { AUTO_RAISE, SOUL_TASK, SoulType, TrumpRequest } from "@/advance/trump/protocol";
import { GoodsReason } from "@/core/goods/protocol";
import { TaskType } from "@/guide/task/protocol";

/**
 * The chapter decides whether souls are open. The gift of four crystals is the balance that the
 * refusal cases compare with.
 */
async function playerAt(chapter: number) {
  const ann = (await startTestServer()).login("ann");
  ann.onServer((player) => {
    updateProfile(player, { chapter });
    give(player, `${SOUL_CRYSTAL},4`, GoodsReason.Quiet);
  });
  return ann;
}

it.each([
  ["before the souls open", SOUL_CHAPTER - 2, SoulType.Part, 1],
  ["a soul whose parts lag", SOUL_CHAPTER + 1, SoulType.Soul, 1],
  ["a part that does not exist", SOUL_CHAPTER + 1, SoulType.Part, 99],
])("refuses to raise %s, and spends nothing", async (_name, chapter, masType, sonType) => {
  const ann = await playerAt(chapter);
  // An attempt answers with something truthy when it is refused. The count after it shows that no
  // crystal went before the refusal.
  expect(ann.attempt(TrumpRequest.raise, masType, sonType)).toBeTruthy();
  expect(ann.onServer((player) => countOf(player, SOUL_CRYSTAL))).toBe(4);
});

it("counts a soul's grade for its task, and not those of the parts", async () => {
  const ann = await playerAt(SOUL_CHAPTER + 1);
  ann.onServer((player) => skipToTask(player, TaskType.Main, ({ type }) => type === SOUL_TASK));
  const isDone = () => ann.onServer((player) => heldTasks(player, TaskType.Main).map((task) => canClaim(player, task)));
  // A part's grade alone must leave the task open. The automatic raise then goes on until the
  // rules stop it, far enough here to raise the soul itself.
  ann.send(TrumpRequest.raise, SoulType.Part, 1);
  expect(isDone()).toEqual([false]);
  ann.send(TrumpRequest.autoRaise, AUTO_RAISE, 1);
  expect(isDone()).toEqual([true]);
});
