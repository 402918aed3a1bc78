/*
 * Opens the popup that a row's layout number stands for and hands it the list's key. Once that
 * popup closes, the key is reported, which keeps the list from being queued again that day.
 */
import { CommonMsgProxy } from "@/core/common/CommonMsgProxy";
import { UnaskedPopupAction } from "@/core/ui/actions/UnaskedPopupAction";
import type { LoginPopRow } from "./loginRanks";

const POPUPS: Readonly<Record<number, string>> = { 1: "LoginRankPop1", 2: "LoginRankPop2" };

/** Shows the leaders of one list, and not again that day. */
export class LoginRankAction extends UnaskedPopupAction<[row: LoginPopRow, key: string]> {
  protected override execute(): void {
    const [{ popType }, key] = this.paramData;
    const popup = POPUPS[popType];
    // A `popType` without an entry in `POPUPS`, such as 3, opens nothing and ends the action at
    // once.
    if (popup) this.showPopup(popup, [key]);
    else this.overAction();
  }

  protected override popupClosed(): void {
    CommonMsgProxy.dayLoginRpClick(Number(this.paramData[1]));
  }
}
