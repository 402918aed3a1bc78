import { ActionType } from "./ActionQueueBase";
import { PopupAction } from "./PopupAction";

/** Shows a pop-up once no frame is open. */
export class FuncOpenAction extends PopupAction<[popupId: string, ...params: unknown[]]> {
  override readonly actionType = ActionType.OnMainScreen;

  protected override execute(): void {
    const [popupId, ...params] = this.paramData;
    this.showPopup(popupId, params);
  }
}
