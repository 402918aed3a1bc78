/*
 * Draws a tab button of the collection as two pictures, of which one shows at a time, plus a red
 * point. The selected state swaps the pictures, so dataChanged just sets their sources and the red
 * point.
 */
import { GEvent } from "@/core/events/GEvent";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { alter, group, image, type PartsOf, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { redDot } from "@/widgets/theme";
import { getSuitCollectionTog, getSuitCollectionUnselTog } from "../collectionArt";

const togSkin = skin("SuitCollectionTog", () => {
  const offImg = image();
  // Hidden at first to match the unselected look; the selected state shows it and hides the other.
  const onImg = image({ visible: false });
  const redPoint = redDot({ right: 8, top: -4 });
  return {
    root: group(offImg, onImg, redPoint),
    parts: { offImg, onImg, redPoint },
    states: { selected: [alter(onImg, { visible: true }), alter(offImg, { visible: false })] },
  };
});

/** The button of a tab, whose number is its data. */
export class SuitCollectionTog extends BaseItemRenderer<number, PartsOf<typeof togSkin>> {
  constructor() {
    super(togSkin);
  }

  protected override initEvent(): void {
    // A red point needs a pack that is unlocked and not bought, so both a purchase and a new grade
    // can change it.
    this.refreshOn([GEvent.GOODPACKAGE_UPDATE, GEvent.VIP_INFO_UPDATE]);
  }

  protected override dataChanged(tab: number): void {
    const { offImg, onImg, redPoint } = this.parts;
    onImg.source = getSuitCollectionTog(tab);
    offImg.source = getSuitCollectionUnselTog(tab);
    redPoint.visible = RedPointUtils.suitCollectionTogRed(tab);
  }
}
