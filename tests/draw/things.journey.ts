import { expect, journey } from "@tests/driver";
import { held } from "@tests/support/steps";
import { UIConst } from "@/core/ui/UIConst";
import { parsePrize } from "@/draw/shared/prizes";
import { DrawPush } from "@/draw/shared/protocol";
import { BOX_COIN, THING_SOURCE } from "@/draw/things/protocol";

journey("a box fills with coins, and one of the chosen goods is won", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame(UIConst.LOTTERY_SKGM);
  await game.tap("tab_1");
  await game.advance(800);
  const coins = await held(game, BOX_COIN);
  await game.tap("LskgmBoxItem[0]");
  await game.advance(400);
  for (const index of [0, 1, 2, 3, 4]) await game.tap(`LskgmBoxSelItem[${index}] > selBox`);
  const chosen = await game.evaluate(({ App }) => App.lottery.selectedArr);
  expect(chosen).toHaveLength(4);

  await game.tap("openBtn");
  await game.until("RewardBoxFrame");
  expect(await held(game, BOX_COIN)).toBe(coins - 10);
  const results = (await game.pushes(DrawPush.result)).filter(({ t }) => t === THING_SOURCE);
  expect(results.map(({ i }) => chosen.includes(parsePrize(i[0] ?? "").tid))).toEqual([true]);
});
