/*
 * Shows the weapon's attributes in two sheets that share one base: the base sets the title and
 * hands the sets to `showAttr`, while a subclass supplies just the title key and the sets.
 */
import { App } from "@/core/App";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import { Language } from "@/core/text/Language";
import { AttrbutBaseFrame } from "@/widgets/tips/AttrbutBaseFrame";

abstract class WeaponSheet extends AttrbutBaseFrame {
  protected abstract readonly titleKey: string;

  /**
   * A getter, so each `updateView` takes the present values from `App.lw`, not those from when the
   * sheet was built.
   */
  protected abstract get attrs(): MaybeAttrs[];

  protected override updateView(): void {
    this.parts.titleLab.text = Language.getString(this.titleKey);
    this.showAttr(this.attrs);
  }
}

/** What the weapon gives, but for its souls. */
export class LegendWeaponAttrPop extends WeaponSheet {
  protected override readonly titleKey = "legendweapon20";

  protected override get attrs(): MaybeAttrs[] {
    return [App.lw.mainAttrs(), App.lw.gradeAttrs(), App.lw.stepAttrs()];
  }
}

/** What its grade and its steps give. */
export class LegendWeaponUgAttrPop extends WeaponSheet {
  protected override readonly titleKey = "legendweapon21";

  protected override get attrs(): MaybeAttrs[] {
    return [App.lw.gradeAttrs(), App.lw.stepAttrs()];
  }
}
