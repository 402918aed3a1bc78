import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { sumAttrs } from "@/core/attributes/attributeMath";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, heading, insetPanel } from "@/widgets/theme";
import { equipPieces, pieceAttrs } from "../../rules/bodyEquip";

const attrPopSkin = skin("FairyRoadBodyEquipAttrPop", () => {
  const attrTxt = bodyText();
  const frameGroup = popGroup("fairyroad15", heading("fairyroad14", { textAlign: "center" }), insetPanel(attrTxt));
  return { root: frameGroup, parts: { frameGroup, attrTxt } };
});

/** What all pieces give together. */
export class FairyRoadBodyEquipAttrPop extends BasePopFrame<PartsOf<typeof attrPopSkin>> {
  constructor() {
    super("FairyRoadBodyEquipAttrPop", attrPopSkin);
  }

  protected override initData(): void {
    const total = sumAttrs(
      equipPieces().map((piece) => pieceAttrs(piece, App.fairyroad.getEquipGradeByType(piece.sonType))),
    );
    const lines = AttributeUtil.getAttrArrByTemp(total);
    this.parts.attrTxt.richText = AttributeUtil.addColor(lines.join("\n")) || Language.getString("attr_sheet_empty");
  }
}
