import type { UpgradeTemp } from "@/core/config/rows";
import type { CardManager } from "./CardManager";
import { systemDot } from "./systemDots";

/** The red-dot checks that every card system has, for a feature to list under its own names. */
export function checksOf(model: () => CardManager) {
  return {
    any: (): boolean => systemDot(model()).check(),
    grade: (): boolean => model().rules.reachesNextGrade(),
    talent: (talent: number): boolean => model().rules.talent(talent).ok,
    poolPill: (): boolean => model().rules.poolPill().ok,
    allCards: (): boolean => model().dots.cards(),
    cardsOfKind: (kind: number): boolean => model().dots.cards(kind),
    card: (card: UpgradeTemp): boolean => model().dots.card(card),
    star: (card: UpgradeTemp): boolean => model().rules.star(card.sonType).ok,
  };
}
