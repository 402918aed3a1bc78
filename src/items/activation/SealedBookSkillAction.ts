import type { UpgradeTemp } from "@/core/config/rows";
import { PopupAction } from "@/core/ui/actions/PopupAction";

/** Presents something just activated, when it is its turn. The callback runs once the show is over. */
export class SealedBookSkillAction extends PopupAction<
  [row: UpgradeTemp, type: number, grade?: number, callback?: () => void, receiver?: unknown]
> {
  protected override execute(): void {
    const [row, type, grade] = this.paramData;
    this.showPopup("CardAndSkillActivityFarme", [row, type, grade]);
  }

  override overAction(): void {
    super.overAction();
    const [, , , callback, receiver] = this.paramData;
    callback?.call(receiver);
  }
}
