/*
 * Adds up the attributes of the worn body equipment and shows them as one rich text in a popup.
 * The skin supplies the panel and the text, and initData fills it from App.fairyroad.equipInfo. No
 * event is listened to here, so the text is as old as the last initData.
 */
import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { sumAttrs } from "@/core/attributes/attributeMath";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, heading, insetPanel } from "@/widgets/theme";
import { equipAttrs } from "../../rules/bodyEquip";

const attrPopSkin = skin("FairyRoadBodyEquipAttrPop", () => {
  const attrTxt = bodyText();
  const frameGroup = popGroup("fairyroad15", heading("fairyroad14", { textAlign: "center" }), insetPanel(attrTxt));
  return { root: frameGroup, parts: { frameGroup, attrTxt } };
});

/** What all pieces give together, with their magic slots and the star of the set. */
export class FairyRoadBodyEquipAttrPop extends BasePopFrame<PartsOf<typeof attrPopSkin>> {
  constructor() {
    super("FairyRoadBodyEquipAttrPop", attrPopSkin);
  }

  protected override initData(): void {
    const lines = AttributeUtil.getAttrArrByTemp(sumAttrs(equipAttrs(App.fairyroad.equipInfo)));
    // An empty string falls through `||` to the fallback text; with `??` it would pass and leave
    // the panel blank.
    this.parts.attrTxt.richText = AttributeUtil.addColor(lines.join("\n")) || Language.getString("attr_sheet_empty");
  }
}
