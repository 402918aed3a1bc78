/*
 * Runs the player's wings on the shared card manager, which gets everything particular to them
 * from `wingSystem`.
 */
import { CardManager } from "@/advance/shared/CardManager";
import { singleton } from "@/core/utils/singleton";
import { wingSystem } from "./wingSystem";

/** `App.pinion`: the player's wings. */
export class PinionManager extends CardManager {
  constructor() {
    super(wingSystem);
  }

  /**
   * The feature reads this in several places and relies on getting the same manager.
   */
  static get instance(): PinionManager {
    return singleton(PinionManager);
  }
}
