/*
 * One row of the suit pop's attribute list: a grade, the attributes it gives, and a fade over the
 * whole row while the suit is below that grade.
 */
import { Language } from "@/core/text/Language";
import { type PartsOf, row, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, caption, spacing } from "@/widgets/theme";

const ASLEEP_ALPHA = 0.7;

const rowSkin = skin("PhdQiSuitAttrItem", () => {
  const tierLab = bodyText({ width: 40 });
  const attrLab = caption({ flex: 1 });
  const root = row({ gap: spacing.sm }, tierLab, attrLab);
  return { root, parts: { tierLab, attrLab } };
});

interface SuitAttr {
  tier: number;
  /** Rich text. */
  attr: string;
  /** 0 while the suit has not come that far. */
  grade: number;
}

export class PhdQiSuitAttrItem extends BaseItemRenderer<SuitAttr, PartsOf<typeof rowSkin>> {
  constructor() {
    super(rowSkin);
  }

  protected override dataChanged({ tier, attr, grade }: SuitAttr): void {
    this.parts.tierLab.text = Language.getString("children45", tier);
    // Two spaces replace each line break, so the attributes run on instead of taking a line each.
    this.parts.attrLab.richText = attr.replaceAll("\n", "  ");
    // The 1 undoes the fade once the grade is reached.
    this.alpha = grade < 1 ? ASLEEP_ALPHA : 1;
  }
}
