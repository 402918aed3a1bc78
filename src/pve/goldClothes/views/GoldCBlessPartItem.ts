/*
 * Shows one part as an icon to pick in the blessing view, highlighted while it is selected. Its
 * data is just the part's sonType; grade and red dot come from shared state at each draw, so
 * CLOTHES_EVENTS can refresh it with the same data.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { alter, FILL, group, type PartsOf, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { redDot, slotHighlight } from "@/widgets/theme";
import { PlaneTrack } from "../../godsPlane/protocol";
import { CLOTHES_EVENTS, clothesChecks } from "../redPoints";
import { ClothesIcon } from "./ClothesIcon";

const SIDE = 72;

const itemSkin = skin("GoldCBlessPartItem", () => {
  const icon = new ClothesIcon(SIDE);
  const highlight = slotHighlight({ ...FILL, visible: false });
  const redImg = redDot();
  return {
    root: group({ width: SIDE, height: SIDE, touchThrough: false }, icon, highlight, redImg),
    parts: { icon, redImg },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

/** A part to choose for its blessings. */
export class GoldCBlessPartItem extends BaseItemRenderer<number, PartsOf<typeof itemSkin>> {
  constructor() {
    super(itemSkin);
  }

  protected override initEvent(): void {
    this.refreshOn(CLOTHES_EVENTS);
  }

  protected override dataChanged(stype: number): void {
    const part = rowOf(PlaneTrack.ClothesPart, stype);
    if (part) this.parts.icon.show(part, App.godsplane.getGoldClothesPartGrade(stype) > 0);
    // Without a slot number the check covers the part's slots together: one that is open and
    // empty, or one that can be refreshed, is enough to light the dot.
    this.parts.redImg.visible = clothesChecks.checkGoldClothesAttrItemRp(stype);
  }
}
