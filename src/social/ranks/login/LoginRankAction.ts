import { CommonMsgProxy } from "@/core/common/CommonMsgProxy";
import { ActionType } from "@/core/ui/actions/ActionQueueBase";
import { PopupAction } from "@/core/ui/actions/PopupAction";
import type { LoginPopRow } from "./loginRanks";

const POPUPS: Readonly<Record<number, string>> = { 1: "LoginRankPop1", 2: "LoginRankPop2" };

/** Shows the leaders of one list, and not again that day. */
export class LoginRankAction extends PopupAction<[row: LoginPopRow, key: string]> {
  override readonly actionType = ActionType.OnMainScreen;

  protected override execute(): void {
    const [{ popType }, key] = this.paramData;
    const popup = POPUPS[popType];
    if (popup) this.showPopup(popup, [key]);
    else this.overAction();
  }

  protected override popupClosed(): void {
    CommonMsgProxy.dayLoginRpClick(Number(this.paramData[1]));
  }
}
