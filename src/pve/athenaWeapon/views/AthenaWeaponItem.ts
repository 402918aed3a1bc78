/*
 * Draws one weapon part as a square icon with its grade and a red point. `setData` stores the row,
 * and `updateView` combines it with the live grade from `App.godsplane`. The row may come before
 * the component is ready, in which case `initData` draws it later. After that the weapon events
 * redraw the item without another call of `setData`.
 */
import { costOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { group, type PartsOf, skin } from "@/engine";
import { plainItem } from "@/widgets/items/BaseItemView";
import { NumberFont } from "@/widgets/numbers/glyphNames";
import { pictureNumber } from "@/widgets/numbers/PictureNumber";
import { redDot } from "@/widgets/theme";
import { canRaisePart, WEAPON_EVENTS } from "../redPoints";
import { AthenaWeaponPartTips } from "./AthenaWeaponPartTips";

/**
 * The weapon view uses this side too, to centre the items on its ring.
 */
export const PART_SIDE = 84;

const itemSkin = skin("AthenaWeaponItem", () => {
  // The icon takes no touch of its own, as the tap is handled on the whole item in `initEvent`.
  const item = plainItem({ size: PART_SIDE, touchEnabled: false });
  const gradeNum = pictureNumber({ font: NumberFont.Level, left: 3, top: 60 });
  const redImg = redDot();
  const root = group({ width: PART_SIDE, height: PART_SIDE, touchThrough: false }, item, gradeNum, redImg);
  return { root, parts: { item, gradeNum, redImg } };
});

/** A part of Athena's weapon, grey until it is made. A tap leads to its next grade. */
export class AthenaWeaponItem extends BaseUI<PartsOf<typeof itemSkin>> {
  private part: UpgradeTemp | undefined;

  constructor() {
    super("AthenaWeaponItem", itemSkin);
  }

  setData(part: UpgradeTemp): void {
    this.part = part;
    // Before initialisation has finished the row is only kept.
    if (this.initFinish) this.updateView();
  }

  protected override initEvent(): void {
    this.onTap(this, () => this.part && App.ui.popup(UIConst.ATHENA, AthenaWeaponPartTips, null, this.part));
    this.refreshOn(WEAPON_EVENTS, this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { part } = this;
    if (!part) return;
    const { item, gradeNum, redImg } = this.parts;
    const grade = App.godsplane.getAthenaWeaponPartGrade(part.sonType);
    // The picture is that of the item which the part costs, as the part is shown by its material.
    item.set({ data: new GoodsInfo(costOf(part).tid, 1), gray: grade === 0 });
    // Grade 5 gives `5j`, and grade 0 gives an empty text, so a part not yet made shows no number.
    gradeNum.text = grade > 0 ? `${grade}j` : "";
    redImg.visible = canRaisePart(part).ok;
  }
}
