/*
 * Joins the fairy card rules to `countHeld` as their source of item counts, and gives out one
 * shared instance.
 */
import { countHeld } from "@/advance/shared/cardTabs";
import { singleton } from "@/core/utils/singleton";
import { FairyCardState } from "./FairyCardState";

/** `App.fairycard`: the player's fairy cards. */
export class FairyCardManager extends FairyCardState {
  constructor() {
    super(countHeld);
  }

  static get instance(): FairyCardManager {
    return singleton(FairyCardManager);
  }
}
