import { App } from "../../App";
import type { Popup } from "../screens/screenTypes";
import { ActionQueueBase } from "./ActionQueueBase";

/** An action that shows a pop-up and lasts until that is closed. */
export class PopupAction<Params extends unknown[] = unknown[]> extends ActionQueueBase<Params> {
  /** Finishes at once when the pop-up cannot be shown. */
  protected showPopup(id: string, params: readonly unknown[]): void {
    void App.ui.showPopupByName(id, params).then(
      (popup) => this.finishWith(popup),
      (error: unknown) => {
        this.overAction();
        throw error;
      },
    );
  }

  /** Hook: the pop-up has been closed. */
  protected popupClosed(): void {}

  private finishWith(popup: Popup | undefined): void {
    if (!popup) this.overAction();
    popup?.own(() => {
      this.overAction();
      this.popupClosed();
    });
  }
}
