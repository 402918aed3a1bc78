/*
 * Adapts the sword card for choosing a fighter: it drops the fight mark and the red dot, and lets
 * the first cards rise and fade in one after the other.
 */
import { App } from "@/core/App";
import { Tween } from "@/engine";
import { NewSwordCardItem } from "./NewSwordCardItem";

const ENTERING = 12;
const PER_ROW = 3;
const RISE = { from: 100, ms: 100 } as const;

/** A sword to choose for a fight position. */
export class NewSwordFightCardItem extends NewSwordCardItem {
  protected override readonly showsFight = false;

  protected override initData(): void {
    if (!App.gamesetting.tweenPlay || this.itemIndex >= ENTERING) return;
    this.set({ shiftY: RISE.from, alpha: 0 });
    // Later cards start later: index 0 starts at once, and index 11, the last one that is
    // animated, waits 400 ms.
    const wait = RISE.ms * Math.floor((this.itemIndex + 1) / PER_ROW);
    Tween.get(this).wait(wait).to({ shiftY: 0, alpha: 1 }, RISE.ms);
  }

  protected override hasDot(): boolean {
    return false;
  }
}
