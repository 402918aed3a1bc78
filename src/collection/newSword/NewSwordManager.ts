/*
 * Ties the sword rules of NewSwordState to the running client, which supplies the item counts, the
 * condition test and the super-VIP grade. Stars and exp start empty and are mirrored in from the
 * server's pushes.
 */
import { countHeld } from "@/advance/shared/cardTabs";
import { App } from "@/core/App";
import { checkReachByCondType } from "@/core/conditions/addCondition";
import type { EventName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { singleton } from "@/core/utils/singleton";
import { NewSwordState } from "./NewSwordState";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    NEW_SWORD_STAR: [];
    NEW_SWORD_UP: [];
  }
}

/** After these, a sword may grow. */
export const SWORD_EVENTS: readonly EventName[] = [
  GEvent.NEW_SWORD_STAR,
  GEvent.NEW_SWORD_UP,
  GEvent.GOODS_UPDATE,
  GEvent.VIP_INFO_UPDATE,
];

/** `App.ns`: the player's new swords. */
export class NewSwordManager extends NewSwordState {
  constructor() {
    // The grade is wrapped in a function, so `App.vip` is read when a rule asks, not at
    // construction.
    super({ countOf: countHeld, test: checkReachByCondType, svipGrade: () => App.vip.svipGrade });
  }

  static get instance(): NewSwordManager {
    return singleton(NewSwordManager);
  }
}
