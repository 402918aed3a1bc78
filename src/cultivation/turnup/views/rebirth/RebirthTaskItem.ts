import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { ClaimRow } from "@/widgets/kit/ClaimRow";
import { ClaimState } from "@/widgets/kit/claimState";

/** A task of the present grade. The guide may point at the first that can be claimed. */
export class RebirthTaskItem extends ClaimRow {
  protected override dataChanged(entry: ClaimEntry): void {
    super.dataChanged(entry);
    if (this.itemIndex === 0 && entry.state === ClaimState.Claimable) {
      App.guide.execute(GuideView.Rebirth, 2, this.parts.action);
    }
  }
}
