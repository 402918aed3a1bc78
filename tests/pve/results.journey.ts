import { expect, journey } from "@tests/driver";
import { showResult } from "./sampleResults";

journey("result frames name players as they are called, and never round a living boss away", async ({ game }) => {
  await game.login("ann");
  await showResult(game, "BossWinFrame", { owner_player: { name: "<b>霸主</b>" } });
  expect(await game.sees("归属者：<b>霸主</b>")).toBe(true);
  expect(await game.sees(/全场最佳/)).toBe(false);
  await game.advance(11_000);
  expect(await game.sees("BossWinFrame")).toBe(false);

  await showResult(game, "NoRewardResultFrame");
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
  await game.evaluate(({ announceRevival }) => [404, 1].forEach(announceRevival));
  await game.until("BossReviveTip > 大力牛魔");
  await game.advance(61_000);
  expect(await game.sees("BossReviveTip")).toBe(false);
});
