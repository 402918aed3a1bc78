/*
 * Sells premium currency in the amounts of the recharge table. A request brings a fee in fen,
 * which is turned into whole yuan and handed to `sell` as both item and price. The currency
 * arrives through `grant`, at once for a ticket or else when the order is paid.
 */
import { arg, defineServerFeature, ensure, found, on, type Player, playerRecord } from "@sandbox/server/runtime";
import * as v from "valibot";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { FEN_PER_YUAN, PlayerPush, PlayerRequest } from "@/core/player/protocol";
import { bonusOf, POINTS_PER_YUAN, type RechargeTier } from "@/shop/recharge/rules";
import { give } from "../core/goods/inventory";
import { type Product, sell } from "./payments";

/** How often the player has bought each tier, by its price. */
const recharges = playerRecord("recharges", (): Record<string, number> => ({}));

const tierOf = (yuan: number): RechargeTier => found(TemplateManager.getRow("rechargetemp", yuan), "no such amount");

const sendCounts = (player: Player) => player.push(PlayerPush.rechargeCounts, recharges.of(player));

const recharge: Product = {
  name: "recharge",
  // Refuses a price without a row in the table. `void` drops the row, as a check returns nothing.
  check: (_player, yuan) => void tierOf(yuan),
  grant(player, yuan) {
    const counts = recharges.of(player);
    // The bonus goes by the count before this purchase, so it is worked out before the count
    // rises. For 30 yuan the first purchase gives 300 + 300 points, the second 300 + 15.
    const count = yuan * POINTS_PER_YUAN + bonusOf(tierOf(yuan), counts[yuan]);
    counts[yuan] = (counts[yuan] ?? 0) + 1;
    give(player, [{ tid: Currency.point, count }], GoodsReason.Reward);
    sendCounts(player);
  },
};

export default defineServerFeature({
  products: [recharge],
  requests: [
    // An order with a subject is for the feature that sells it.
    on(PlayerRequest.charge, [null, null, null, v.strictObject({ total_fee: arg.count })], (player, ...args) => {
      // 600 fen make 6 yuan, while 650 make 6.5 and are refused before any tier is looked up.
      const yuan = args[3].total_fee / FEN_PER_YUAN;
      ensure(Number.isInteger(yuan), "no such amount");
      sell(player, recharge, yuan, yuan);
    }),
  ],
  onLogin: sendCounts,
});
