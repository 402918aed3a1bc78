import type { UpgradeTemp } from "@/core/config/rows";
import type { CardManager } from "./CardManager";

/** Cards that can gain a star, then owned ones, each from the rarest; then the others, from the commonest. */
export function readyFirst(cards: CardManager, a: UpgradeTemp, b: UpgradeTemp): number {
  const rank = ({ sonType }: UpgradeTemp) =>
    cards.rules.star(sonType).ok ? 2 : Number(cards.getStarGrade(sonType) > 0);
  const rarer = (b.qua ?? 0) - (a.qua ?? 0);
  return rank(b) - rank(a) || (rank(a) > 0 ? rarer : -rarer) || (a.sort ?? 0) - (b.sort ?? 0);
}
