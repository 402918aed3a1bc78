/*
 * Draws one kind in the row of kinds, with its icon, name and red dot. The list hands it an
 * upgrade row, and the events of devouring redraw it, so the dot follows eating, goods and
 * rebirth.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { alter, FILL, group, image, type PartsOf, skin } from "@/engine";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, ONE_LINE, redDot, slotHighlight } from "@/widgets/theme";
import { getDevourTapBtn } from "../devourArt";
import { DEVOUR_EVENTS, devourChecks } from "../redPoints";

const devourBtnSkin = skin("DevourBtnItem", () => {
  const iconImg = image({ horizontalCenter: 0, top: 6, width: 66, height: 66 });
  const nameLab = caption({ ...ONE_LINE, left: 4, right: 4, bottom: 6 });
  const dot = redDot({ right: 2, top: 2 });
  // Hidden until the selected state shows it. As the first child of the root it lies behind the
  // icon and the name.
  const highlight = slotHighlight({ ...FILL, visible: false });
  return {
    root: group({ width: 96, height: 102, touchThrough: false }, highlight, iconImg, nameLab, dot),
    parts: { iconImg, nameLab, dot },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

/** A kind of devouring to choose. */
export class DevourBtnItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof devourBtnSkin>> {
  constructor() {
    super(devourBtnSkin);
  }

  protected override initView(): void {
    if (App.gamesetting.tweenPlay) TweenPlugin.showRewardTween(this.parts.iconImg, this.itemIndex);
  }

  protected override initEvent(): void {
    // The upgrade row stays the same when a food is eaten, so the dot would go stale without these
    // events.
    this.refreshOn(DEVOUR_EVENTS);
  }

  protected override dataChanged({ sonType, icon = 0, name = "" }: UpgradeTemp): void {
    this.parts.iconImg.source = getDevourTapBtn(icon);
    this.parts.nameLab.text = name;
    this.parts.dot.visible = devourChecks.checkDevourRpByType(sonType);
  }
}
