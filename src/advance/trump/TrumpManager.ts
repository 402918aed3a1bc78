import { btnSort, countHeld } from "@/advance/shared/cardTabs";
import { GEvent } from "@/core/events/GEvent";
import { singleton } from "@/core/utils/singleton";
import { SoulState } from "./SoulState";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    TRUMP_SOUL: [];
  }
}

/** `App.trump`: the treasure souls, and two things that the card screens of all systems share. */
export class TrumpManager extends SoulState {
  /** The server second at which a card was last posted to the chat. */
  showTime = 0;
  readonly btnSort = btnSort;
  /** The events after which a soul's verdicts may differ. */
  readonly events = [GEvent.TRUMP_SOUL, GEvent.GOODS_UPDATE] as const;

  constructor() {
    super(countHeld);
  }

  static get instance(): TrumpManager {
    return singleton(TrumpManager);
  }
}
