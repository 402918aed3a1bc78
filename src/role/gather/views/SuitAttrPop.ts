/*
 * Adds up the attribute records of the active stages and shows the sum in a popup, one attribute a
 * line. The text is made once, in initData, and no event is subscribed to here, so it shows the
 * state at that moment.
 */
import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, insetPanel } from "@/widgets/theme";

const attrPopSkin = skin("SuitAttrPop", () => {
  const attrTxt = bodyText({ textAlign: "center" });
  const frameGroup = popGroup("suitPopAttrPop", insetPanel({ minHeight: 160, justify: "center" }, attrTxt));
  return { root: frameGroup, parts: { frameGroup, attrTxt } };
});

/** What all the claimed stages give together. */
export class SuitAttrPop extends BasePopFrame<PartsOf<typeof attrPopSkin>> {
  constructor() {
    super("SuitAttrPop", attrPopSkin);
  }

  protected override initData(): void {
    const lines = AttributeUtil.getAttrArrByTemp(AttributeUtil.multiAttrAdd1(App.suit.getActiveAttrTids()));
    // The sentence for an empty sheet steps in when addColor returns null or undefined.
    this.parts.attrTxt.richText = AttributeUtil.addColor(lines.join("\n")) ?? Language.getString("attr_sheet_empty");
  }
}
