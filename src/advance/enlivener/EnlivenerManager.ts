import { CardManager } from "@/advance/shared/CardManager";
import { countHeld } from "@/advance/shared/cardTabs";
import type { EventName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { singleton } from "@/core/utils/singleton";
import { EquipState } from "./EquipState";
import { enlivenerSystem } from "./enlivenerSystem";

export const EQUIP_EVENTS: readonly EventName[] = [GEvent.ENLIVENER_EQUIP, GEvent.GOODS_UPDATE];

/** `App.el`: the player's enlivener, with the equipment that it has besides its cards. */
export class EnlivenerManager extends CardManager {
  readonly equip = new EquipState(countHeld);

  constructor() {
    super(enlivenerSystem);
  }

  static get instance(): EnlivenerManager {
    return singleton(EnlivenerManager);
  }
}
