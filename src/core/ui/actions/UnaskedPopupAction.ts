import { App } from "../../App";
import { ActionType } from "./ActionQueueBase";
import { PopupAction } from "./PopupAction";

/** A pop-up for which the player has not asked. It never comes over another one, which he may be about to answer. */
export class UnaskedPopupAction<Params extends unknown[] = unknown[]> extends PopupAction<Params> {
  override readonly actionType: ActionType = ActionType.OnMainScreen;

  override beforeCheck(): boolean {
    return !App.layer.hasPopup && !App.ui.isLoading;
  }
}
