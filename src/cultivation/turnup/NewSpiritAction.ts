import type { UpgradeTemp } from "@/core/config/rows";
import { PopupAction } from "@/core/ui/actions/PopupAction";

/** Presents a star spirit that has come with a house's yield, once the yield itself has been seen. */
export class NewSpiritAction extends PopupAction<[spirit: UpgradeTemp]> {
  protected override execute(): void {
    this.showPopup("StarSpiritSkillPop", this.paramData);
  }
}
