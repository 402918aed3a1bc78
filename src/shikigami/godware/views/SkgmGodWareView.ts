/*
 * Narrows the inherited list of sets to the rows whose p1 equals one element, which the owner of
 * the view passes to show.
 */
import { SetView } from "@/advance/sets/views/SetView";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";

/** The god wares of one element. */
export class SkgmGodWareView extends SetView {
  private element = 0;

  constructor() {
    super(App.godware, "SkgmGodWareView");
  }

  show(element: number): void {
    this.element = element;
    // Before the set-up has finished the element is only stored; sets() reads it when it is next
    // called.
    if (this.initFinish) this.listSets();
  }

  protected override sets(): UpgradeTemp[] {
    return super.sets().filter(({ p1 }) => Number(p1) === this.element);
  }
}
