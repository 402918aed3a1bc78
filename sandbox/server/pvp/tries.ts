import { dailyRecord, ensure, type Player } from "@sandbox/server/runtime";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { type TryRules, tryOffer } from "@/pvp/shared/tries";
import { charge } from "../core/goods/inventory";
import { refuseWithTip } from "../core/notices";

/** The fights that a mode grants each day, and those that are bought or come from tickets. */
export function dailyTries(name: string, rules: () => TryRules) {
  const today = dailyRecord(name, () => ({ count: rules().daily, bought: 0 }));
  return {
    of: today.of,

    use(player: Player): void {
      const record = today.of(player);
      if (record.count <= 0) refuseWithTip("southrelic28");
      record.count--;
    },

    add(player: Player, count: number): void {
      today.of(player).count += count;
    },

    buy(player: Player, count: number): void {
      const record = today.of(player);
      const offer = tryOffer(record, rules()) ?? refuseWithTip("co30");
      ensure(count > 0 && offer.bought + count <= offer.most, "more than are sold");
      charge(player, [{ tid: Currency.point, count: count * offer.price }], GoodsReason.Purchase);
      record.bought += count;
      record.count += count;
    },
  };
}
