import { App } from "../../App";
import { Slot } from "../../features/Slot";
import { ActionType } from "./ActionQueueBase";
import { PopupAction } from "./PopupAction";

/** Whether the player is on the chapter map and in no fight. */
export const strollSlot = new Slot<() => boolean>("whether the player is in no fight");

/** Whether a fight is on, or its spoils are still to come. */
export const isFighting = (): boolean => strollSlot.get()?.() === false;

/** Whether a pop-up would cover neither another one, which the player may be about to answer, nor a fight and its spoils. */
export function isAtLeisure(): boolean {
  return !App.layer.hasPopup && !App.ui.isLoading && !isFighting();
}

/** A pop-up for which the player has not asked. */
export class UnaskedPopupAction<Params extends unknown[] = unknown[]> extends PopupAction<Params> {
  override readonly actionType: ActionType = ActionType.OnMainScreen;

  override beforeCheck(): boolean {
    return isAtLeisure();
  }
}
