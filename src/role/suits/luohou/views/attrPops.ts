import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { AttrbutBaseFrame } from "@/widgets/tips/AttrbutBaseFrame";
import { Line } from "../lines";

abstract class LineAttrPop extends AttrbutBaseFrame {
  protected suit = App.equip.line(Line.Luohou);

  override preData(line: Line): void {
    this.suit = App.equip.line(line);
    super.preData();
  }
}

/** The sum of a line's worn pieces and its suit skill. */
export class LuohouAttrPop extends LineAttrPop {
  protected override updateView(): void {
    this.parts.titleLab.text = Language.getString("suit10");
    this.showAttr(this.suit.stepAttrs());
  }
}

/** The sum of a line's part upgrades and its fetter. */
export class LuohouUgAttrPop extends LineAttrPop {
  protected override updateView(): void {
    this.parts.titleLab.text = Language.getString("godsuit82");
    this.showAttr(this.suit.upgradeAttrs());
  }
}
