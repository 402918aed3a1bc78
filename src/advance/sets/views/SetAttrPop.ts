/*
 * Lists the attributes that `attrsOf` adds up for a model. `preData` stores what to show and
 * `updateView` reads it, drawing nothing while no model has been given. Without a set, the total
 * covers all sets of the system.
 */
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { AttrbutBaseFrame } from "@/widgets/tips/AttrbutBaseFrame";
import type { SetManager } from "../SetManager";

/** All that one set and its pieces give. */
export class SetAttrPop extends AttrbutBaseFrame {
  private shown: [model: SetManager, set: UpgradeTemp | undefined] | undefined;

  override preData(model?: SetManager, set?: UpgradeTemp): void {
    // Stored before the base method runs, so that a draw started from there would already find the
    // new arguments.
    this.shown = model && [model, set];
    super.preData();
  }

  protected override updateView(): void {
    if (!this.shown) return;
    const [model, set] = this.shown;
    this.parts.titleLab.text = Language.getString(model.system.texts.attrTitle);
    this.showAttr([model.attrsOf(set)]);
  }
}
