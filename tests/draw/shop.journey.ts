/*
 * Buys a ticket in the shop beside the draws, and compares coins and tickets before and after. The
 * waits let each window open before the next tap.
 */
import { expect, journey } from "@tests/driver";
import { held } from "@tests/support/steps";
import { UIConst } from "@/core/ui/UIConst";
import { GoldGoods } from "@/draw/gold/protocol";

journey("what the draws leave buys a ticket", async ({ game }) => {
  await game.login("veteran");
  const [coins, tickets] = [await held(game, GoldGoods.coin), await held(game, GoldGoods.ticket)];
  await game.openFrame(UIConst.LOTTERY_SKGM);
  await game.tap("shopBtn");
  await game.until("LotterySkgmShopView");
  await game.advance(600);
  await game.tap("BaseShopItem[0] > buyBtn");
  await game.advance(600);
  await game.tap("BuyFrame > buyBtn");
  await game.advance(600);
  // One purchase costs ten coins and brings one ticket.
  expect([await held(game, GoldGoods.coin), await held(game, GoldGoods.ticket)]).toEqual([coins - 10, tickets + 1]);
});
