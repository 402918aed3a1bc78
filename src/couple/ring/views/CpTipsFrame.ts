/*
 * Shows a popup with a ring's owner, grade and attributes. The caller passes the ring when it
 * opens the popup, and `preData` writes all three texts from its `roleName` and `grade`. The
 * attributes are worked out here from the grade through `ringAttrs`, so the ring need not carry
 * them.
 */
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { column, escapeMarkup, image, type PartsOf, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, caption, heading, insetPanel } from "@/widgets/theme";
import { coupleArt } from "../../coupleArt";
import type { CpRingVO } from "../CpRingVO";
import { ringAttrs } from "../rules";

const RING = 90;

const ringTipsSkin = skin("CpTipsFrame", () => {
  const nameTxt = heading();
  const gradeTxt = caption();
  const attrTxt = bodyText();
  const head = row(
    image({ source: coupleArt("ring_icon"), width: RING, height: RING }),
    column({ flex: 1 }, nameTxt, gradeTxt),
  );
  const frameGroup = popGroup("cp_ring", head, insetPanel(heading("advance_attr_gain"), attrTxt));
  return { root: frameGroup, parts: { frameGroup, nameTxt, gradeTxt, attrTxt } };
});

/** A ring: whose it is, and what it gives. */
export class CpTipsFrame extends BasePopFrame<PartsOf<typeof ringTipsSkin>> {
  constructor() {
    super("CpTipsFrame", ringTipsSkin);
  }

  override preData({ roleName, grade }: CpRingVO): void {
    const { nameTxt, gradeTxt, attrTxt } = this.parts;
    // The line is rich text, so a player's name is escaped first; otherwise markup characters in
    // it would be read as tags.
    nameTxt.richText = Language.getString("cp_ring_of", escapeMarkup(roleName));
    gradeTxt.text = Language.getString("imm26", grade);
    // Without attributes the joined text is empty, and the `||` puts the fallback line there if
    // nothing else was added.
    attrTxt.richText =
      AttributeUtil.addColor(AttributeUtil.getAttrArrByTemp(ringAttrs(grade)).join("\n")) ||
      Language.getString("attr_sheet_empty");
  }
}
