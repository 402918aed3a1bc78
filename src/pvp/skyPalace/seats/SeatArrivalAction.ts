import { UnaskedPopupAction } from "@/core/ui/actions/UnaskedPopupAction";
import type { PersonCard } from "@/social/people/PersonCard";

/** Tells that the holder of a seat has come, once nothing else is open. */
export class SeatArrivalAction extends UnaskedPopupAction<[seat: number, holder: PersonCard]> {
  protected override execute(): void {
    this.showPopup("LingXiaoLoginPopUI", this.paramData);
  }
}
