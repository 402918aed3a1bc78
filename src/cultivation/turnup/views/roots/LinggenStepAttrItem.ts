import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { type PartsOf, row, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, colors, star } from "@/widgets/theme";
import { starRow } from "../../rules/roots";

export interface RootStar {
  stype: number;
  step: number;
}

const stepAttrSkin = skin("LinggenStepAttrItem", () => {
  const dotImg = star({ width: 18, height: 18 });
  const descLab = caption({ flex: 1 });
  return { root: row({ gap: 8 }, dotImg, descLab), parts: { dotImg, descLab } };
});

/** What a star of a root gives; lit once it is reached. */
export class LinggenStepAttrItem extends BaseItemRenderer<RootStar, PartsOf<typeof stepAttrSkin>> {
  constructor() {
    super(stepAttrSkin);
  }

  protected override initEvent(): void {
    this.refreshOn(["LINGGEN_INFO"]);
  }

  protected override dataChanged({ stype, step }: RootStar): void {
    const record = TemplateManager.getAttriTempsById((starRow(stype)?.attrid ?? 0) + step);
    if (!record) return;
    const isReached = App.turnup.getLinggenStarByStype(stype) >= step;
    this.parts.dotImg.alpha = isReached ? 1 : 0.3;
    this.parts.descLab.set({
      text: Language.getString("linggen05", StringUtil.getNumString(step), record.desc ?? ""),
      textColor: isReached ? colors.gain : colors.textDisabled,
    });
  }
}
