import { Language } from "@/core/text/Language";
import type { CardManager } from "../../CardManager";
import { POOL_PILLS_PER_STAR } from "../../rules/CardState";
import { poolAttrs } from "../../rules/cardAttrs";
import { BaseSwallowTipsPop, type SwallowTip } from "./BaseSwallowTipsPop";

/** The pill that a system swallows as a whole, with the room that each card's stars make for it. */
export class PillPoolPop extends BaseSwallowTipsPop<[cards: CardManager]> {
  constructor() {
    super("PillPoolPop");
  }

  protected override eventsOf(cards: CardManager) {
    return cards.events;
  }

  protected override describe(cards: CardManager): SwallowTip {
    const tiers = cards
      .getAllTemp()
      .filter(({ hide }) => !(hide && cards.system.poolOmitsHidden))
      .sort(cards.cardSort)
      .map(({ sonType, name = "" }) => {
        const star = cards.getStarGrade(sonType);
        if (star === 0) return Language.getString("advance_pool_locked", name, POOL_PILLS_PER_STAR);
        return Language.getString("advance_pool_card", name, star, star * POOL_PILLS_PER_STAR);
      });
    return {
      tid: cards.system.poolPill ?? 0,
      swallowed: cards.getStarSwalllow(),
      room: cards.getMaxPill(),
      attrs: poolAttrs(cards),
      tiers,
      verdict: cards.rules.poolPill(),
      send: cards.requests.usePill,
    };
  }
}
