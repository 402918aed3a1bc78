/*
 * Describes the pool pill of a card system for the shared pill pop-up, and adds a line about room
 * and a strip of the system's cards. `describe` does both jobs: it refills those two extra parts
 * and returns the tip, so they are renewed with each refresh.
 */
import { Language } from "@/core/text/Language";
import { list, scroller } from "@/engine";
import { caption, spacing } from "@/widgets/theme";
import type { CardManager } from "../../CardManager";
import { POOL_PILLS_PER_STAR } from "../../rules/CardState";
import { poolAttrs } from "../../rules/cardAttrs";
import { CardTile } from "../cards/CardTile";
import { BaseSwallowTipsPop, type SwallowTip } from "./BaseSwallowTipsPop";

const CARD_LIST_HEIGHT = 104;

/** The pill that a system swallows as a whole, with the room that each card's stars make for it. */
export class PillPoolPop extends BaseSwallowTipsPop<[cards: CardManager]> {
  private readonly roomLab = caption();
  private readonly cardList = list({ renderer: CardTile, horizontal: true, gap: spacing.xs });

  constructor() {
    super("PillPoolPop");
    // These rows stand in for the tier list, which stays hidden because `describe` returns no
    // tiers.
    this.parts.roomGroup.addChild(this.roomLab);
    this.parts.roomGroup.addChild(scroller({ height: CARD_LIST_HEIGHT }, this.cardList));
  }

  protected override eventsOf(cards: CardManager) {
    return cards.events;
  }

  protected override describe(cards: CardManager): SwallowTip {
    // Hidden cards are left out only where the system asks for it. The filter also makes a new
    // array, so the sort below doesn't reorder the manager's own list.
    const listed = cards.getAllTemp().filter(({ hide }) => !(hide && cards.system.poolOmitsHidden));
    this.cardList.items = listed.sort(cards.cardSort);
    this.roomLab.richText = Language.getString("advance_pool_room", POOL_PILLS_PER_STAR, cards.totalStars());
    return {
      tid: cards.system.poolPill ?? 0,
      swallowed: cards.getStarSwalllow(),
      room: cards.getMaxPill(),
      attrs: poolAttrs(cards),
      tiers: [],
      verdict: cards.rules.poolPill(),
      send: cards.requests.usePill,
    };
  }
}
