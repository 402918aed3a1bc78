/*
 * Follows one pool from full to empty and through two refills, checking drops and coins together
 * after each stage. Both are compared with the values read at the start, so every expected price
 * is a running total. The stages build on each other and must keep their order.
 */
import { treasuries } from "@sandbox/server/draw/treasury";
import { expect, type Game, journey } from "@tests/driver";
import { held } from "@tests/support/steps";
import { UIConst } from "@/core/ui/UIConst";
import { TREASURY_COIN } from "@/draw/treasury/protocol";
import { dropsLeft, slotsOf, takenOf } from "@/draw/treasury/rules";

const LEFT = 3;

const poolOf = (game: Game) => game.onServer((player) => treasuries.of(player).pool);
/**
 * Counts from the server's pool, so it holds whatever the page shows.
 */
const left = async (game: Game) => dropsLeft(await poolOf(game));

journey("the treasury empties drop by drop, and is then dealt anew for nothing", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame(UIConst.Treasury);
  const [full, coins] = [await left(game), await held(game, TREASURY_COIN)];
  await game.tap("tenBtn > drawBtn");
  await game.until("LotteryResultPop");
  await game.tap("sureBtn");
  // Ten drops at once cost 90.
  expect([await left(game), await held(game, TREASURY_COIN)]).toEqual([full - 10, coins - 90]);

  await game.onServer((player) => {
    const { pool } = treasuries.of(player);
    pool.bg = Object.fromEntries(slotsOf(pool).map((slot) => [slot, { s: pool.ag[slot]?.s ?? 0 }]));
    // With the other slots used up, slot 5 alone keeps drops: three fewer taken leaves three.
    pool.bg[5] = { s: takenOf(pool, 5) - LEFT };
  });
  await game.reload();
  await game.openFrame(UIConst.Treasury);
  expect(await game.textOf("tenBtn > drawBtn")).toBe(`寻宝${LEFT}次`);
  await game.tap("tenBtn > drawBtn");
  await game.until("LotteryResultPop");
  await game.tap("sureBtn");
  // The button draws only what remains, at 10 each: 90 + 3 × 10 = 120 coins spent so far.
  expect([await left(game), await held(game, TREASURY_COIN)]).toEqual([0, coins - 90 - 10 * LEFT]);

  await game.tap("oneBtn > drawBtn");
  // No pop-up is expected from an empty pool, so a fixed stretch of play stands in for `until`.
  await game.advance(1000);
  expect(await game.count("LotteryResultPop")).toBe(0);
  await game.tap("freeBtn");
  await game.advance(500);
  expect([await left(game), await held(game, TREASURY_COIN)]).toEqual([full, coins - 90 - 10 * LEFT]);
  // The button for a price stands where that for nothing stood: a second tap must not pay for another full pool.
  await game.tap("refreshBtn");
  await game.advance(500);
  expect(await held(game, TREASURY_COIN)).toBe(coins - 90 - 10 * LEFT);

  await game.tap("oneBtn > drawBtn");
  await game.until("LotteryResultPop");
  await game.tap("sureBtn");
  await game.tap("refreshBtn");
  await game.advance(500);
  // The single draw and the paid refill together cost 70, which takes the 90 to 160.
  expect([await left(game), await held(game, TREASURY_COIN)]).toEqual([full, coins - 160 - 10 * LEFT]);
});
