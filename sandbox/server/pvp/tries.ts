/*
 * Builds the daily fights of a mode from two counters: the fights left, and how many were bought
 * today. Bought fights join the same stock that `use` draws on.
 */
import { dailyRecord, ensure, type Player } from "@sandbox/server/runtime";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { type TryRules, tryOffer } from "@/pvp/shared/tries";
import { attempts } from "../core/attempts";
import { charge } from "../core/goods/inventory";
import { refuseWithTip } from "../core/notices";

/** The fights that a mode grants each day, and those that it sells. */
export function dailyTries(name: string, rules: () => TryRules) {
  const fights = attempts(name, () => rules().daily);
  const today = dailyRecord(`${name}Bought`, () => ({ bought: 0 }));
  return {
    of: (player: Player) => ({ count: fights.left(player), ...today.of(player) }),
    add: fights.add,

    use(player: Player): void {
      if (fights.left(player) <= 0) refuseWithTip("southrelic28");
      fights.use(player);
    },

    buy(player: Player, count: number): void {
      const record = today.of(player);
      const offer = tryOffer(record, rules()) ?? refuseWithTip("co30");
      // With 2 bought and 5 at most, 3 more pass and 4 are refused; zero and negative counts fail
      // too.
      ensure(count > 0 && offer.bought + count <= offer.most, "more than are sold");
      // Charged first, so a charge that throws leaves both counters unchanged.
      charge(player, [{ tid: Currency.point, count: count * offer.price }], GoodsReason.Purchase);
      record.bought += count;
      fights.add(player, count);
    },
  };
}
