/*
 * Shows one kind of goods with its formatted amount and the number of pieces it comes from, as one
 * row of the yield list.
 */
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { type PartsOf, row, skin } from "@/engine";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, spacing } from "@/widgets/theme";

const yieldRowSkin = skin("SoulBodyAnalyCountItem", () => {
  const icon = smallIcon({ isJump: true });
  const countTxt = caption();
  return { root: row({ gap: spacing.sm }, icon, countTxt), parts: { icon, countTxt } };
});

export interface AnalyYield {
  gid: number;
  /**
   * The total over the chosen pieces, already merged, not the yield of a single piece.
   */
  count: number;
  /** The number of pieces chosen. */
  num: number;
}

/** One goods that the chosen pieces would yield. */
export class SoulBodyAnalyCountItem extends BaseItemRenderer<AnalyYield, PartsOf<typeof yieldRowSkin>> {
  constructor() {
    super(yieldRowSkin);
  }

  protected override dataChanged({ gid, count, num }: AnalyYield): void {
    this.parts.icon.goodsTid = gid;
    // The order of the arguments is fixed by the text: the pieces come first, then the amount. It
    // is set as rich text so that markup in it takes effect.
    this.parts.countTxt.richText = Language.getString("soul129", num, StringUtil.formatNumber_4(count));
  }
}
