/**
 * Some cards have a special effect that counts once for each card that the player owns of their kind, or that works only
 * from a certain star on.
 */
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GrowthType, growthKey } from "@/core/player/protocol";
import { clamp } from "@/engine/math";
import type { CardState } from "./CardState";

const recordOf = ({ attrext }: UpgradeTemp) => (attrext ? TemplateManager.getAttriTempsById(attrext + 1) : undefined);

const mostCounted = (card: UpgradeTemp): number | undefined => recordOf(card)?.calcmax;

/** How many times a card's special effect counts. */
export function timesSpecial(state: CardState, card: UpgradeTemp): number {
  const { calcmax: most, calcstar = 0 } = recordOf(card) ?? {};
  if (state.getStarGrade(card.sonType) < calcstar) return 0;
  return most ? clamp(state.activeCards().length, 1, most) : 1;
}

/** The counters that the descriptions of such effects show. */
export function growthCounters(state: CardState): Record<string, number> {
  const growing = state.getAllTemp().filter(mostCounted);
  const owned = state.activeCards().length;
  return Object.fromEntries(
    growing.map(({ masType, sonType }) => [growthKey(GrowthType.OwnedCards, masType, sonType), owned]),
  );
}
