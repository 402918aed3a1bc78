import { Language } from "@/core/text/Language";
import { LingXiaoMasterView } from "./LingXiaoMasterView";

/** A seat that another mode gives away: nobody is challenged for it here. */
export class LingXiaoOtherGodView extends LingXiaoMasterView {
  constructor(seat: number) {
    super(seat, "LingXiaoOtherGodView");
  }

  protected override updateView(): void {
    super.updateView();
    const { timeTxt, challengeGroup, descTxt } = this.parts;
    timeTxt.visible = challengeGroup.visible = false;
    const [way, title] = [`lx34_${this.seat}`, `yc_27_${this.seat}`].map((key) => Language.getString(key));
    descTxt.richText = Language.getString("lx36", way ?? "", title ?? "");
  }
}
