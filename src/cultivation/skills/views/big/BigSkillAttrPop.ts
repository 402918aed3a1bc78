import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { AttrbutBaseFrame } from "@/widgets/tips/AttrbutBaseFrame";
import { BIG_SKILL_EVENTS } from "../../skillEvents";

/** What the big skills add: by their grade, their stars and the pills. */
export class BigSkillAttrPop extends AttrbutBaseFrame {
  protected override initEvent(): void {
    super.initEvent();
    this.refreshOn(BIG_SKILL_EVENTS, this.updateView);
  }

  protected override updateView(): void {
    this.parts.titleLab.text = Language.getString("skill109");
    this.showAttr(App.skillGrowth.big.attrs());
  }
}
