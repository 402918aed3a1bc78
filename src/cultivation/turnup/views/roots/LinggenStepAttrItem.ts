/*
 * Draws one star of a root in the list of milestones: a dot, a line leading to the next dot, and
 * what the star gives. The item carries just the root and the star's number; the texts come from
 * the config and the reached star from App.turnup, both looked up again on each refresh.
 */
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { group, type PartsOf, rect, row, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, colors, star } from "@/widgets/theme";
import { starRow } from "../../rules/roots";

export interface RootStar {
  stype: number;
  /**
   * Counts stars from 1, not the steps between them: it is compared with the root's star.
   */
  step: number;
}

const DOT = { width: 18, height: 18 } as const;
/** From under a star to the next. */
const LINE = { x: 8, y: 15, width: 2, height: 16, includeInLayout: false } as const;

const stepAttrSkin = skin("LinggenStepAttrItem", () => {
  const line = rect({ ...LINE });
  const dotImg = star({ ...DOT });
  const descLab = caption({ flex: 1 });
  return { root: row({ gap: 8 }, group(DOT, line, dotImg), descLab), parts: { line, dotImg, descLab } };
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
    // Records follow one another by star: with an attrid of 500, star 3 reads record 503.
    const record = TemplateManager.getAttriTempsById((starRow(stype)?.attrid ?? 0) + step);
    if (!record) return;
    const isReached = App.turnup.getLinggenStarByStype(stype) >= step;
    const { line, dotImg, descLab } = this.parts;
    dotImg.alpha = line.alpha = isReached ? 1 : 0.3;
    // The last star has nothing below it: with a maxgrade of 5, stars 1 to 4 get a line.
    line.set({
      visible: step < (starRow(stype)?.maxgrade ?? 0),
      fillColor: isReached ? colors.gain : colors.textDisabled,
    });
    descLab.set({
      text: Language.getString("linggen05", StringUtil.getNumString(step), record.desc ?? ""),
      textColor: isReached ? colors.gain : colors.textDisabled,
    });
  }
}
