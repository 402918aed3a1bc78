/*
 * Turns the work a player's factory has stocked up into products and hands them over. Collecting
 * also restarts the timer, so each collection begins a new wait.
 */
import { ensure, MINUTE, type Player, playerTimer } from "@sandbox/server/runtime";
import { GoodsReason } from "@/core/goods/protocol";
import { FACTORY_PRODUCT } from "@/warband/factory/protocol";
import { productOfWork, workForProduct, workOf } from "@/warband/factory/rules";
import { giveOrMail } from "../../social/mail/mail";
import { bonds, settle, stocks } from "./bonds";
import { sendFactory } from "./news";

/** Lights the dot of a player who has stayed online since the last product was collected. */
export const productMade = playerTimer("factoryProduct", sendFactory);

export function awaitProduct(player: Player): void {
  // Rounded up to whole minutes: a quotient of 2.5 waits 3 minutes.
  productMade.set(player, player.now + Math.ceil(workForProduct(1) / workOf(1, false)) * MINUTE);
}

export function collect(player: Player): void {
  // The player's own bonds are settled before the stock is read.
  for (const bond of Object.values(bonds.of(player.world).bound)) {
    if (bond.owner === player.id) settle(player.world, bond);
  }
  const stock = stocks.of(player);
  const count = productOfWork(stock.work);
  ensure(count > 0, "nothing to collect");
  // Only whole products are paid for, so leftover work counts toward the next.
  stock.work -= workForProduct(count);
  stock.collected = player.second;
  awaitProduct(player);
  giveOrMail(player, [{ tid: FACTORY_PRODUCT, count }], GoodsReason.Reward);
}
