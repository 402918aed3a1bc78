/*
 * Wins a sword by its tasks, raises and wears it, and then lets it trade places with an artifact.
 * What is worn is checked by the look code: "7541" while the sword is in hand and "7501" while the
 * artifact is. The first journey earns the sword, whereas the second sets its grade on the server
 * to get to the exchange at once.
 */
import { nineSwordsOf } from "@sandbox/server/collection/nineSwords";
import { lookOf } from "@sandbox/server/core/player/look";
import { countTask } from "@sandbox/server/guide/tasks/taskBook";
import { artifactSystem } from "@/advance/artifact/artifactSystem";
import { CardPage } from "@/advance/shared/CardPage";
import { TaskCondition } from "@/guide/task/protocol";
import { PassTask } from "@/shop/passes/rules";
import { dismissShows, grow } from "../advance/cardSteps";
import { expect, journey } from "../driver";

journey("a sword is won by its tasks, raised and worn", async ({ game }) => {
  await game.login("veteran");
  await game.onServer((player) => {
    // A thousand of each deed fulfils the tasks, so their rewards can be claimed without a fight.
    for (const deed of [TaskCondition.KillMonsters, PassTask.Boss]) countTask(player, deed, 1000);
  });
  await game.openFrame("NineFairySwordShowFrame");
  for (const _task of [1, 2, 3]) {
    // The index stays 0, because each round takes whichever claim button comes first at that
    // moment.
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
  // Winning the sword gave grade 1 and the star button adds another.
  expect(await game.onServer((player) => nineSwordsOf(player).getGrade(1))).toBe(2);
  await game.reload();
  expect(await game.evaluate(({ App }) => [App.nfs.getGrade(1), App.nfs.getCurIll(), App.player.model.w])).toEqual([
    2,
    1,
    "7541",
  ]);
});

journey("a sword and an artifact take each other's place in the hand, time and again", async ({ game }) => {
  await game.login("veteran");
  await game.onServer((player) => {
    nineSwordsOf(player).gradeInfo.star_1 = 1;
    grow(player, artifactSystem);
  });
  await game.reload();
  // Asks the server for the look, so the client's own picture of it plays no part.
  const held = () => game.onServer((player) => lookOf(player).w);
  // The second round starts with the artifact in hand, which proves the way back to the sword.
  for (const _turn of [1, 2]) {
    await game.openFrame("NineFairySwordFrame");
    await game.tap("NineFairySwordView > illBtn");
    expect(await held()).toBe("7541");
    expect(await game.sees("NineFairySwordView > illBtn")).toBe(false);
    await game.openFrame("ArtifactFrame", CardPage.Cards, 1);
    await game.tap("BaseTrumpView > illBtn");
    expect(await held()).toBe("7501");
  }
});
