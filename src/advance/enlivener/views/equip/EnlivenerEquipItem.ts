/*
 * Draws one equipment piece as an item with a label and a red dot, and opens the piece's pop-up on
 * a tap. The star count from `App.el.equip` decides whether the item is grey and whether the label
 * shows stars or the name. Equipment events refresh it, so a raised star shows without the list
 * being filled again.
 */
import { costOf } from "@/advance/shared/rules/upgradeRows";
import { popOver } from "@/advance/shared/views/popOver";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { column, type PartsOf, skin } from "@/engine";
import { plainItem } from "@/widgets/items/BaseItemView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { ONE_LINE, outlinedText, redDot, spacing } from "@/widgets/theme";
import { EQUIP_EVENTS } from "../../EnlivenerManager";
import { enlivenerChecks } from "../../redPoints";
import { EnlivenerEquipUpPopUI } from "./EnlivenerEquipUpPopUI";

const equipItemSkin = skin("EnlivenerEquipItem", () => {
  // The item takes no touches itself, so a tap belongs to the whole renderer, which listens for
  // it.
  const item = plainItem({ size: 84, touchEnabled: false });
  const gradeLab = outlinedText({ ...ONE_LINE, width: 96 });
  // Kept out of the column's layout, so the dot sits in the corner and showing it doesn't shift
  // the label.
  const redPointImg = redDot({ right: 0, top: 0, includeInLayout: false });
  return {
    root: column({ width: 100, gap: spacing.xs, align: "center", touchThrough: false }, item, gradeLab, redPointImg),
    parts: { item, gradeLab, redPointImg },
  };
});

/** A piece of a set: grey until it has a star. A tap leads to its next one. */
export class EnlivenerEquipItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof equipItemSkin>> {
  constructor() {
    super(equipItemSkin);
  }

  protected override initView(): void {
    // The row is read at the time of the tap, and a renderer without data opens nothing.
    this.on("tap", () => this.data && popOver(EnlivenerEquipUpPopUI, this.data));
    this.refreshOn(EQUIP_EVENTS);
  }

  protected override dataChanged(piece: UpgradeTemp): void {
    const { item, gradeLab, redPointImg } = this.parts;
    const star = App.el.equip.getEquipStarGrade(piece.sonType);
    // The icon is that of the goods a star costs, shown as a single one whatever the price is.
    item.data = new GoodsInfo(costOf(piece).tid, 1);
    item.gray = star === 0;
    // With 3 stars the label gives the star count; with 0 it gives the piece's name, or stays
    // blank if the row has none.
    gradeLab.text = star > 0 ? Language.getString("advance_stars", star) : (piece.name ?? "");
    redPointImg.visible = enlivenerChecks.checkElEquipPartRed(piece.sonType);
  }
}
