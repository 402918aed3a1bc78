/*
 * Heads an attribute popup and shows one set of attributes: those of the step reached in the
 * opened territory, or undefined before the first step.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { AttrbutBaseFrame } from "@/widgets/tips/AttrbutBaseFrame";
import { territoryAttrs } from "../rules";

/** What the territory gives at its present step. */
export class TerritoryAttrPop extends AttrbutBaseFrame {
  protected override updateView(): void {
    this.parts.titleLab.text = Language.getString("territory1");
    this.showAttr([territoryAttrs(App.territory.getTerritoryStep(this.subtype))]);
  }
}
