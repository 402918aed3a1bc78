/*
 * Takes two passes from progress to reward. Progress is counted directly on the server, the claims
 * are made in the client, and the result is read again after a reload. openPass goes from the main
 * view to the boss pass and is needed again after each load.
 */
import { countTask } from "@sandbox/server/guide/tasks/taskBook";
import { countForPass, recordOf } from "@sandbox/server/shop/passes/passBook";
import { expect, type Game, journey } from "@tests/driver";
import { closeRewards } from "@tests/pve/worldSteps";
import { tapGrouped } from "@tests/support/steps";
import { RefiningTask } from "@/items/refining/protocol";
import { PassTask, PassType } from "@/shop/passes/rules";

const openPass = async (game: Game) => {
  await game.tap("GIVE_TICKET");
  await game.tap(`pass_${PassType.Boss}`);
};
/**
 * Locks still drawn on the pass, which fall to zero once it is bought.
 */
const lockedGoods = (game: Game) => game.count("PassView > lockImg");

journey("a pass is bought in its window, loses its locks, and pays all that was reached once", async ({ game }) => {
  await game.login("veteran");
  await game.onServer((player) => countForPass(player, PassType.Boss, 10));
  await openPass(game);
  // Makes sure that there are locks to lose, or the wait for none after the purchase would pass
  // without it.
  expect(await lockedGoods(game)).toBeGreaterThan(0);

  await game.tap("PassView > activeBtn");
  game.page.once("dialog", (dialog) => dialog.accept());
  await game.tap("FLGBuyPopUI > buyBtn");
  await game.until(async () => (await lockedGoods(game)) === 0);
  await game.tap("FLGBuyPopUI > closeBtn");

  await game.tap("PassView > getAllBtn");
  await closeRewards(game);
  // With nothing left to claim, the button sends the player to the fights instead.
  expect(await game.textOf("PassView > getAllBtn")).toBe("前往挑战");
  await game.reload();
  await openPass(game);
  expect(await game.evaluate(({ App }, type) => App.flg.getDataByType(type), PassType.Boss)).toMatchObject({
    gos: [3],
    gss: [3],
    active: true,
  });
});

journey("the day's tasks advance the pass of the war band", async ({ game }) => {
  await game.login("veteran");
  await game.onServer((player) => {
    countTask(player, PassTask.Boss, 5);
    countTask(player, RefiningTask.Claim, 3);
  });
  await tapGrouped(game, "group_tales", "war_band_pass");
  await game.tap("passTasks");
  for (let task = 0; task < 3; task++) {
    // Row 0 is tapped each time, since a claimed row makes way for the next one that is ready.
    await game.tap("PassTaskView > ClaimRow[0] > claimBtn");
    await closeRewards(game);
  }
  await game.tap("passTrack");
  await game.tap("PassView > getAllBtn");
  await closeRewards(game);
  await game.reload();
  expect(await game.onServer((player) => recordOf(player, PassType.WarBand))).toMatchObject({ value: 50, gos: [1] });
});
