import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { BagType } from "@/core/goods/BagType";
import { Language } from "@/core/text/Language";
import { singleton } from "@/core/utils/singleton";
import { affixCount, combinedStar, combineRandomCard, sortByCap } from "./affixes";
import type { RandomCard } from "./protocol";
import { RandomCardState, sortByCap2 } from "./RandomCardState";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The choice of cards to combine has changed. */
    RANDOM_CARD_CHECK_COM: [];
    RANDOM_CARD_COM_RESULT: [cards: readonly RandomCard[]];
    /** A card of a list was ticked, or none is any more. */
    RANDOM_CARD_SEL: [card: RandomCard];
    RANDOM_CARD_CANCEL_SEL: [];
    /** The rows of the pack list may slide in again. */
    CLEAR_TWEEN_FIN: [];
  }
}

export const RANDOM_CARD_EVENTS: readonly EventName[] = [GEvent.RANDOM_CARD_UPDATE, GEvent.GOODS_UPDATE];

/** `App.rc`: the player's random cards, and what is chosen among them. */
export class RandomCardManager extends RandomCardState {
  /** The card that is ticked in a list. */
  fightCard: number | null = null;
  /** The cards to combine: the left one, and the right one. */
  combCards: (number | undefined)[] = [];
  /** Cards that the automatic choice has passed over, so that it offers others. */
  combAutoCards: number[] = [];
  /** The tabs of the pack list whose rows have slid in. */
  tweenIndexs: number[] = [];

  readonly sortByCap = sortByCap;
  readonly sortByCap2 = sortByCap2;
  readonly combineRandomCard = combineRandomCard;

  constructor() {
    super(() => [BagType.RandomCards, BagType.HeldRandomCards].flatMap((bag) => App.goods.getGoodsListByBagType(bag)));
  }

  static get instance(): RandomCardManager {
    return singleton(RandomCardManager);
  }

  /** What comes of a combination whose better card has this star. */
  getDescByStar(star: number): string {
    const made = combinedStar(star);
    return Language.getString("rc_made", made, affixCount(made));
  }
}
