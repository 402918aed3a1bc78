/*
 * Draws one slot of the body equipment with its icon, grade, lock and red dot. The row data is
 * just the config row; the grade and the red dot are looked up by its sonType at each draw. The
 * slot therefore has to be redrawn on EQUIP_EVENTS, since the config row stays the same when the
 * player's grade changes.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { alter, CENTER, FILL, group, type PartsOf, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { emptySlot, lock, ONE_LINE, outlinedText, redDot, slotHighlight } from "@/widgets/theme";
import { EQUIP_EVENTS, roadChecks } from "../../redPoints";

const SIDE = 76;

const equipItemSkin = skin("FairyRoadBodyEquipItem", () => {
  // The icon is 76 - 12 = 64 on each side and centred, which leaves a rim of 6 around it.
  const iconImg = iconView({ ...CENTER, width: SIDE - 12, height: SIDE - 12 });
  const gradeTxt = outlinedText({ ...ONE_LINE, right: 6, bottom: 4 });
  const lockImg = lock(CENTER);
  const highlight = slotHighlight({ ...FILL, visible: false });
  const redPointImg = redDot({ right: -2, top: -2 });
  return {
    root: group(
      { width: SIDE, height: SIDE, touchThrough: false },
      emptySlot({ ...FILL }),
      iconImg,
      gradeTxt,
      lockImg,
      highlight,
      redPointImg,
    ),
    parts: { iconImg, gradeTxt, lockImg, redPointImg },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

/** A piece of the body equipment. */
export class FairyRoadBodyEquipItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof equipItemSkin>> {
  /** Draws the piece as unlocked, whatever its grade. */
  unlock = false;

  constructor() {
    super(equipItemSkin);
  }

  protected override initEvent(): void {
    this.refreshOn(EQUIP_EVENTS);
  }

  protected override dataChanged({ icon = 0, sonType }: UpgradeTemp): void {
    const { iconImg, gradeTxt, lockImg, redPointImg } = this.parts;
    const grade = App.fairyroad.getEquipGradeByType(sonType);
    // Grade 0 means locked, with a dark icon and no number. With `unlock` set, grade 0 gives a
    // bright icon without the lock, but still no number. The field redraws nothing by itself, so
    // set it before the data.
    const isShown = grade > 0 || this.unlock;
    iconImg.set({ source: IconManager.getGoodsIconURL(icon), filters: isShown ? [] : [UIFilter.getDarkFilter()] });
    lockImg.visible = !isShown;
    gradeTxt.text = grade > 0 ? String(grade) : "";
    redPointImg.visible = roadChecks.checkFairyRoadBodyRed(sonType);
  }
}
