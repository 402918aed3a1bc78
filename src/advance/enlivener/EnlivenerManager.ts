import { SetManager } from "@/advance/sets/SetManager";
import { CardManager } from "@/advance/shared/CardManager";
import { singleton } from "@/core/utils/singleton";
import { enlivenerSystem } from "./enlivenerSystem";
import { equipSystem } from "./equipSystem";

/** `App.el`: the player's enlivener, with the equipment that it has besides its cards. */
export class EnlivenerManager extends CardManager {
  readonly equip = new SetManager(equipSystem);

  constructor() {
    super(enlivenerSystem);
  }

  static get instance(): EnlivenerManager {
    return singleton(EnlivenerManager);
  }
}
