/*
 * Checks the frames shown at the end of a fight, and the tip for a revived boss. The results are
 * samples put straight on the client, so no fight is needed; each journey changes just the fields
 * it is about. The last one also seeds the player, because what a defeat recommends depends on
 * what he owns.
 */
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { give } from "@sandbox/server/core/goods/inventory";
import { updateProfile } from "@sandbox/server/core/player/profile";
import { expect, journey } from "@tests/driver";
import { rideSystem } from "@/advance/ride/rideSystem";
import { GoodsReason } from "@/core/goods/protocol";
import { dismissShows } from "../advance/cardSteps";
import { showResult } from "./sampleResults";

journey("result frames name players as they are called, and never round a living boss away", async ({ game }) => {
  await game.login("ann");
  // The name contains markup on purpose: it has to appear letter for letter and not as bold text.
  await showResult(game, "BossWinFrame", { owner_player: { name: "<b>霸主</b>" } });
  expect(await game.sees("归属者：<b>霸主</b>")).toBe(true);
  expect(await game.sees(/全场最佳/)).toBe(false);
  await game.advance(11_000);
  expect(await game.sees("BossWinFrame")).toBe(false);

  await showResult(game, "NoRewardResultFrame");
  // The sample boss has 1 of 3 life left, which is 33.3 percent. Rounding up gives 34, and so a
  // boss with a sliver of life does not read as 0.
  expect(await game.sees("首领剩余生命：34%")).toBe(true);
});

journey("a result frame does not outlive its map", async ({ game }) => {
  await game.login("ann");
  await showResult(game, "ResultWinFrame");
  await game.evaluate(({ App }) => App.scene.enter(1002));
  await game.advance(500);
  expect(await game.sees("ResultWinFrame")).toBe(false);
});

journey("the tip of an unknown boss does not hold up the next, which leaves after a minute", async ({ game }) => {
  await game.login("ann");
  // 404 stands for no known boss and comes first, so the tip for 1 shows that the queue moves on.
  await game.evaluate(({ announceRevival }) => [404, 1].forEach(announceRevival));
  await game.until("BossReviveTip > 大力牛魔");
  await game.advance(61_000);
  expect(await game.sees("BossReviveTip")).toBe(false);
});

journey("a defeat points to what can be raised at once, and leads there", async ({ game }) => {
  const mount = { tid: itemOf(rideSystem.types.card), count: 1 };
  await game.login("ann", {
    seed(player) {
      updateProfile(player, { chapter: 8 });
      // One ride card is all it takes to have something to raise at once.
      give(player, [mount], GoodsReason.Quiet);
    },
  });
  const lose = () => showResult(game, "MainBossLoseFrame", { r: 2, awards: [] });
  await lose();
  await game.tap("wayBtn");
  await game.until("RideFrame > upStarBtn");
  // The way button must also take the defeat frame off the screen, not just open the ride frame.
  await game.until(async () => !(await game.sees("MainBossLoseFrame")));
  await game.tap("upStarBtn");
  await dismissShows(game);
  await game.tap("RideFrame > closeBtn");
  await game.until("变强后再来挑战");

  // The card has been spent, so the second defeat has no way to offer and advises levelling up
  // instead.
  await lose();
  expect([await game.sees("挂机升级"), await game.sees("wayBtn")]).toEqual([true, false]);
});
