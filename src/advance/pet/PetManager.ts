/*
 * Runs the shared card logic on the rules in petSystem, with one instance for the whole app.
 */
import { CardManager } from "@/advance/shared/CardManager";
import { singleton } from "@/core/utils/singleton";
import { petSystem } from "./petSystem";

/** `App.pet`: the player's pets. */
export class PetManager extends CardManager {
  constructor() {
    super(petSystem);
  }

  static get instance(): PetManager {
    return singleton(PetManager);
  }
}
