/*
 * Draws one talent in the strip of the ten-body page and opens its tip on a tap. Learning itself
 * happens in that tip; the body's event then makes the item read its state again.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { UIConst } from "@/core/ui/UIConst";
import { group, image, type PartsOf, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { ONE_LINE, outlinedText, redDot } from "@/widgets/theme";
import { growthIcons } from "../../growthArt";
import { bodyKind } from "../FedKind";
import { FindFairyTenBodyTalenTips } from "./FindFairyTenBodyTalenTips";

const talentSkin = skin("FindFairyTelentItem", () => {
  const iconImg = image({ horizontalCenter: 0, top: 0, width: 58, height: 58 });
  const nameLab = outlinedText({ ...ONE_LINE, left: 0, right: 0, bottom: 0 });
  const dot = redDot({ right: 8, top: 0 });
  return {
    root: group({ width: 84, height: 76, touchThrough: false }, iconImg, nameLab, dot),
    parts: { iconImg, nameLab, dot },
  };
});

/** A talent of a ten body, grey until it is learnt. */
export class FindFairyTelentItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof talentSkin>> {
  constructor() {
    super(talentSkin);
  }

  protected override initEvent(): void {
    this.refreshOn([bodyKind.event]);
    this.onTap(this, () => {
      // `data` is read at the tap, so the tip opens for the talent that the item holds at that
      // moment.
      if (this.data) App.ui.popup(UIConst.FIND_FAIRY_PRI, FindFairyTenBodyTalenTips, null, this.data);
    });
  }

  protected override dataChanged({ sonType, icon = 0, name = "", p1, p2 }: UpgradeTemp): void {
    const isLearnt = App.ff.getTenAvatarSkill(sonType) > 0;
    // The filters are set in both cases, because the grey would otherwise stay on after the talent
    // is learnt.
    this.parts.iconImg.set({
      source: growthIcons.getFindTenBodySkill(icon),
      filters: isLearnt ? [] : [UIFilter.getGrayFilter()],
    });
    this.parts.nameLab.text = name;
    // `p1` names the body and `p2` the grade it must have. With a `p2` of 30 the dot appears at
    // body grade 30 and goes once the talent is learnt.
    this.parts.dot.visible = !isLearnt && bodyKind.grade(Number(p1)) >= Number(p2);
  }
}
