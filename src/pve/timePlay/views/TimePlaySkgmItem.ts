import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { SkgmSmallItem } from "@/shikigami/lineup/views/SkgmSmallItem";

/** A companion for the up selection, ticked while it is in it. */
export class TimePlaySkgmItem extends SkgmSmallItem {
  protected override dataChanged(card: UpgradeTemp): void {
    super.dataChanged(card);
    this.parts.useImg.visible = App.timeplay.getIsUpBySub(card.sonType);
  }
}
