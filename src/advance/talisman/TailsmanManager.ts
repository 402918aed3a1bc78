/*
 * Runs the shared card manager on the talisman's description; the rules come from `CardManager`,
 * the numbers and names from `talismanSystem`.
 */
import { CardManager } from "@/advance/shared/CardManager";
import { singleton } from "@/core/utils/singleton";
import { talismanSystem } from "./talismanSystem";

/** `App.tailsman`: the player's talismans. */
export class TailsmanManager extends CardManager {
  constructor() {
    super(talismanSystem);
  }

  static get instance(): TailsmanManager {
    return singleton(TailsmanManager);
  }
}
