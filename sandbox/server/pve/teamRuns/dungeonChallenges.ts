/*
 * Adds purchases to the plain attempts of a dungeon: a daily record counts what was bought, and
 * each purchase raises the attempts left by one.
 */
import { dailyRecord, type Player } from "@sandbox/server/runtime";
import { GoodsReason } from "@/core/goods/protocol";
import type { ChallengePrice } from "@/pve/fallFairy/rules";
import { attempts } from "../../core/attempts";
import { charge } from "../../core/goods/inventory";
import { refuseWithTip } from "../../core/notices";

/** The challenges of a team dungeon. More are sold once a free one is used. */
export function dungeonChallenges(name: string, terms: () => ChallengePrice) {
  const challenges = attempts(name, () => terms().free);
  const today = dailyRecord(`${name}Bought`, () => ({ count: 0 }));
  return {
    ...challenges,
    countsOf(player: Player) {
      const { free: ic } = terms();
      const bc = today.of(player).count;
      // With 2 free, 1 bought and 1 left, 2 + 1 - 1 gives 2 used.
      return { ic, bc, uc: ic + bc - challenges.left(player) };
    },
    buy(player: Player): void {
      // Once the two limits are taken out, what remains in price is the goods to charge.
      const { free, purchases, ...price } = terms();
      const bought = today.of(player);
      if (challenges.left(player) >= free) refuseWithTip("arena7");
      if (bought.count >= purchases) refuseWithTip("shop31");
      charge(player, [price], GoodsReason.Purchase);
      bought.count++;
      challenges.add(player, 1);
    },
  };
}
