/*
 * Binds the shared card logic to the description in `fashionSystem`, and adds only the access to
 * one shared instance.
 */
import { CardManager } from "@/advance/shared/CardManager";
import { singleton } from "@/core/utils/singleton";
import { fashionSystem } from "./fashionSystem";

/** `App.fashion`: the player's costumes. */
export class FashionManager extends CardManager {
  constructor() {
    super(fashionSystem);
  }

  static get instance(): FashionManager {
    return singleton(FashionManager);
  }
}
