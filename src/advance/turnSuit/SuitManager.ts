import { allCardSystems } from "@/advance/shared/growthOwners";
import { TurnSuitManager } from "@/advance/shared/light/TurnSuitManager";
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { isopen } from "@/core/switches/switchTests";
import { singleton } from "@/core/utils/singleton";
import { TURN_SUIT_SWITCH } from "./protocol";
import { SuitState } from "./SuitState";

/** `App.turnSuits`. Their grades arrive with the light grades, in the record of `App.ts`. */
export class SuitManager extends SuitState {
  constructor() {
    super(TurnSuitManager.instance.suitInfo, {
      starOf: ({ masType, sonType }) => App.tool.getUpStarGrade(masType, sonType),
      awakeStarOf: ({ masType, sonType }) => App.tool.getAwakeStar(masType, sonType),
    });
  }

  static get instance(): SuitManager {
    return singleton(SuitManager);
  }

  /** The events after which a verdict may have changed. Ask once all features have registered. */
  get events(): EventName[] {
    const ofCards = allCardSystems().flatMap(({ system }) => [
      system.channels.star?.event,
      system.channels.awake?.event,
    ]);
    return [...new Set([GEvent.TURN_SUIT, ...ofCards.flatMap((event) => event ?? [])])];
  }

  readonly dot = (suit: number): boolean => isopen(TURN_SUIT_SWITCH, false) && this.raise(suit).ok;

  readonly anyDot = (): boolean => this.suits().some(({ sonType }) => this.dot(sonType));
}
