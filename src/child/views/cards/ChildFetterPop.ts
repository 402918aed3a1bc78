/*
 * Shows the children's fetters in the shared fetter view and replaces only the text of its
 * progress label.
 */
import { BaseFetterView, type MemberCount } from "@/advance/shared/views/fetters/BaseFetterView";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";

/** The bonds among the children. */
export class ChildFetterPop extends BaseFetterView {
  constructor() {
    super(App.child, "ChildFetterPop");
  }

  /**
   * The parent runs first, so that the text set here is the one that stays.
   */
  protected override showPro(fetter: UpgradeTemp, grade: number, count: MemberCount): void {
    super.showPro(fetter, grade, count);
    this.parts.proLab.richText = Language.getString("child26", fetter.name ?? "", ...count);
  }

  /**
   * The awakening stage has its own wording, set after the parent for the same reason.
   */
  protected override updateAwake(fetter: UpgradeTemp, count: MemberCount): void {
    super.updateAwake(fetter, count);
    this.parts.proLab.richText = Language.getString("child29", fetter.name ?? "", ...count);
  }
}
