/*
 * Draws one area as a tile with its gate, its name and either a lock or the percentage passed. The
 * lock and the percentage depend on the shared expedition state and not just on the tile's own
 * data, which is why the tile also listens for the expedition update.
 */
import { App } from "@/core/App";
import type { PrivilegeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { alter, CENTER, FILL, group, type PartsOf, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { NumberFont } from "@/widgets/numbers/glyphNames";
import { pictureNumber } from "@/widgets/numbers/PictureNumber";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { lock, ONE_LINE, outlinedText, redDot, slotHighlight } from "@/widgets/theme";
import { divineArt } from "../divineArt";
import { DIVINE_EVENTS, isAreaDue } from "../redPoints";

const SIZE = { width: 150, height: 92 };
const DARK = 0x666666;

const itemSkin = skin("DivineExpeditionBtnItem", () => {
  const gateImg = iconView(SIZE);
  const lockImg = lock(CENTER);
  const nameTxt = outlinedText({ ...ONE_LINE, horizontalCenter: 0, top: 6 });
  const proNum = pictureNumber({ font: NumberFont.Percent, horizontalCenter: 0, bottom: 6 });
  const dotImg = redDot({ right: 2, top: 2 });
  // Left out of the parts, since only the selected state below switches it on.
  const highlight = slotHighlight({ ...FILL, visible: false });
  return {
    root: group({ ...SIZE, touchThrough: false }, gateImg, lockImg, nameTxt, proNum, highlight, dotImg),
    parts: { gateImg, lockImg, nameTxt, proNum, dotImg },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

/** An area of the expedition, with how much of it the band has passed. */
export class DivineExpeditionBtnItem extends BaseItemRenderer<PrivilegeTemp, PartsOf<typeof itemSkin>> {
  /**
   * Runs right after the base constructor, so the parts exist but the data may not; the check then
   * gives a falsy value and no area is tested.
   */
  private readonly updateDot = bindRedPoint(this.parts.dotImg, () => this.data && isAreaDue(this.data), DIVINE_EVENTS);

  constructor() {
    super(itemSkin);
  }

  protected override initEvent(): void {
    this.refreshOn([GEvent.DEXPEDITION_INFOUPDATE]);
  }

  protected override dataChanged(area: PrivilegeTemp): void {
    const { gateImg, lockImg, nameTxt, proNum } = this.parts;
    // With a current stage of 3, areas 1 to 3 are open and area 4 is locked.
    const isLocked = area.sonType > App.dem.actStype;
    // A tile can be given another area without any of the bound events, so the dot has to be
    // worked out again here.
    this.updateDot();
    gateImg.set({ source: divineArt.gate(area.sonType), tint: isLocked ? DARK : 0xffffff });
    lockImg.visible = isLocked;
    nameTxt.text = area.tempName ?? "";
    // A locked area shows no percentage, not even 0%.
    proNum.text = isLocked ? "" : `${App.dem.getPro(area)}%`;
  }
}
