/*
 * Plays through the deeds of the gods plane: claimed deeds raise a score, the score opens a box,
 * and each box taken moves an index on. That index and the score are read from the server, while
 * the numbers of the boxes on show are read from the client's view.
 */
import { planeOf } from "@sandbox/server/pve/godsPlane/planes";
import { expect, type Game, journey } from "@tests/driver";
import type { Group } from "@/engine";
import { closeRewards } from "./worldSteps";

const passed = (game: Game) => game.onServer((player) => planeOf(player).achvInfo.index);

const boxesShown = (game: Game) =>
  game.evaluate(({ find }) =>
    (find("PlanesAchvView > boxGroup") as Group).children.map((box) => Reflect.get(box, "index")),
  );

async function takeBox(game: Game): Promise<void> {
  await game.tap("PlanesAchvView > rewardGroup > claimBtn");
  await game.advance(1000);
  expect(await game.sees("RewardBoxFrame"), "no reward box covers the figure on its way").toBe(false);
  await closeRewards(game);
  await game.advance(3000);
}

journey("deeds in the gods plane earn a score, and the score its boxes, page by page", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame("OlympusFrame");
  await game.tap("temple9");
  for (const score of [10, 30]) {
    await game.tap("ClaimRow[0] > claimBtn");
    await closeRewards(game);
    expect(await game.onServer((player) => planeOf(player).achvInfo.score)).toBe(score);
  }
  await takeBox(game);
  expect(await passed(game)).toBe(1);

  // Starts one box before the turn of the page: from index 4 a single claim leads to 5, and the
  // view moves on to boxes 5 to 9.
  await game.onServer((player) => Object.assign(planeOf(player).achvInfo, { index: 4, score: 200 }));
  // The values were written on the server, so the client has to load them afresh.
  await game.reload();
  await game.openFrame("PlanesAchvFrame");
  await takeBox(game);
  expect(await passed(game)).toBe(5);
  expect(await boxesShown(game)).toEqual([5, 6, 7, 8, 9]);
});
