/*
 * Lists the attributes of the small microcosms and then those of the big one, derived anew from
 * App.ff each time the view updates.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { AttrbutBaseFrame } from "@/widgets/tips/AttrbutBaseFrame";
import { bigCosmAttrs, smallCosmAttrs } from "../rules/levels";

/** What all microcosms give together. */
export class FindFairyMicroCosmAttrPop extends AttrbutBaseFrame {
  protected override updateView(): void {
    const { microCosms } = App.ff;
    this.parts.titleLab.text = Language.getString("ff_40");
    this.showAttr([...smallCosmAttrs(microCosms), bigCosmAttrs(microCosms)]);
  }
}
