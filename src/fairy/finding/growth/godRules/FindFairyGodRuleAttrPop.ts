/*
 * Shows what one god rule gives at its present grade. The subtype is used as the rule's sonType,
 * which finds both the config record and the grade; without a record the title is built with an
 * empty name.
 */
import { levelAttrs } from "@/advance/shared/rules/cardAttrs";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { AttrbutBaseFrame } from "@/widgets/tips/AttrbutBaseFrame";
import { FairyTrack } from "../../protocol";

export class FindFairyGodRuleAttrPop extends AttrbutBaseFrame {
  protected override updateView(): void {
    const rule = rowOf(FairyTrack.GodRules, this.subtype);
    this.parts.titleLab.text = Language.getString("ff_31", rule?.name ?? "");
    this.showAttr([levelAttrs(rule, App.ff.getGodRuleGradeBySub(this.subtype))]);
  }
}
