/*
 * Counts a player's daily challenges against a boss and pays for the damage steps he reaches.
 * Purchases, claims and steps reached lie in a daily record, the challenges left in an `attempts`
 * counter, and the damage itself is asked of the caller. The caller must run `check` after damage,
 * because the closing of a day goes by the number of steps stored there.
 */
import { dailyRecord, ensure, found, type Player } from "@sandbox/server/runtime";
import { Currency } from "@/core/goods/currencies";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import type { ChallengeLimits } from "@/pve/modes/steps/challengeLimits";
import { type DamageStep, isStepClaimed } from "@/pve/modes/steps/damageSteps";
import { attempts } from "../core/attempts";
import { charge } from "../core/goods/inventory";
import { ensureOpen } from "../core/switches";
import { giveOrMail, mailUnclaimed } from "../social/mail/mail";
import { refuseEntry } from "../world/maps";

/**
 * `name` keys both the daily record and the attempts, so each boss needs its own.
 */
export interface DailyChallenges {
  name: string;
  switchId: number;
  limits(): ChallengeLimits;
  steps(player: Player): readonly DamageStep[];
  damageOf(player: Player): number;
  send(player: Player): void;
}

/** A day's challenges of a boss: their number, the purchase of more, and the rewards for the damage done in them. */
export function dailyChallenges({ name, switchId, limits, steps, damageOf, send }: DailyChallenges) {
  const records = dailyRecord(
    name,
    () => ({ bought: 0, claimed: 0, reached: 0 }),
    (player, { claimed, reached }) => {
      // With three steps reached and only the first claimed, the second and third are mailed.
      const left = steps(player).filter((_, index) => index < reached && !isStepClaimed(claimed, index));
      mailUnclaimed(
        player,
        left.flatMap(({ goods }) => previewGoods(goods)),
      );
    },
  );
  const challenges = attempts(name, () => limits().challenges);
  return {
    of: (player: Player) => ({ ...records.of(player), left: challenges.left(player), damage: damageOf(player) }),
    admit(player: Player): void {
      if (challenges.left(player) <= 0) refuseEntry("no challenge is left");
    },
    spend(player: Player): void {
      challenges.use(player);
      send(player);
    },
    // All refusals and the charge come before the counters, so a failed purchase adds no challenge
    // and uses none of the day's purchases.
    buy(player: Player): void {
      ensureOpen(player, switchId);
      const { purchases, price } = limits();
      ensure(records.of(player).bought < purchases, "no more today");
      charge(player, [{ tid: Currency.point, count: price }], GoodsReason.Purchase);
      records.of(player).bought++;
      challenges.add(player, 1);
      send(player);
    },
    /** Tells the player of a newly reached step. */
    check(player: Player): void {
      const record = records.of(player);
      // With targets of 100, 200 and 300, damage of 250 gives 2. The day's closing takes this as
      // the first two steps, so targets must rise along the list.
      const reached = steps(player).filter(({ target }) => damageOf(player) >= target).length;
      // The number only ever grows within a day, and blows that reach no new step send nothing.
      if (reached <= record.reached) return;
      record.reached = reached;
      send(player);
    },
    claim(player: Player, index: number): void {
      const record = records.of(player);
      const step = found(steps(player)[index], "no such step");
      // Goes by the present damage and not by `reached`, so a claim does not depend on an earlier
      // `check`.
      ensure(damageOf(player) >= step.target && !isStepClaimed(record.claimed, index), "nothing to claim");
      // Each step has one bit: index 2 adds 4. The shift works on 32 bits, so no more than 32
      // steps can be told apart.
      record.claimed |= 1 << index;
      giveOrMail(player, previewGoods(step.goods), GoodsReason.Reward);
      send(player);
    },
  };
}
