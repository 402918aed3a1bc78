import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { Alert, type AlertRequest } from "@/core/ui/Alert";
import { ActionType } from "@/core/ui/actions/ActionQueueBase";
import { UnaskedPopupAction } from "@/core/ui/actions/UnaskedPopupAction";
import { escapeMarkup } from "@/engine/text/markup";
import { CopyState } from "./protocol";

interface Invitation {
  /** The server second from which on nobody waits any more. */
  endSecond: number;
  answer(accepts: boolean): void;
}

/** The partner asks the player along. As a yes leads away at once, this takes the place of no other question. */
export class InvitationAction extends UnaskedPopupAction<[Invitation]> {
  override readonly actionType = ActionType.OverPages;

  protected override execute(): void {
    const [{ endSecond, answer }] = this.paramData;
    const { isMarried, partnerName } = App.cp.cpInfo;
    // The two may have gone in already, as the player has asked as well.
    const isOpen = App.cp.cpCamInfo.state === CopyState.Invited && App.clock.serverSecond < endSecond;
    if (!isMarried || !isOpen) {
      this.overAction();
      return;
    }
    const question: AlertRequest = {
      message: Language.getString("cp_cam_invited", escapeMarkup(partnerName)),
      title: Language.getString("5"),
      buttons: Alert.YES | Alert.NO,
      endSecond,
      confirm: () => answer(true),
      cancel: () => answer(false),
    };
    this.showPopup("BaseAlert", [question]);
  }
}
