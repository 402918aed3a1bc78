import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { AttrbutBaseFrame } from "@/widgets/tips/AttrbutBaseFrame";
import { weaponAttrs } from "../../godsPlane/rules/weapon";

/** What Athena's weapon gives. It opens with the suit. */
export class AthenaWeaponAttrPop extends AttrbutBaseFrame {
  protected override updateView(): void {
    if (this.subtype === 0) return;
    this.parts.titleLab.text = Language.getString("athena_17");
    this.showAttr(weaponAttrs(App.godsplane));
  }
}
