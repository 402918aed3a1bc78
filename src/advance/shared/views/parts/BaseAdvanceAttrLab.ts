import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { GlobalUtils } from "@/core/utils/GlobalUtils";
import type { PartsOf } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { colors, cssColor } from "@/widgets/theme";
import { descRowSkin } from "./growthRows.skin";

export interface SpecialAttr {
  desc: string;
  masType: number;
  subType: number;
  /** The star from which it works. */
  condVal?: number;
}

/** A special attribute of a card. While its star is not reached, it says only what it is and when it opens. */
export class BaseAdvanceAttrLab extends BaseItemRenderer<SpecialAttr, PartsOf<typeof descRowSkin>> {
  constructor() {
    super(descRowSkin);
  }

  protected override dataChanged({ desc, masType, subType, condVal = 0 }: SpecialAttr): void {
    const [summary = ""] = desc.split("{n}");
    const isLocked = App.tool.getUpStarGrade(masType, subType) < condVal;
    this.parts.descLab.richText = isLocked
      ? Language.getString("public274", summary, condVal)
      : GlobalUtils.changeTxtColor(App.player.getGrowthRecordByContent(desc, masType, subType), cssColor(colors.gain));
  }
}
