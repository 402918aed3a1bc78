/*
 * Shows the attributes of the formation passed as `subtype`, with the bonus of its present step on
 * a line of its own.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { SpecialAttrTips } from "@/widgets/tips/AttrbutBaseFrame";
import { stepBonus } from "../ZhenFaState";

/** What a formation gives now. */
export class SkgmZfAttrPop extends SpecialAttrTips {
  protected override updateView(): void {
    const { subtype: formation } = this;
    // 0 is what a page passes when no tab is selected, and there is nothing to show for it.
    if (formation === 0) return;
    this.parts.titleLab.text = Language.getString("zhenfa_11");
    this.showAttr(App.zhenfa.attrsOf(formation));
    const bonus = stepBonus(formation, App.zhenfa.getZhenFaStep(formation));
    this.parts.specialAttrLab.richText = Language.getString("zhenfa_10", bonus);
  }
}
