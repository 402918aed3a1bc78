import { countOf } from "@sandbox/server/core/goods/inventory";
import { holderOf } from "@sandbox/server/pvp/skyPalace/holders";
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { Seat } from "@/pvp/skyPalace/palace";
import { THRONE_TOKEN } from "@/pvp/skyPalace/seats/rules";

const holds = (game: Game, seat: number): Promise<boolean> =>
  game.onServer(({ id, world }) => holderOf(world, seat).id === id);
const tokensOf = (game: Game): Promise<number> => game.onServer((player) => countOf(player, THRONE_TOKEN));

journey("a player beats the emperor and sits on the throne", async ({ game }) => {
  await game.login("veteran");
  await game.gm("vip 8");
  await game.evaluate(({ SwitchHelps }) => SwitchHelps.openLingXiao());
  await game.tap("building_1");
  await game.until("LingXiaoHallView");
  const tokens = await tokensOf(game);
  await game.tap("LingXiaoHallView > challengeBtn");
  await game.tap("yesBtn");
  await game.until("PvPWinFrame", 200_000);
  await game.tap("PvPWinFrame > closeBtn");
  await game.until("LingXiaoHallView", 30_000);
  expect(await holds(game, Seat.Emperor)).toBe(true);
  expect(await game.sees("LingXiaoHallView > challengeBtn")).toBe(false);
  await game.reload();
  expect(await tokensOf(game)).toBe(tokens - 1);
});
