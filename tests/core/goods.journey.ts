/*
 * Orders goods as a game master and checks the client's counts, first at once and then after the
 * sandbox has restarted.
 */
import { SampleGoods } from "@sandbox/content/core/goods/sampleGoods";
import { expect, type Game, journey } from "@tests/driver";
import { GmRequest } from "@/core/common/gmProtocol";
import { Currency } from "@/core/goods/currencies";

const CURIO = SampleGoods.curio(7);

/**
 * Counts come back in the order of the ids given.
 */
const countsOf = (game: Game, ...tids: number[]) =>
  game.evaluate(({ App }, ids) => ids.map((tid) => App.goods.getCountByTId(tid)), tids);

const sendGmOrder = (game: Game, text: string) =>
  game.evaluate(({ App }, order) => App.socket.sendArgs(order.id, order.text), { id: GmRequest.run, text });

journey("goods from a game master are counted, also after the sandbox restarts", async ({ game, sandbox }) => {
  await game.login("veteran");
  // Taken first, so the checks rest on the difference and not on what the player already owns.
  const [curios = 0, gold = 0] = await countsOf(game, CURIO, Currency.gold);

  await sendGmOrder(game, `give '${CURIO}' '5'`);
  await sendGmOrder(game, `give '${Currency.gold}' '700'`);
  expect(await countsOf(game, CURIO, Currency.gold)).toEqual([curios + 5, gold + 700]);

  // The restart comes before the reload, so the client reads what outlived the server.
  await sandbox.restart();
  await game.reload();
  expect(await countsOf(game, CURIO, Currency.gold)).toEqual([curios + 5, gold + 700]);
});
