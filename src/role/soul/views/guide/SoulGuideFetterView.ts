/*
 * Lists the guide's fetters on the shared fetter page, leaving out the suits the guide hides and
 * ordering the rest by the guide's own comparison.
 */
import { BaseFetterView } from "@/advance/shared/views/fetters/BaseFetterView";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";

/** The fetters among the guide cards. */
export class SoulGuideFetterView extends BaseFetterView {
  constructor() {
    super(App.soul.guide, "SoulGuideFetterView");
  }

  /** Turns to a fetter. */
  preData(sonType?: unknown): void {
    // The comparison is strict, so a son type passed as a string matches nothing.
    if (sonType !== undefined) this.turnTo((fetter) => fetter.sonType === sonType);
  }

  protected override listed(): UpgradeTemp[] {
    return super.listed().filter((fetter) => !App.soul.guide.isHideSuit(fetter));
  }

  protected override sortTemp(a: UpgradeTemp, b: UpgradeTemp): number {
    return App.soul.guide.fetterSort1(a, b);
  }
}
