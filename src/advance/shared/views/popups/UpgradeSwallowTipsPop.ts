/*
 * Describes one kind of pill for one card, with a tier for each star from which the card can take
 * it. The card's star decides the room, and the base class turns the result into texts and the
 * state of the button.
 */
import type { UpgradeTemp } from "@/core/config/rows";
import type { CardManager } from "../../CardManager";
import { pillAttrs } from "../../rules/cardAttrs";
import { costOf } from "../../rules/upgradeRows";
import { BaseSwallowTipsPop, type SwallowTip } from "./BaseSwallowTipsPop";

/** One kind of pill for one card, with the room that each of its stars makes. */
export class UpgradeSwallowTipsPop extends BaseSwallowTipsPop<[cards: CardManager, card: UpgradeTemp, kind: number]> {
  constructor() {
    super("UpgradeSwallowTipsPop");
  }

  protected override eventsOf(cards: CardManager) {
    return cards.events;
  }

  protected override describe(cards: CardManager, card: UpgradeTemp, kind: number): SwallowTip {
    const { sonType, maxgrade } = card;
    const { requests, rules } = cards;
    const pill = cards.pillRow(kind);
    const star = cards.getStarGrade(sonType);
    const swallowed = cards.getStarSwalllow(sonType, kind);
    // The star from which this card takes the pill, or 1 if the kind isn't among those listed for
    // it.
    const unlockStar = cards.pillKinds(card).find((taken) => taken.kind === kind)?.unlockStar ?? 1;
    // With 5 stars at most and the pill unlocked at 3, this gives three tiers, for stars 3, 4 and
    // 5.
    const tiers = Array.from({ length: maxgrade - unlockStar + 1 }, (_, passed) => {
      const index = unlockStar + passed;
      return { index, addnum: cards.getMaxSwallowGrade(sonType, kind, index), upGrade: star };
    });
    return {
      tid: pill ? costOf(pill).tid : 0,
      swallowed,
      room: star < unlockStar ? 0 : cards.getMaxSwallowGrade(sonType, kind),
      attrs: pillAttrs(pill, swallowed),
      tiers,
      verdict: rules.pill(sonType, kind),
      // Where the system uses all pills in one operation, the request names only the card and the
      // kind is left out.
      send: () =>
        cards.system.operations.allPills ? requests.onekeyUsepill(sonType) : requests.newUsePill(sonType, kind),
    };
  }
}
