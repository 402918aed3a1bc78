import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { UpgradeTemp } from "@/core/config/rows";
import { BaseSkgmFightView } from "./BaseSkgmFightView";

/** The bar of a page that shows only active slots. */
export abstract class ActiveFightView extends BaseSkgmFightView {
  protected override checkChange({ sonType }: UpgradeTemp): boolean {
    return App.shikigami.getGradeByType(sonType) > 0;
  }

  /** A slot whose card is there waits only for its activation. */
  protected override refuse(slot: number): void {
    showTip(App.shikigami.getStarTemp(slot) ? "shikigami02" : `shikigami136_${slot}`);
  }
}
