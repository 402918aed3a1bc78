/*
 * Shows the chosen part large and opens its tips at a tap. The owner draws a part by setting stype
 * and has to set it again when the grade changes, because the item listens to no game events
 * itself.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { group, type PartsOf, skin } from "@/engine";
import { PlaneTrack } from "../../godsPlane/protocol";
import { ClothesIcon } from "./ClothesIcon";
import { GoldClothesPartTips } from "./GoldClothesPartTips";

const SIDE = 110;

const itemSkin = skin("GoldCBlessSingleItem", () => {
  const icon = new ClothesIcon(SIDE);
  return { root: group({ width: SIDE, height: SIDE, touchThrough: false }, icon), parts: { icon } };
});

/** The part whose blessings show. A tap tells of the part. */
export class GoldCBlessSingleItem extends BaseUI<PartsOf<typeof itemSkin>> {
  private part: number | undefined;

  constructor() {
    super("GoldCBlessSingleItem", itemSkin);
  }

  set stype(stype: number) {
    this.part = stype;
    const part = rowOf(PlaneTrack.ClothesPart, stype);
    if (part) this.parts.icon.show(part, App.godsplane.getGoldClothesPartGrade(stype) > 0);
  }

  protected override initEvent(): void {
    this.onTap(this, () => {
      // The row is looked up at the tap from the number last set. Before a part is set, or with
      // part 0, the tap does nothing.
      const part = this.part && rowOf(PlaneTrack.ClothesPart, this.part);
      if (part) App.ui.popup(UIConst.ATHENA, GoldClothesPartTips, null, part);
    });
  }
}
