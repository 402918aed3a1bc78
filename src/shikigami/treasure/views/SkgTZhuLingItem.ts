/*
 * Draws one treasure in the list of the infusion popup: quality frame, icon, grade and red dot.
 * The skin builds the nodes and its selected state handles the highlight; the renderer fills in
 * the rest from the treasure's number.
 */
import { costOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { alter, CENTER, FILL, group, type PartsOf, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { ONE_LINE, outlinedText, qualityArt, qualityFrame, redDot, slotHighlight } from "@/widgets/theme";
import { SkgmType } from "../../model/protocol";
import { TREASURE_EVENTS, treasureChecks } from "../redPoints";

const zhuLingItemSkin = skin("SkgTZhuLingItem", () => {
  const backImg = qualityFrame(undefined, FILL);
  const iconImg = iconView({ ...CENTER, width: 62, height: 62 });
  const gradeLab = outlinedText({ ...ONE_LINE, left: 0, right: 0, bottom: 2 });
  // Left out of the parts because the selected state below turns it on, not the renderer.
  const highlight = slotHighlight({ ...FILL, visible: false });
  const redPointImg = redDot();
  return {
    root: group({ width: 78, height: 78, touchThrough: false }, backImg, iconImg, gradeLab, highlight, redPointImg),
    parts: { backImg, iconImg, gradeLab, redPointImg },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

/** An owned treasure with its grade of infusion. */
export class SkgTZhuLingItem extends BaseItemRenderer<number, PartsOf<typeof zhuLingItemSkin>> {
  constructor() {
    super(zhuLingItemSkin);
  }

  protected override initEvent(): void {
    this.refreshOn(TREASURE_EVENTS);
  }

  /**
   * The data is a treasure's number, not its row, so row, grade and dot are looked up on each
   * call. Without a row the item keeps what it showed before.
   */
  protected override dataChanged(treasure: number): void {
    const { backImg, iconImg, gradeLab, redPointImg } = this.parts;
    const row = rowOf(SkgmType.Treasure, treasure);
    if (!row) return;
    backImg.source = qualityArt(row.qua ?? 0);
    // The icon is that of the item the treasure's row costs, taken from the goods icons.
    iconImg.source = IconManager.getGoodsIconSrc(costOf(row).tid);
    gradeLab.text = Language.getString("public028", App.shikigami.getSkgZhuLingGrade(treasure));
    redPointImg.visible = treasureChecks.checkSkgTZhuLingRed(treasure);
  }
}
