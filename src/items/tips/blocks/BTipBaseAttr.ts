/*
 * Lists an attribute record as rows of name and value, with the share of a percentage bonus after
 * each value. Setting the id or the bonus rebuilds the list from both, so they may come in either
 * order.
 */
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { TemplateManager } from "@/core/config/TemplateManager";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { baseAttrSkin } from "./blocks.skin";

/** The lines of an attribute record. */
export class BTipBaseAttr extends BaseUI<PartsOf<typeof baseAttrSkin>> {
  private recordId: number | undefined;
  private bonus = 0;

  constructor() {
    super("BTipBaseAttr", baseAttrSkin);
  }

  set attrId(id: number | undefined) {
    this.recordId = id;
    this.redraw();
  }

  /** A bonus in percent, whose share follows each value. */
  set showGrade(percent: number) {
    this.bonus = percent;
    this.redraw();
  }

  private redraw(): void {
    const record = TemplateManager.getAttriTempsById(this.recordId);
    if (!record) return;
    this.parts.lines.items = AttributeUtil.getAttrArrByTemp(record).map((line) => {
      // "Attack+120" becomes "Attack" and "120", and the plus sign goes back on before the value.
      const [name = "", value] = line.split("+");
      return { name, value: AttributeUtil.addColorAndGrade(value && `+${value}`, this.bonus) ?? "" };
    });
  }
}
