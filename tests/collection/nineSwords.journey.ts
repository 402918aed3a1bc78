import { nineSwordsOf } from "@sandbox/server/collection/nineSwords";
import { countTask } from "@sandbox/server/guide/tasks/taskBook";
import { TaskCondition } from "@/guide/task/protocol";
import { dismissShows } from "../advance/cardSteps";
import { expect, journey } from "../driver";

journey("a sword is won by its tasks, raised and worn", async ({ game }) => {
  await game.login("veteran");
  await game.onServer((player) => countTask(player, TaskCondition.KillMonsters, 1000));
  await game.openFrame("NineFairySwordShowFrame");
  for (const _task of [1, 2, 3]) {
    await game.tap("领取[0]");
    await game.advance(1500);
  }
  await game.tap("NineFairySwordShowView > actBtn");
  await dismissShows(game);
  // The show of the sword over, its page goes on to the next one.
  expect(await game.textOf("NineFairySwordShowView > descLab")).toContain("寒渊");

  await game.openFrame("NineFairySwordFrame");
  await game.tap("NineFairySwordView > upStarBtn");
  await game.tap("NineFairySwordView > illBtn");
  await game.advance(1000);
  expect(await game.onServer((player) => nineSwordsOf(player).getGrade(1))).toBe(2);
  await game.reload();
  expect(await game.evaluate(({ App }) => [App.nfs.getGrade(1), App.nfs.getCurIll(), App.player.model.w])).toEqual([
    2,
    1,
    "7541",
  ]);
});
