/*
 * Plays the draws of LotteryFrame's two kinds, the universe and the god suit, and checks won
 * marks, steps and the offer to draw again. Grand prizes are not left to chance: winGrandPrize
 * changes the server's counter before it taps. The first journey spends all draw items beforehand,
 * so that each tap makes a single draw and wins a single grand prize.
 */
import { charge, countOf } from "@sandbox/server/core/goods/inventory";
import { lotteries } from "@sandbox/server/draw/universe";
import { expect, type Game, journey } from "@tests/driver";
import { held } from "@tests/support/steps";
import { GoodsReason } from "@/core/goods/protocol";
import { UIConst } from "@/core/ui/UIConst";
import { LotteryGoods, LotteryKind, LotteryPush } from "@/draw/universe/protocol";

/** The next draw brings a grand prize for certain. */
async function winGrandPrize(game: Game, kind: LotteryKind, view: string): Promise<void> {
  await game.onServer((player) => {
    const info = lotteries.of(player)[kind];
    // With 1 left on the counter the very next draw has to bring the prize. A kind without a
    // record is left alone.
    if (info) info.minimum = 1;
  });
  // The view is part of the target because both views have a button of this name.
  await game.tap(`${view} > oneBtn > drawBtn`);
  await game.until("LotteryResultPop");
  await game.tap("sureBtn");
  await game.advance(300);
}

/** Without draw items the button buys one draw for jade. */
async function spendDrawItems(game: Game): Promise<void> {
  await game.onServer((player) => {
    // Each kind of draw item is charged with exactly the amount held, so nothing remains whatever
    // the player began with.
    const held = Object.values(LotteryGoods).map((tid) => ({ tid, count: countOf(player, tid) }));
    charge(player, held, GoodsReason.Use);
  });
}

journey("a grand prize is marked as won, and the last of a step leads to the next", async ({ game }) => {
  await game.login("veteran");
  await spendDrawItems(game);
  await game.openFrame(UIConst.LOTTERY);
  const marks = (view: string) => game.count(`${view} > getedImg`);

  await winGrandPrize(game, LotteryKind.Universe, "LotteryBestView");
  expect([await marks("LotteryBestView"), await game.textOf("stepTxt")]).toEqual([1, "第1重"]);
  await winGrandPrize(game, LotteryKind.Universe, "LotteryBestView");
  // Two grand prizes complete the first step: one win leaves one mark on it, and the second clears
  // the marks and shows the next step.
  expect([await marks("LotteryBestView"), await game.textOf("stepTxt")]).toEqual([0, "第2重"]);

  await game.tap("神装");
  await winGrandPrize(game, LotteryKind.GodSuit, "LotteryGodSuitView");
  expect(await marks("LotteryGodSuitView")).toBe(1);
  await winGrandPrize(game, LotteryKind.GodSuit, "LotteryGodSuitView");
  await game.reload();
  // For the god suit the change of step is read from the server's record, where the new layer
  // begins with no prizes won.
  expect(await game.onServer((player) => lotteries.of(player)[LotteryKind.GodSuit])).toMatchObject({
    layer: 2,
    ar_items: [],
  });
});

journey("ten cards offer as many draws again, while the day has them", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame(UIConst.LOTTERY);
  const sand = await held(game, LotteryGoods.universe);
  await game.tap("LotteryBestView > oneBtn > drawBtn");
  await game.until("再来10次");
  await game.tap("nextBtn");
  await game.until("再来10次");
  // Two rounds of ten draws at 100 each make 2000.
  expect(await held(game, LotteryGoods.universe)).toBe(sand - 2000);

  await game.tap("backBtn");
  // The day's count is pushed to the client as 1000 without drawing, so that the next tap ends at
  // the hint about the noble rank.
  await game.onServer((player) => player.push(LotteryPush.prizes, { [LotteryKind.Universe]: { used: 1000 } }));
  await game.tap("LotteryBestView > oneBtn > drawBtn");
  await game.until(/是否前往提升贵族等级/);
});
