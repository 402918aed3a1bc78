/*
 * Draws one level of resonance from two things: the formation in its data and its own position in
 * the list. The formation's power is set against the level's threshold, and the result decides the
 * wording and the colours. The attributes shown are those that this level adds to the one before.
 */
import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { column, type PartsOf, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, caption, colors, cssColor } from "@/widgets/theme";
import { resonanceAttrs, resonanceLevels } from "../ZhenFaState";

const attrItemSkin = skin("SkgmZfGongMingAttrItem", () => {
  const titleLab = bodyText({ textColor: colors.textGold });
  const attrLab = caption();
  return { root: column({ gap: 2 }, titleLab, attrLab), parts: { titleLab, attrLab } };
});

/** A level of a formation's resonance: the power that it asks for, and what it adds. Its data is the formation. */
export class SkgmZfGongMingAttrItem extends BaseItemRenderer<number, PartsOf<typeof attrItemSkin>> {
  constructor() {
    super(attrItemSkin);
  }

  protected override dataChanged(formation: number): void {
    const { titleLab, attrLab } = this.parts;
    const level = this.itemIndex + 1;
    const power = App.zhenfa.getZhenFaFightCap(formation);
    // A position past the last level gets an endless threshold, so it can never read as reached.
    const threshold = resonanceLevels()[this.itemIndex] ?? Number.POSITIVE_INFINITY;
    const isReached = power >= threshold;
    const state = isReached
      ? Language.getString("rewardhal22")
      : Language.getString("public055", StringUtil.formatNumber(power), StringUtil.formatNumber(threshold));
    const color = cssColor(isReached ? colors.gain : colors.warning);
    titleLab.richText = Language.getString("shikigami187", level, StringUtil.formatNumber(threshold), color, state);

    // Both sides are totals up to their level, so the difference is this level's own share. If
    // level 2 gives 100 and level 3 gives 160, the row of level 3 shows 60. The first row
    // subtracts level 0.
    const gain = AttributeUtil.multiAttrSubtract(
      resonanceAttrs(formation, level),
      resonanceAttrs(formation, level - 1),
    );
    const lines = AttributeUtil.getAttrArrByTemp(gain).join("　");
    // Only a reached level has its lines coloured; if that yields an empty text, the plain lines
    // are used.
    attrLab.richText = (isReached && AttributeUtil.addColor(lines, undefined, "　")) || lines;
    attrLab.textColor = isReached ? colors.text : colors.textDisabled;
  }
}
