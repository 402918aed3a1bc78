import { ActionType } from "@/core/ui/actions/ActionQueueBase";
import { PopupAction } from "@/core/ui/actions/PopupAction";

const BY_ITSELF = 1;

/** Brings up today's envelope when it is its turn. */
export class RedEnvelopesTipsAction extends PopupAction<[]> {
  override readonly actionType = ActionType.OnMainScreen;

  protected override execute(): void {
    this.showPopup("RedEnvelopesTips", [BY_ITSELF]);
  }
}
