/*
 * Builds the shared card manager from the blade's system record and hands out one instance of it.
 */
import { CardManager } from "@/advance/shared/CardManager";
import { singleton } from "@/core/utils/singleton";
import { bladeSystem } from "./bladeSystem";

/** `App.blade`: the player's blades. */
export class BladeManager extends CardManager {
  constructor() {
    super(bladeSystem);
  }

  static get instance(): BladeManager {
    return singleton(BladeManager);
  }
}
