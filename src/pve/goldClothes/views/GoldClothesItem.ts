/*
 * Draws one suit part as an 80 by 80 tile with icon, grade text and red dot, and opens its details
 * on a tap. The tile holds on to just its stype: the row and the grade are looked up again at each
 * refresh and each tap. Dot and tile both follow CLOTHES_EVENTS, so they change together.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { group, type PartsOf, skin } from "@/engine";
import { ONE_LINE, outlinedText, redDot } from "@/widgets/theme";
import { PlaneTrack } from "../../godsPlane/protocol";
import { CLOTHES_EVENTS, clothesChecks } from "../redPoints";
import { ClothesIcon } from "./ClothesIcon";
import { GoldClothesPartTips } from "./GoldClothesPartTips";

const SIDE = 80;

const itemSkin = skin("GoldClothesItem", () => {
  const icon = new ClothesIcon(SIDE);
  const gradeTxt = outlinedText({ ...ONE_LINE, right: 6, bottom: 4 });
  const dot = redDot();
  return {
    root: group({ width: SIDE, height: SIDE, touchThrough: false }, icon, gradeTxt, dot),
    parts: { icon, gradeTxt, dot },
  };
});

/** A part of the gold clothes beside the figure that wears them. A tap leads to its next grade. */
export class GoldClothesItem extends BaseUI<PartsOf<typeof itemSkin>> {
  /** @param index Its place, from 1. */
  constructor(
    private readonly stype: number,
    index: number,
  ) {
    // A parameter property such as stype is assigned right after super() returns, so the hooks
    // below, which read it, must not run inside the base constructor.
    super("GoldClothesItem", itemSkin);
    this.name = `clothes${index}`;
  }

  protected override initEvent(): void {
    this.onTap(this, () => {
      const part = rowOf(PlaneTrack.ClothesPart, this.stype);
      if (part) App.ui.popup(UIConst.ATHENA, GoldClothesPartTips, null, part);
    });
    bindRedPoint(this.parts.dot, () => clothesChecks.checkGoldClothPartUpStepRp(this.stype), CLOTHES_EVENTS);
    this.refreshOn(CLOTHES_EVENTS, this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const part = rowOf(PlaneTrack.ClothesPart, this.stype);
    // Grade 0 means not yet owned: the icon gets false and the text is empty, while grade 3 gives
    // true and a text filled with 3.
    const grade = App.godsplane.getGoldClothesPartGrade(this.stype);
    if (part) this.parts.icon.show(part, grade > 0);
    this.parts.gradeTxt.text = grade > 0 ? Language.getString("public090", grade) : "";
  }
}
