/*
 * Holds the price of a zero pack as a deposit and gives it back after `REFUND_SECONDS`. A received
 * pack stores its deposit and sets a timer under the pack's id; when that fires, `refund` finds
 * the deposit by the same id. The client gets the bought packs and their refund times on login and
 * after each change.
 */
import { defineServerFeature, type Player, playerRecord, playerTimer, SECOND, when } from "@sandbox/server/runtime";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { boughtKey, entryKey } from "@/shop/packs/protocol";
import { priceInGoods } from "@/shop/packs/rules";
import { type ZeroPackEntry, ZeroPackPush } from "@/shop/zero/protocol";
import { REFUND_SECONDS, ZERO_PACKS } from "@/shop/zero/rules";
import { breakNews } from "../social/mail/breakNews";
import { giveOrMail } from "../social/mail/mail";
import { packReceived } from "./packs";

interface Deposit {
  price: GoodsAmount;
  /** The server second at which it comes back. */
  until: number;
}

const deposits = playerRecord("zeroPacks", (): Record<number, Deposit> => ({}));

/**
 * The deposit stays in the record after the refund, because `sendDeposits` takes the list of
 * bought packs from there.
 */
const refund = playerTimer("zeroPackRefund", (player, tid) => {
  const deposit = deposits.of(player)[Number(tid)];
  if (deposit) {
    // Goes by mail if it can't be given directly, as the timer doesn't wait for room in the bag.
    giveOrMail(player, [deposit.price], GoodsReason.Reward);
    breakNews(player, { key: "zero_refund" }, "tip");
  }
  sendDeposits(player);
});

function sendDeposits(player: Player): void {
  const bought = Object.entries(deposits.of(player));
  const entry: ZeroPackEntry = {};
  // Object keys are strings, so the ids are turned back into numbers for the client.
  entry[boughtKey(ZERO_PACKS)] = bought.map(([tid]) => Number(tid));
  for (const [tid, { until }] of bought) entry[`gd_${Number(tid)}`] = until;
  player.push(ZeroPackPush.state, { [entryKey(ZERO_PACKS)]: entry });
}

/** The price of each pack is only held: after some days it comes back. */
export default defineServerFeature({
  timers: [refund],
  listeners: [
    when(packReceived, (player, pack) => {
      const price = priceInGoods(pack);
      // A pack with no price in goods leaves nothing to hold.
      if (pack.mastype !== ZERO_PACKS || !price) return;
      const until = player.second + REFUND_SECONDS;
      deposits.of(player)[pack.tid] = { price, until };
      // `until` is in seconds and the timer takes milliseconds. The deposit is stored first, since
      // both the timer and the push read it.
      refund.set(player, until * SECOND, pack.tid);
      sendDeposits(player);
    }),
  ],
  onLogin: sendDeposits,
});
