/*
 * Offers a reward that can be claimed once any one condition holds; the terms are written at
 * opening, and the inherited action checks them again.
 */
import type { TriggerEventTemp } from "@/core/config/rows";
import { BaseEventPop } from "./BaseEventPop";
import { plainEventSkin } from "./eventPop.skin";

/** A reward for whoever meets one of its conditions. */
export class CondGetEventPop extends BaseEventPop {
  protected readonly actionKey = "triggevt8";

  constructor() {
    super("CondGetEventPop", plainEventSkin("CondGetEventPop"));
  }

  protected override initEventView(temp: TriggerEventTemp): void {
    this.showConditions(temp);
  }
}
