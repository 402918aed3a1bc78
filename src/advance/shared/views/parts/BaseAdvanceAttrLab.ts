/*
 * Turns a special attribute into one line of rich text in a row skin taken from the growth rows.
 */
import { GlobalUtils } from "@/core/utils/GlobalUtils";
import type { PartsOf } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { colors, cssColor } from "@/widgets/theme";
import { isAsleep, type SpecialAttr, specialText } from "../../UpgradeUtils";
import { descRowSkin } from "./growthRows.skin";

/** A special attribute of a card: lit once it works. */
export class BaseAdvanceAttrLab extends BaseItemRenderer<SpecialAttr, PartsOf<typeof descRowSkin>> {
  constructor() {
    super(descRowSkin);
  }

  protected override dataChanged(special: SpecialAttr): void {
    const text = specialText(special);
    // A working attribute has its text passed through `changeTxtColor` with the gain colour, while
    // a sleeping one keeps the text just as `specialText` returned it.
    this.parts.descLab.set({
      textColor: colors.gain,
      richText: isAsleep(special) ? text : GlobalUtils.changeTxtColor(text, cssColor(colors.gain)),
    });
  }
}
