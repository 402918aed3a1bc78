import { countHeld } from "@/advance/shared/cardTabs";
import { singleton } from "@/core/utils/singleton";
import type { LegendWeaponRecord } from "@/items/tips/tipSlots";
import { emptyLegendRecords, LegendWeapon } from "./LegendWeapon";

/** `App.lw`: the player's legend weapon. */
export class LegendWeaponManager extends LegendWeapon {
  /** The weapons that others have shown in the chat and the player has looked at, by player. */
  readonly seen = new Map<number, LegendWeaponRecord>();

  constructor() {
    super(emptyLegendRecords(), countHeld);
  }

  static get instance(): LegendWeaponManager {
    return singleton(LegendWeaponManager);
  }
}
