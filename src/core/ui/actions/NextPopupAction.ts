import { PopupAction } from "./PopupAction";

/** Shows a pop-up in its turn, such as after the reward box with which its news has come. */
export class NextPopupAction extends PopupAction<[popupId: string, ...params: unknown[]]> {
  protected override execute(): void {
    const [popupId, ...params] = this.paramData;
    this.showPopup(popupId, params);
  }
}
