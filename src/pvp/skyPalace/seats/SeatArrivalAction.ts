import { ActionType } from "@/core/ui/actions/ActionQueueBase";
import { PopupAction } from "@/core/ui/actions/PopupAction";
import type { PersonCard } from "@/social/people/PersonCard";

/** Tells that the holder of a seat has come, once nothing else is open. */
export class SeatArrivalAction extends PopupAction<[seat: number, holder: PersonCard]> {
  override readonly actionType = ActionType.OnMainScreen;

  protected override execute(): void {
    this.showPopup("LingXiaoLoginPopUI", this.paramData);
  }
}
