/*
 * Two popups that list the attributes of the treasure given as subtype, one with all its sources
 * and one with the infusion alone. Each sets its title and hands showAttr one set per source.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { AttrbutBaseFrame } from "@/widgets/tips/AttrbutBaseFrame";

/** What a treasure gives by its stars and its infusion. */
export class SkgTreaStarAttrPop extends AttrbutBaseFrame {
  protected override updateView(): void {
    const { subtype: treasure } = this;
    const { shikigami } = App;
    this.parts.titleLab.text = Language.getString("shikigami169");
    // No star count is passed here, unlike on the treasure page, which names one to preview the
    // first star.
    this.showAttr([
      shikigami.treasureAttrs(treasure),
      shikigami.infusionGradeAttrs(treasure),
      shikigami.infusionBonusAttrs(treasure),
    ]);
  }
}

/** What it gives by its infusion alone. */
export class SkgTreaZhuLingAttrPop extends AttrbutBaseFrame {
  protected override updateView(): void {
    const { subtype: treasure } = this;
    this.parts.titleLab.text = Language.getString("shikigami170");
    this.showAttr([App.shikigami.infusionGradeAttrs(treasure), App.shikigami.infusionBonusAttrs(treasure)]);
  }
}
