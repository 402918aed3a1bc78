/*
 * Sells packs whose buyer picks one main and one extra item. The picks are looked up by index and
 * go to `buyShopGoods` as extras, which adds the limits, the price and the counting.
 */
import { arg, defineServerFeature, ensure, found, on, type Player } from "@sandbox/server/runtime";
import { TAILOR_SHOP, TailorRequest } from "@/shop/tailor/protocol";
import { tailorChoices } from "@/shop/tailor/rules";
import { buyShopGoods } from "./shopGoods";

function buy(player: Player, rowId: number, mainIndex: number, extraIndex: number): void {
  const { main, extra } = tailorChoices(rowId);
  // Looked up before the purchase, so a wrong index costs nothing.
  const chosen = [found(main[mainIndex], "no such choice"), found(extra[extraIndex], "no such choice")];
  ensure(buyShopGoods(player, rowId, 1, chosen).selltype === TAILOR_SHOP, "not a tailor-made pack");
}

export default defineServerFeature({
  requests: [on(TailorRequest.buy, [arg.count, arg.natural, arg.natural], buy)],
});
