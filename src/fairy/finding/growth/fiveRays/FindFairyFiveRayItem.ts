/*
 * Draws one ray as a list row: icon, name, red dot and a highlight for the selected row. The row's
 * data is only the config record; grade and red dot are read from live state at each drawing, so
 * the listed events have to bring the row up to date.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { GlobalUtils } from "@/core/utils/GlobalUtils";
import { alter, FILL, group, image, type PartsOf, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { ONE_LINE, outlinedText, redDot, slotHighlight } from "@/widgets/theme";
import { growthIcons } from "../growthArt";
import { growthChecks } from "../redPoints";

const raySkin = skin("FindFairyFiveRayItem", () => {
  const iconImg = image({ horizontalCenter: 0, top: 2, width: 74, height: 74 });
  const nameLab = outlinedText({ ...ONE_LINE, left: 0, right: 0, bottom: 4 });
  const dot = redDot({ right: 4, top: 2 });
  const highlight = slotHighlight({ ...FILL, visible: false });
  return {
    root: group({ width: 96, height: 98, touchThrough: false }, highlight, iconImg, nameLab, dot),
    parts: { iconImg, nameLab, dot },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

export class FindFairyFiveRayItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof raySkin>> {
  constructor() {
    super(raySkin);
  }

  protected override initEvent(): void {
    // The data object stays the same when a grade or a player attribute changes, so without these
    // events the mask and the dot would go stale.
    this.refreshOn([GEvent.FIND_FAIRY_FIVE_RAY, GEvent.PLAYER_ATTR_UPDATE, GEvent.CHAPTER_CHANGE]);
  }

  protected override dataChanged(ray: UpgradeTemp): void {
    const { iconImg, nameLab, dot } = this.parts;
    iconImg.source = growthIcons.getFindFiveRayBg(ray.sonType);
    // Both branches are needed: the same row is drawn again after the grade leaves 0, and a mask
    // set earlier would otherwise stay on the icon.
    if (App.ff.getFiveRayGradeBySub(ray.sonType) === 0) GlobalUtils.setDarkMask(iconImg);
    else GlobalUtils.deleteMask(iconImg);
    nameLab.text = ray.name ?? "";
    dot.visible = growthChecks.checkOneFFFiveRayRp(ray);
  }
}
