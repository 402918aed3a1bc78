import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { AttrValues } from "@/core/attributes/attributeKeys";
import { Language } from "@/core/text/Language";
import { PopUI } from "@/core/ui/views/PopUI";
import {
  type AttributeSheetParts,
  type AttributeShowParts,
  attributeShowFrameSkin,
  type SpecialAttrParts,
  specialAttrTipsSkin,
} from "./AttrbutBaseFrame.skin";

/** Lists the summed attributes of a growth system. A subclass collects them in `updateView` for `showAttr`. */
abstract class AttributeSheet<P extends AttributeSheetParts> extends PopUI<P> {
  /** The part or son type to sum up. */
  subtype = 0;

  override preData(subtype?: unknown): void {
    if (typeof subtype === "number") this.subtype = subtype;
    if (this.initFinish) this.updateView();
  }

  showAttr(records: readonly (AttrValues | undefined)[]): void {
    const lines = AttributeUtil.getAttrArrByTemp(AttributeUtil.multiAttrAdd2(records));
    this.parts.attrLab.richText = AttributeUtil.addColor(lines.join("\n")) || Language.getString("attr_sheet_empty");
  }

  protected override initEvent(): void {
    this.onTap(this.parts.closeBtn, this.__closeBtnHandler);
  }

  protected override initData(): void {
    this.updateView();
  }

  /** Hook: fills the sheet. */
  protected updateView(): void {}
}

export class AttrbutBaseFrame extends AttributeSheet<AttributeShowParts> {
  constructor() {
    super("AttributBaseFrame", attributeShowFrameSkin);
  }

  protected override initData(): void {
    super.initData();
    this.showBdSkillInfo();
  }

  /** Hook: a system with a skill fills the skill block instead of hiding it. */
  protected showBdSkillInfo(): void {
    this.parts.bdSkillGroup.visible = false;
  }
}

/** The sheet with a free text, `specialAttrLab`, beneath the attributes. */
export class SpecialAttrTips extends AttributeSheet<SpecialAttrParts> {
  constructor() {
    super("SpecialAttrTips", specialAttrTipsSkin);
  }
}
