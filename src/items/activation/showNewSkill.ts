import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { UnaskedPopupAction } from "@/core/ui/actions/UnaskedPopupAction";
import { TipPopManager } from "@/mainui/notices/TipPopManager";

class NewSkillAction extends UnaskedPopupAction<[row: UpgradeTemp, masType: number]> {
  override beforeCheck(): boolean {
    return super.beforeCheck() && !TipPopManager.instance.isAnnouncing;
  }

  protected override execute(): void {
    this.showPopup("CardAndSkillActivityFarme", this.paramData);
  }
}

/** Queues the show of a skill, which flies to its button once the main screen is free. */
export function showNewSkill(row: UpgradeTemp | undefined): void {
  if (row) App.aqueue.addAction(NewSkillAction, row, row.masType);
}
