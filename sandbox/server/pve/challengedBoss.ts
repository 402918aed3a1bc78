import type { Player } from "@sandbox/server/runtime";
import { type DailyChallenges, dailyChallenges } from "./dailyChallenges";
import { type RankedBoss, rankedBoss } from "./rankedBoss";

interface ChallengedBoss extends Omit<RankedBoss, "fights" | "isSpent" | "hurt" | "paid"> {
  challenges: Pick<DailyChallenges, "switchId" | "limits" | "steps">;
  /** Tells a player what he has left of the day's challenges. */
  sendCounts(player: Player): void;
}

/** A ranked boss that pays a player only so many times a day, and rewards the damage that he does to it. */
export function challengedBoss({ challenges: terms, sendCounts, ...boss }: ChallengedBoss) {
  const ranked = rankedBoss({
    ...boss,
    fights: () => terms.limits().challenges,
    admit(player, mapId) {
      boss.admit?.(player, mapId);
      challenges.admit(player);
    },
    isSpent: (player) => challenges.of(player).left <= 0,
    hurt: (player) => challenges.check(player),
    paid: (player) => challenges.spend(player),
  });
  const challenges = dailyChallenges({ ...terms, name: boss.name, damageOf: ranked.damageOf, send: sendCounts });
  function sendAll(player: Player): void {
    boss.send(player);
    sendCounts(player);
  }
  return {
    ...ranked,
    challenges,
    sendAll,
    feature: {
      ...ranked.feature,
      onNewDay: sendAll,
      onLogin(player: Player): void {
        ranked.feature.onLogin(player);
        sendCounts(player);
      },
    },
  };
}
