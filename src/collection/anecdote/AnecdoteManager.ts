import { countHeld } from "@/advance/shared/cardTabs";
import type { EventName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { singleton } from "@/core/utils/singleton";
import { AnecdoteMaster, type SuitRecord } from "./protocol";
import { SuitState } from "./SuitState";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** Anecdotes or relics have changed. */
    ANECDOTE_INFO: [];
  }
}

/** After these, a card may grow. */
export const ANECDOTE_EVENTS: readonly EventName[] = [GEvent.ANECDOTE_INFO, GEvent.GOODS_UPDATE];

/** `App.anecdote`: the cards that tell of strange things. */
export class AnecdoteManager extends SuitState {
  constructor(readonly shanHaiStarInfo: SuitRecord = {}) {
    super({ card: AnecdoteMaster.Card, suit: AnecdoteMaster.Suit }, countHeld, shanHaiStarInfo);
  }

  static get instance(): AnecdoteManager {
    return singleton(AnecdoteManager);
  }
}

/** `App.timeHoly`: the relics of time. */
export class TimeHolyManager extends SuitState {
  constructor(readonly timeHolyInfo: SuitRecord = {}) {
    super({ card: AnecdoteMaster.RelicCard, suit: AnecdoteMaster.RelicSuit }, countHeld, timeHolyInfo);
  }

  static get instance(): TimeHolyManager {
    return singleton(TimeHolyManager);
  }
}
